import type { Updates } from "./updates";

export const updates: Updates = { async downloadOrInstall() {} };
