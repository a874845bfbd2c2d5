// The shop ignores a tap if something else was tapped on the same spot less than two seconds before. Journeys tap faster
// than shoppers who mean the second button, so they wait before such a tap.

import { setTimeout as wait } from "node:timers/promises";
import type { Locator } from "playwright-core";

type RecordedTap = { x: number; y: number; endedAt: number; button?: Element | null; name?: string };

/** Runs in the page. */
export function recordLatestTap() {
  const recordTap = ({ clientX: x, clientY: y, target }: PointerEvent) => {
    const button = (target as Element).closest("button, a, [tabindex]");
    const latestTap: RecordedTap = { x, y, endedAt: performance.now(), button, name: button?.textContent };
    Object.assign(window, { latestTap });
  };
  // Playwright checks buttons by taps that it stops at the window, so they never reach the document.
  document.addEventListener("pointerup", recordTap, true);
}

/** Runs in the page. */
function getPauseBeforeTap(element: Element): number {
  const { latestTap } = window as unknown as { latestTap?: RecordedTap };
  const button = element.closest("button, a, [tabindex]");
  const isSameButton = button !== null && button === latestTap?.button && button.textContent === latestTap.name;
  if (!latestTap || isSameButton) return 0;
  const { left, top, width, height } = element.getBoundingClientRect();
  const distance = Math.hypot(left + width / 2 - latestTap.x, top + height / 2 - latestTap.y);
  return distance < 30 ? latestTap.endedAt + 2100 - performance.now() : 0;
}

/** `waitForButton` waits until the button can be tapped, because its position can change until then. */
export async function waitBeforeTap(button: Locator, waitForButton: () => Promise<unknown>) {
  await waitForButton();
  const pause = await button.evaluate(getPauseBeforeTap, undefined, { timeout: 30_000 });
  if (pause > 0) await wait(pause);
}
