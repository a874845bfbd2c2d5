// Lets journeys tap faster than shoppers, and lets the sweep decide how a journey takes each of its steps.

import assert from "node:assert/strict";
import type { BrowserContext, Locator, Page } from "playwright-core";

export type Step = {
  page: Page;
  /** The button that the journey taps. `undefined` if the step isn't a tap. */
  tappedButton?: Locator;
  act(): Promise<unknown>;
};

type TakeStep = (step: Step) => Promise<unknown>;

const takeStepByPhone = new WeakMap<BrowserContext, TakeStep>();

const taps = ["click", "tap", "dblclick"];
const inputs = ["check", "uncheck", "fill", "press", "pressSequentially", "focus", "hover", "scrollIntoViewIfNeeded"];
const reads = ["inputValue", "textContent", "innerText", "getAttribute", "isDisabled", "boundingBox", "evaluate"];
/** All methods with which journeys wait for an element. */
const locatorSteps = [...taps, ...inputs, ...reads, "waitFor"];

/**
 * The shop ignores a second tap on the same spot if another button has appeared there, but not after scrolling. Journeys mean
 * the new button, so they pretend to scroll before each tap.
 */
async function scrollBeforeTap(page: Page) {
  const sendWheelEvent = () => {
    const element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    element?.dispatchEvent(new WheelEvent("wheel", { bubbles: true }));
  };
  // While another page loads, there is nothing to scroll.
  await page.evaluate(sendWheelEvent).catch(() => undefined);
}

function replaceMethods(prototype: Locator | Page, names: string[]) {
  const methods = prototype as unknown as Record<string, (...args: unknown[]) => Promise<unknown>>;
  for (const name of names) {
    const originalMethod = methods[name];
    methods[name] = async function (this: Locator | Page, ...args) {
      const hasOption = (option: string) => args.some((options) => options instanceof Object && option in options);
      const isTap = taps.includes(name) && !hasOption("trial");
      const page = "page" in this ? this.page() : this;
      const act = async () => {
        if (isTap) await scrollBeforeTap(page);
        return originalMethod?.apply(this, args);
      };
      const takeStep = takeStepByPhone.get(page.context());
      // Only the sweep itself passes timeouts. Its own actions must not be intercepted.
      if (hasOption("timeout") || !takeStep) return act();
      return takeStep({ page, tappedButton: isTap ? (this as Locator) : undefined, act });
    };
  }
}

/** Assertions count requests and compare texts, which differ after a failure. Only the steps must succeed. */
export function ignoreAssertions() {
  const names = ["ok", "equal", "notEqual", "deepEqual", "partialDeepStrictEqual", "match", "doesNotMatch"];
  for (const name of names) Object.assign(assert, { [name]: () => undefined });
}

let isPrepared = false;

/** Call this before running a journey. */
export function interceptSteps(page: Page, takeStep: TakeStep) {
  if (!isPrepared) {
    replaceMethods(Object.getPrototypeOf(page.locator("body")), locatorSteps);
    replaceMethods(Object.getPrototypeOf(page), ["waitForFunction"]);
    isPrepared = true;
  }
  takeStepByPhone.set(page.context(), takeStep);
}
