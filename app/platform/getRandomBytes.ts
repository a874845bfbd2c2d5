/*
 * Fills a new array of `count` bytes with random values from `expo-crypto`.
 */
import { getRandomValues } from "expo-crypto";

export const getRandomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
