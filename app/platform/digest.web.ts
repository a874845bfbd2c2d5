/*
 * Computes SHA-1 with the browser's `crypto.subtle`, over the text's UTF-8 bytes.
 */
import type { digest as contract } from "./digest";
import { toHex } from "./toHex";

export const digest: typeof contract = {
  sha1: async (text) => toHex(new Uint8Array(await crypto.subtle.digest("SHA-1", new TextEncoder().encode(text)))),
};
