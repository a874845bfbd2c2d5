// What a journey waits for where no text says it.

import assert from "node:assert/strict";
import type { Locator, Page, Request } from "playwright-core";

/** By then the page has drawn what an answer or an event has caused. */
export const waitForNextFrames = (page: Page) =>
  page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));

/** By then the back end has got what an event has made the page ask for: a request that is sent later comes later. */
export async function waitForTriggeredRequests(page: Page) {
  await waitForNextFrames(page);
  await page.evaluate(() => fetch("/", { method: "HEAD" }));
}

/** A result takes no press in its first second, Back neither: it can be meant for the page before it. */
export const waitUntilResultAcceptsTaps = (page: Page, button: string) =>
  page.getByRole("button", { name: button }).click({ trial: true });

/** Ends when a start of the shop has asked for all that it needs: this comes last. */
export const waitForStartupRequests = (page: Page) => page.waitForResponse(/flash-sale-widget/);

/** Scrolls on like a thumb, `step` pixels at a time, until something is there. */
export async function scrollUntil(page: Page, isThere: () => Promise<boolean>, step = 600) {
  await page.mouse.move(200, 700);
  for (const end = Date.now() + 30_000; !(await isThere()); await waitForNextFrames(page)) {
    assert.ok(Date.now() < end, "However far one scrolls, it isn't there.");
    await page.mouse.wheel(0, step);
  }
}

/** Ends when the shop has led there: the whole of it is on the screen, and nothing lies over it. */
export async function waitUntilFullyVisible(part: Locator) {
  const isInSight = () =>
    part.evaluate((element) => {
      const { left, top, bottom } = element.getBoundingClientRect();
      return [top + 1, bottom - 1].every((height) => element.contains(document.elementFromPoint(left + 1, height)));
    });
  for (const end = Date.now() + 30_000; !(await isInSight()); await waitForNextFrames(part.page())) {
    assert.ok(Date.now() < end, "The shop doesn't lead there.");
  }
}

/**
 * Holds back the page's next request to an address. What it gives lets the request go, and ends when the page has taken
 * in the answer: late is then as late as the journey wants, on any machine.
 */
export async function holdNextRequest(page: Page, url: string): Promise<() => Promise<void>> {
  let held: Request | undefined;
  const release = Promise.withResolvers<void>();
  await page.route(url, async (route) => {
    if (held) return route.fallback();
    held = route.request();
    await release.promise;
    return route.continue();
  });
  return async () => {
    assert.ok(held, `Nobody has asked for ${url}.`);
    const isHeld = (request: Request) => request === held;
    const end = Promise.race([
      page.waitForEvent("requestfinished", isHeld),
      page.waitForEvent("requestfailed", isHeld),
    ]);
    release.resolve();
    await end;
    await waitForNextFrames(page);
  };
}
