// Repeats journeys, each time with another fault: a request fails, a route responds slowly, or the shopper taps the same
// spot twice.

import { rmSync } from "node:fs";
import { availableParallelism } from "node:os";
import type { Browser } from "playwright-core";
import { planFailingRequests } from "./failingRequests.ts";
import { ignoreAssertions } from "./interceptSteps.ts";
import type { Journey } from "./journey.ts";
import { getFirstErrorLine, recordReferenceRun } from "./referenceRun.ts";
import { planSecondTaps } from "./secondTaps.ts";
import { planSlowRoutes } from "./slowRoutes.ts";
import type { ReferenceRun, SweepRun } from "./sweepRun.ts";

const maxParallelRuns = availableParallelism();
/** Reference runs need much processor time. If more of them ran in parallel, some would time out. */
const maxParallelReferenceRuns = Math.max(2, maxParallelRuns / 2);

async function runInParallel<Task>(tasks: Task[], maxParallel: number, run: (task: Task) => Promise<unknown>) {
  const waitingTasks = [...tasks];
  const runWaitingTasks = async () => {
    for (let task = waitingTasks.shift(); task; task = waitingTasks.shift()) await run(task);
  };
  await Promise.all(Array.from({ length: maxParallel }, runWaitingTasks));
}

/** Omits journeys that already fail without a fault. */
async function recordReferenceRuns(browser: Browser, journeys: Journey[]) {
  const references = new Map<Journey, ReferenceRun | undefined>();
  await runInParallel(journeys, maxParallelReferenceRuns, async (journey) =>
    references.set(journey, await recordReferenceRun(browser, journey)),
  );
  return journeys.flatMap((journey) => references.get(journey) ?? []);
}

function planSweepRuns(browser: Browser, references: ReferenceRun[]) {
  const testedRequests = new Set<string>();
  const testedRoutes = new Set<string>();
  const testedTaps = new Set<string>();
  const sweepRuns = references.flatMap((reference) => [
    ...planFailingRequests(browser, reference, testedRequests),
    ...planSlowRoutes(browser, reference, testedRoutes),
    ...planSecondTaps(browser, reference, testedTaps),
  ]);
  // Start with requests that change data. `reverse` puts the requests of the app launch last, because they are the
  // least likely to reveal a fault.
  return sweepRuns.reverse().sort((one, other) => Number(other.isChange ?? false) - Number(one.isChange ?? false));
}

const findProblems = (sweepRun: SweepRun) =>
  sweepRun.findProblems().catch((error) => ({ problems: [getFirstErrorLine(error)], screenshot: undefined }));

/** `filter` is a part of the faults' descriptions, such as "PUT", "totals" or "second tap". */
export async function repeatWithFaults(browser: Browser, journeys: Journey[], filter = "") {
  // After a journey has failed, promises that it no longer awaits may be rejected. They must not end the process.
  process.on("unhandledRejection", () => undefined);
  ignoreAssertions();
  const references = await recordReferenceRuns(browser, journeys);
  const sweepRuns = planSweepRuns(browser, references).filter(({ fault }) => fault.includes(filter));
  console.log(`Repeating the journeys with ${sweepRuns.length} faults…`);
  await runInParallel(sweepRuns, maxParallelRuns, async (sweepRun) => {
    const firstResult = await findProblems(sweepRun);
    // Try again, because a busy machine can cause problems too.
    const { problems, screenshot = "" } = firstResult.problems.length > 0 ? await findProblems(sweepRun) : firstResult;
    if (problems.length === 0) return rmSync(screenshot, { force: true });
    console.log([`✖ "${sweepRun.journey.name}"`, sweepRun.fault, ...problems, screenshot].join("\n    "));
    process.exitCode = 1;
  });
  await browser.close();
}
