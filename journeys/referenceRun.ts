// Runs a journey without a fault. The sweep compares all other runs of this journey with this one.

import { setTimeout as wait } from "node:timers/promises";
import { stripVTControlCharacters } from "node:util";
import type { Browser, Page } from "playwright-core";
import type { RecordedRequest } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";
import { openShop, tokenStorageKey } from "./openShop.ts";
import { observeTaps } from "./secondTaps.ts";
import { recordShownLines } from "./shownTexts.ts";
import type { ReferenceRun } from "./sweepRun.ts";

export const getFirstErrorLine = (error: unknown) =>
  String(error instanceof Error ? error.message : error).split("\n")[0] ?? "";

/** Returns for example "payment.journey.ts:39, waiting for getByRole('textbox')". */
export function describeFailedStep({ message, stack = "" }: Error) {
  const [position = "Whole journey"] = stack.match(/[\w-]+\.journey\.ts:\d+/) ?? [];
  const [expectation = getFirstErrorLine(message)] = message.match(/waiting for .*/) ?? [];
  return stripVTControlCharacters(`${position}, ${expectation}`);
}

/** Requests that the journey itself sends have no `referer` header. */
export const isSentByPage = ({ headers, route }: RecordedRequest) => "referer" in headers && /^\/+rest\//.test(route);

export const readSessionToken = (page: Page) =>
  page.evaluate((key) => localStorage.getItem(key), tokenStorageKey).catch(() => null);

/** Returns `undefined` if the journey fails. */
export async function recordReferenceRun(browser: Browser, journey: Journey): Promise<ReferenceRun | undefined> {
  const { shop, listRequests, close } = await openShop(browser);
  try {
    const shownLines = await recordShownLines(shop.page);
    const secondTaps = observeTaps(shop.page);
    await journey.run(shop);
    // A journey can end while the page is still loading. A slower run would then show more than this one.
    await wait(2000);
    const isSignedIn = (await readSessionToken(shop.page)) !== null;
    return { journey, requests: await listRequests(), isSignedIn, shownLines, secondTaps };
  } catch (error) {
    console.log(`✖ "${journey.name}" already fails without a fault: ${getFirstErrorLine(error)}`);
    return undefined;
  } finally {
    await close();
  }
}
