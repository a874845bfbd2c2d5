import type { randomValues as contract } from "./randomValues";

export const randomValues: typeof contract = (count) => crypto.getRandomValues(new Uint8Array(count));
