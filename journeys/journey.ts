// A journey walks the application like a shopper, in a real browser against a stand-in back end of its own.

import type { Shop } from "./openShop.ts";

export type { Shop } from "./openShop.ts";

export type Journey = { name: string; run: (shop: Shop) => Promise<void> };

/** Those of the files that were read so far. */
export const journeys: Journey[] = [];

export function journey(name: string, run: Journey["run"]) {
  journeys.push({ name, run });
}
