import type { Updates } from "./updates";

/** A page is always the newest one. */
export const updates: Updates = { wrap: (Root) => Root };
