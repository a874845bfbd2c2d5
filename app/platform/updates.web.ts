import type { Updates } from "./updates";

export const updates: Updates = { wrap: (Root) => Root };
