// Taps the same spot twice. If another button has appeared there in the meantime, the shopper still means the first one,
// so the second tap must not buy, save or remove anything.

import { setTimeout as wait } from "node:timers/promises";
import type { Browser, Locator, Page } from "playwright-core";
import type { RecordedRequest } from "../backend/requestControl.ts";
import { interceptSteps } from "./interceptSteps.ts";
import type { Journey } from "./journey.ts";
import { openShop } from "./openShop.ts";
import { harmlessChanges } from "./sweepRules.ts";
import type { ReferenceRun, SecondTap, SweepRun } from "./sweepRun.ts";

const delays = [500, 1200];
const positions = [0.5, 0.15, 0.85];
const buttonSelector = "button, a, [tabindex='0']";
const tapTimeoutMs = 30_000;
/** How long the page may take to send a change after a tap. */
const maxMsUntilChange = 2500;

type Spot = { position: number; x: number; y: number };

/** Runs in the page. Omits spots that something else covers. */
function findSpots(element: Element, { positions, buttonSelector }: { positions: number[]; buttonSelector: string }) {
  const button = element.closest(buttonSelector) ?? element;
  const { left, top, width, height } = button.getBoundingClientRect();
  const spots = positions.map((position) => ({ position, x: left + width * position, y: top + height / 2 }));
  return spots.filter(({ x, y }) => button.contains(document.elementFromPoint(x, y)));
}

async function waitForSpots(button: Locator): Promise<Spot[]> {
  await button.tap({ trial: true, timeout: tapTimeoutMs });
  return button.evaluate(findSpots, { positions, buttonSelector }, { timeout: tapTimeoutMs });
}

/** Runs in the page. The id distinguishes buttons with the same name. */
function findButtons({ spots, buttonSelector }: { spots: Spot[]; buttonSelector: string }) {
  return spots.map(({ x, y }) => {
    const button = document.elementFromPoint(x, y)?.closest<HTMLElement>(buttonSelector);
    if (!button) return undefined;
    button.dataset.sweepId ??= String(Math.random());
    const name = (button.ariaLabel ?? button.textContent).replace(/\s+/g, " ").slice(0, 40);
    return { name, id: button.dataset.sweepId };
  });
}

type Button = ReturnType<typeof findButtons>[number];

const isOtherButton = (first: Button, second: Button) => first?.id !== second?.id || first?.name !== second?.name;

const readButtons = (page: Page, spots: Spot[]) =>
  // While another page loads, there are no buttons.
  page.evaluate(findButtons, { spots, buttonSelector }).catch((): Button[] => []);

type ObservedTap = { page: Page; spots: Spot[]; firstButtons: Button[]; nth: number };

/** Looks below the finger after each tap. The returned list grows by the second taps that would hit another button. */
export function observeTaps(page: Page): SecondTap[] {
  const secondTaps: SecondTap[] = [];
  let tapCount = 0;
  let observation = Promise.resolve();

  async function observeSpots({ page, spots, firstButtons, nth }: ObservedTap) {
    const start = Date.now();
    for (const delay of delays) {
      await wait(Math.max(0, start + delay - Date.now()));
      const secondButtons = await readButtons(page, spots);
      for (const [index, { position }] of spots.entries()) {
        const [first, second] = [firstButtons[index], secondButtons[index]];
        if (first && second && isOtherButton(first, second))
          secondTaps.push({ nth, position, delay, firstButton: first.name, secondButton: second.name });
      }
    }
  }

  interceptSteps(page, async ({ page, tappedButton, act }) => {
    if (!tappedButton) return act();
    // Only the next tap waits. Other steps may expect something that disappears soon.
    await observation;
    const spots = await waitForSpots(tappedButton);
    const firstButtons = await readButtons(page, spots);
    const result = await act();
    observation = observeSpots({ page, spots, firstButtons, nth: tapCount++ });
    return result;
  });
  return secondTaps;
}

const describeChange = ({ method, route }: RecordedRequest) => `${method} ${route}`;

const isHarmfulChange = ({ isChange, route }: RecordedRequest) => isChange && !harmlessChanges.test(route);

type TapRun = SecondTap & { journey: Journey; isTappedTwice: boolean };

/**
 * Runs the journey up to the first tap, and returns what the page changes after the delay. Without the second tap, these
 * are late effects of the first one.
 */
async function listChangesAfterDelay(browser: Browser, tapRun: TapRun) {
  const { shop, listRequests, takeScreenshot, close } = await openShop(browser);
  const { journey, nth, position, delay, firstButton, secondButton, isTappedTwice } = tapRun;
  let tapCount = 0;
  const effect = new Promise<{ hitButton?: string; changes: string[] }>((resolve, reject) => {
    interceptSteps(shop.page, async ({ page, tappedButton, act }) => {
      if (!tappedButton || tapCount++ < nth) return act();
      // `observeTaps` has also waited before this tap, and the page may still have been changing until then.
      await wait(Math.max(...delays));
      const spot = (await waitForSpots(tappedButton)).find((one) => one.position === position);
      if (!spot) throw new Error(`Something covers "${firstButton}".`);
      const [first] = await readButtons(page, [spot]);
      await page.touchscreen.tap(spot.x, spot.y);
      await wait(delay);
      const [second] = await readButtons(page, [spot]);
      // The page can be slower than in the reference run. Repeated taps on the same button may count.
      if (!isOtherButton(first, second)) return resolve({ changes: [] });
      const { length } = await listRequests();
      if (isTappedTwice) await page.touchscreen.tap(spot.x, spot.y);
      await wait(maxMsUntilChange);
      const changes = (await listRequests()).slice(length).filter(isHarmfulChange).map(describeChange);
      resolve({ hitButton: second?.name, changes });
      // The journey ends here.
      return new Promise(() => undefined);
    });
    journey.run(shop).then(() => resolve({ changes: [] }), reject);
  });
  try {
    return { ...(await effect), screenshot: await takeScreenshot(`sweep ${firstButton} ${secondButton} ${delay}`) };
  } finally {
    await close();
  }
}

async function findProblemsAfterSecondTap(browser: Browser, journey: Journey, secondTap: SecondTap) {
  const tapRun = { ...secondTap, journey };
  const { changes, hitButton, screenshot } = await listChangesAfterDelay(browser, { ...tapRun, isTappedTwice: true });
  if (changes.length === 0) return { problems: [], screenshot };
  const { changes: lateChanges } = await listChangesAfterDelay(browser, { ...tapRun, isTappedTwice: false });
  const unexpectedChanges = changes.filter((change) => !lateChanges.includes(change));
  const problems = unexpectedChanges.map((change) => `The second tap on "${hitButton}" has sent ${change}.`);
  return { problems, screenshot };
}

/** `testedTaps` describes the second taps of earlier journeys. */
export function planSecondTaps(browser: Browser, reference: ReferenceRun, testedTaps: Set<string>): SweepRun[] {
  const { journey, secondTaps } = reference;
  return secondTaps.flatMap((secondTap) => {
    const { delay, firstButton, secondButton } = secondTap;
    const fault = `After a tap on "${firstButton}", a second tap hit "${secondButton}" ${delay / 1000} seconds later.`;
    if (testedTaps.has(fault)) return [];
    testedTaps.add(fault);
    return [{ journey, fault, findProblems: () => findProblemsAfterSecondTap(browser, journey, secondTap) }];
  });
}
