// Walks all journeys, or those whose files are named on the command line.

import { spawnSync } from "node:child_process";
import { globSync } from "node:fs";
import { join } from "node:path";
import { buildWhenNeeded } from "../scripts/build.ts";
import { findChromium } from "./browser.ts";

findChromium();
buildWhenNeeded();
const named = process.argv.slice(2);
const files = named.length > 0 ? named : globSync(join(import.meta.dirname, "*.journey.ts")).sort();
const run = spawnSync(process.execPath, ["--test", "--test-concurrency=4", ...files], { stdio: "inherit" });
process.exit(run.status ?? 1);
