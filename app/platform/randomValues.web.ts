import type { randomValues as contract } from "./randomValues";

/** A browser has them itself, and need not fetch a package for them. */
export const randomValues: typeof contract = (count) => crypto.getRandomValues(new Uint8Array(count));
