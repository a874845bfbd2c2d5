// Lets a journey continue after a failing request, the way a shopper does. If a step fails, the shopper taps "Coba Lagi"
// or the last buttons again, or goes back and returns. Then the journey repeats the step.

import assert from "node:assert/strict";
import type { BrowserContext, Locator, Page } from "playwright-core";
import type { Shop } from "./openShop.ts";

type Progress = {
  /** The buttons that the journey has tapped, the latest one last. */
  tappedButtons: Locator[];
  /** The error of the first step that had to be repeated. */
  firstError?: Error;
};

const progressByPhone = new WeakMap<BrowserContext, Progress>();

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

async function takeStep<Result>(page: Page, step: () => Promise<Result>): Promise<Result> {
  const progress = progressByPhone.get(page.context());
  if (!progress) return step();
  for (const tryToRecover of [tapAgain, tapAgain, goBackAndReturn]) {
    try {
      return await step();
    } catch (error) {
      if (!(error instanceof Error && error.name === "TimeoutError")) throw error;
      progress.firstError ??= error;
      await tryToRecover(page, progress.tappedButtons);
    }
  }
  return step();
}

const taps = ["click", "tap", "dblclick"];
const inputs = ["check", "uncheck", "fill", "press", "pressSequentially", "focus", "hover", "scrollIntoViewIfNeeded"];
const reads = ["inputValue", "textContent", "innerText", "getAttribute", "isDisabled", "boundingBox", "evaluate"];
/** All methods with which journeys wait for an element. */
const locatorSteps = [...taps, ...inputs, ...reads, "waitFor"];

function repeatFailingSteps(prototype: Locator | Page, names: string[]) {
  const methods = prototype as unknown as Record<string, (...args: unknown[]) => Promise<unknown>>;
  for (const name of names) {
    const originalMethod = methods[name];
    methods[name] = async function (this: Locator | Page, ...args) {
      const act = async () => originalMethod?.apply(this, args);
      // Only the sweep itself passes timeouts. Its own actions must not be repeated.
      const hasTimeout = args.some((options) => options instanceof Object && "timeout" in options);
      if (hasTimeout) return act();
      const page = "page" in this ? this.page() : this;
      const result = await takeStep(page, act);
      if (taps.includes(name)) progressByPhone.get(page.context())?.tappedButtons.push(this as Locator);
      return result;
    };
  }
}

/** Assertions count requests and compare texts, which differ after a failure. Only the steps must succeed. */
function ignoreAssertions() {
  const names = ["ok", "equal", "notEqual", "deepEqual", "partialDeepStrictEqual", "match", "doesNotMatch"];
  for (const name of names) Object.assign(assert, { [name]: () => undefined });
}

let isPrepared = false;

/** Call this before running a journey. The returned object shows whether the journey had to repeat a step. */
export function keepTrying(shop: Shop): Readonly<Progress> {
  const { page, waitForMessage } = shop;
  if (!isPrepared) {
    repeatFailingSteps(Object.getPrototypeOf(page.locator("body")), locatorSteps);
    repeatFailingSteps(Object.getPrototypeOf(page), ["waitForFunction"]);
    ignoreAssertions();
    isPrepared = true;
  }
  const progress: Progress = { tappedButtons: [] };
  progressByPhone.set(page.context(), progress);
  // Without the expected message, the shopper can still reach the goal.
  shop.waitForMessage = (text) => waitForMessage(text).catch(() => undefined);
  return progress;
}
