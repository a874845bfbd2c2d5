import assert from "node:assert/strict";
import type { Locator, Page, Request } from "playwright-core";

const timeoutMs = 30_000;

/** After two frames, the page has rendered the effects of the last response or event. */
export const waitForNextFrames = (page: Page) =>
  page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));

/**
 * Waits until the back end has received the requests that the last event has triggered. The HEAD request is sent last,
 * so all others have arrived when its response comes.
 */
export async function waitUntilRequestsAreSent(page: Page) {
  await waitForNextFrames(page);
  await page.evaluate(() => fetch("/", { method: "HEAD" }));
}

/**
 * For a second, the result screen of an order ignores taps, because they may be meant for the previous screen. A trial
 * tap waits until this second is over.
 */
export const waitUntilResultAcceptsTaps = (page: Page, button: string) =>
  page.getByRole("button", { name: button }).click({ trial: true });

export const waitUntilSavedOrderIsDeleted = (page: Page) =>
  page.waitForFunction(() => !localStorage.getItem("SELECTED_CHECKOUT_DATA"));

/** Waits for the flash sale, which the shop requests last at app launch. */
export const waitForStartupRequests = (page: Page) => page.waitForResponse(/flash-sale-widget/);

export async function scrollDownUntil(page: Page, isReached: () => Promise<boolean>, stepInPixels = 600) {
  // The mouse wheel scrolls what is under the mouse.
  await page.mouse.move(200, 700);
  const end = Date.now() + timeoutMs;
  while (!(await isReached())) {
    if (Date.now() > end)
      throw new Error("The page was scrolled for 30 seconds, but the expected content didn't appear.");
    await page.mouse.wheel(0, stepInPixels);
    await waitForNextFrames(page);
  }
}

/** Doesn't scroll, because the shop itself must bring the element into view. */
export async function waitUntilFullyVisible(locator: Locator) {
  const isFullyVisible = () =>
    locator.evaluate((element) => {
      const { left, top, bottom } = element.getBoundingClientRect();
      const isUncovered = (y: number) => element.contains(document.elementFromPoint(left + 1, y));
      return isUncovered(top + 1) && isUncovered(bottom - 1);
    });
  const end = Date.now() + timeoutMs;
  while (!(await isFullyVisible())) {
    if (Date.now() > end) throw new Error("The shop hasn't scrolled to the element within 30 seconds.");
    await waitForNextFrames(locator.page());
  }
}

/**
 * The back end handles the page's requests to this URL, but the page never gets a response. The returned function waits
 * until the back end has handled the first request.
 */
export async function holdBackResponses(page: Page, url: string): Promise<() => Promise<void>> {
  const firstResponse = Promise.withResolvers<void>();
  await page.route(url, (route) => route.fetch().then(() => firstResponse.resolve()));
  return () => firstResponse.promise;
}

/**
 * Holds back the page's next request to this URL. The returned function releases the request, and waits until the page
 * has processed the response. Unlike a fixed delay, this works on slow machines too.
 */
export async function holdNextRequest(page: Page, url: string): Promise<() => Promise<void>> {
  let heldRequest: Request | undefined;
  const release = Promise.withResolvers<void>();
  await page.route(url, async (route) => {
    if (heldRequest) return route.fallback();
    heldRequest = route.request();
    await release.promise;
    return route.continue();
  });
  return async () => {
    assert.ok(heldRequest, `The page hasn't requested ${url}.`);
    const isHeldRequest = (request: Request) => request === heldRequest;
    const completion = Promise.race([
      page.waitForEvent("requestfinished", isHeldRequest),
      page.waitForEvent("requestfailed", isHeldRequest),
    ]);
    release.resolve();
    await completion;
    await waitForNextFrames(page);
  };
}
