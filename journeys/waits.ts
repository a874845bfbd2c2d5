// Waits for events that don't change a text on the screen.

import assert from "node:assert/strict";
import type { Locator, Page, Request } from "playwright-core";

/** After two frames, the page has rendered the effects of the last response or event. */
export const waitForNextFrames = (page: Page) =>
  page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));

/**
 * Waits until the back end has received the requests that the last event has triggered. The additional request is sent
 * after them, so it also arrives later.
 */
export async function waitForTriggeredRequests(page: Page) {
  await waitForNextFrames(page);
  await page.evaluate(() => fetch("/", { method: "HEAD" }));
}

/**
 * The result of an order ignores taps and the Back button for a second, because they may be meant for the previous
 * screen.
 */
export const waitUntilResultAcceptsTaps = (page: Page, button: string) =>
  page.getByRole("button", { name: button }).click({ trial: true });

/** This request is the last one at app launch. */
export const waitForStartupRequests = (page: Page) => page.waitForResponse(/flash-sale-widget/);

/** Scrolls down by `step` pixels at a time. */
export async function scrollUntil(page: Page, isThere: () => Promise<boolean>, step = 600) {
  await page.mouse.move(200, 700);
  for (const end = Date.now() + 30_000; !(await isThere()); await waitForNextFrames(page)) {
    assert.ok(Date.now() < end, "However far one scrolls, it isn't there.");
    await page.mouse.wheel(0, step);
  }
}

/** Doesn't scroll, because the shop itself must bring the element into view. */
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
 * Holds back the page's next request to this URL. The returned function releases the request, and waits until the page
 * has processed the response. Unlike a fixed delay, this works on slow machines too.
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
