import type { Page } from "playwright-core";

/** Simulates that the shopper switches to another browser tab and back. */
export async function leaveTabAndReturn(page: Page) {
  for (const state of ["hidden", "visible"]) {
    await page.evaluate((visibilityState) => {
      Object.defineProperty(document, "visibilityState", { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
    }, state);
  }
}
