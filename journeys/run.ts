// Runs all journeys in parallel, or only the files named on the command line. With `--sweep`, each journey is repeated
// with faults, such as a failing request.

import assert from "node:assert/strict";
import { existsSync, globSync } from "node:fs";
import { availableParallelism } from "node:os";
import { join, resolve } from "node:path";
import { after, suite, test } from "node:test";
import { pathToFileURL } from "node:url";
import { parseArgs } from "node:util";
import type { Browser } from "playwright-core";
import { buildWebIfOutdated, ignoreSettings } from "../scripts/build.ts";
import { openBrowser } from "./browser.ts";
import { type Journey, journeys } from "./journey.ts";
import { openShop } from "./openShop.ts";
import { repeatWithFaults } from "./sweep.ts";

const { values, positionals } = parseArgs({
  options: { sweep: { type: "boolean" }, fault: { type: "string" } },
  allowPositionals: true,
});

function runAllJourneys(browser: Browser) {
  suite("Journeys", { concurrency: Math.max(2, availableParallelism() / 2) }, () => {
    after(() => browser.close());
    for (const journey of journeys) test(journey.name, { timeout: 120_000 }, () => runJourney(browser, journey));
  });
}

async function runJourney(browser: Browser, { name, run }: Journey) {
  const { shop, errors, takeScreenshot, close } = await openShop(browser);
  try {
    await run(shop);
    assert.deepEqual(errors, [], "The page has thrown exceptions.");
  } catch (error) {
    await takeScreenshot(name);
    throw error;
  } finally {
    await close();
  }
}

const browser = await openBrowser();
// With a real back end, the journeys would place real orders.
ignoreSettings();
buildWebIfOutdated();
const journeysFolder = import.meta.dirname;
const selectedFiles = positionals.map((file) => (existsSync(file) ? resolve(file) : join(journeysFolder, file)));
const files = selectedFiles.length > 0 ? selectedFiles : globSync(join(journeysFolder, "*.journey.ts")).sort();
for (const file of files) await import(pathToFileURL(file).href);
if (values.sweep) await repeatWithFaults(browser, journeys, values.fault);
else runAllJourneys(browser);
