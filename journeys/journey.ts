// A journey uses the shop the way a shopper does, in a real browser and with its own back end.

import type { Shop } from "./openShop.ts";

export type { Shop } from "./openShop.ts";

export type Journey = { name: string; run: (shop: Shop) => Promise<void> };

/** Filled while `run.ts` imports the journey files. */
export const journeys: Journey[] = [];

export function journey(name: string, run: Journey["run"]) {
  journeys.push({ name, run });
}
