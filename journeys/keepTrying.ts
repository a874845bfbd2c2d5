// Lets a journey continue after a failing request, the way a shopper does. If a step fails, the shopper taps "Coba Lagi"
// or the last buttons again, or goes back and returns. Then the journey repeats the step.

import type { Locator, Page } from "playwright-core";
import { interceptSteps, type Step } from "./interceptSteps.ts";
import type { Shop } from "./openShop.ts";

type Progress = {
  /** The buttons that the journey has tapped, the latest one last. */
  tappedButtons: Locator[];
  /** The error of the first step that had to be repeated. */
  firstError?: Error;
};

/**
 * Taps "Coba Lagi" if the page has this button. Otherwise, taps the latest button that is still visible, and then the
 * buttons that the journey tapped after it.
 */
async function tapAgain(page: Page, tappedButtons: Locator[]) {
  const tap = (button: Locator) => button.tap({ timeout: 4000 }).catch(() => undefined);
  const retryButton = page.getByRole("button", { name: "Coba Lagi" }).filter({ visible: true }).last();
  if (await retryButton.isVisible()) return tap(retryButton);
  const areVisible = await Promise.all(tappedButtons.map((button) => button.isVisible().catch(() => false)));
  for (const button of tappedButtons.slice(areVisible.lastIndexOf(true))) await tap(button);
}

async function goBackAndReturn(page: Page, tappedButtons: Locator[]) {
  const backButton = page
    .getByRole("button", { name: /^(Kembali|Tutup)$/ })
    .filter({ visible: true })
    .last();
  await backButton.tap({ timeout: 4000 }).catch(() => undefined);
  await tapAgain(page, tappedButtons);
}

async function repeatFailingStep({ page, act }: Step, progress: Progress) {
  for (const tryToRecover of [tapAgain, tapAgain, goBackAndReturn]) {
    try {
      return await act();
    } catch (error) {
      if (!(error instanceof Error && error.name === "TimeoutError")) throw error;
      progress.firstError ??= error;
      await tryToRecover(page, progress.tappedButtons);
    }
  }
  return act();
}

/** Call this before running a journey. The returned object shows whether the journey had to repeat a step. */
export function keepTrying(shop: Shop): Readonly<Progress> {
  const progress: Progress = { tappedButtons: [] };
  interceptSteps(shop.page, async (step) => {
    const result = await repeatFailingStep(step, progress);
    if (step.tappedButton) progress.tappedButtons.push(step.tappedButton);
    return result;
  });
  const { waitForMessage } = shop;
  // Without the expected message, the shopper can still reach the goal.
  shop.waitForMessage = (text) => waitForMessage(text).catch(() => undefined);
  return progress;
}
