// Makes the bundles named on the command line: `web` for the browser, `android` as Hermes bytecode.

import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { brotliCompressSync, gzipSync } from "node:zlib";

export const root = join(import.meta.dirname, "..");
const dist = join(root, "dist");

/** Expo's program: without a shell Windows finds none by its name. */
export const expo = join(root, "node_modules/expo/bin/cli");

/** Expo asks no service, reports nothing and fetches no tools. */
export const quietExpo = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  EXPO_UNSTABLE_HEADLESS: "1",
  EXPO_NO_WEB_SETUP: "0",
};

export type Platform = "web" | "android";

export async function build(platform: Platform, folder = join(dist, platform), project = root) {
  await replace(folder, make(platform, project));
  return folder;
}

/** Makes a bundle in a folder of its own, since another start may be at the same. */
function make(platform: Platform, project = root) {
  const folder = ownFolder();
  const mark = markNow();
  const options = ["export", "--platform", platform, "--output-dir", folder];
  console.log(`Making the ${platform} bundle. The first time takes a while…`);
  const done = spawnSync(process.execPath, [expo, ...options], {
    cwd: project,
    // Besides errors it only has a line for each of hundreds of pictures.
    stdio: ["ignore", "ignore", "inherit"],
    env: { ...process.env, ...quietExpo },
  });
  if (done.status !== 0) throw new Error(`The ${platform} bundle could not be made.`);
  if (platform === "web") {
    readyForBrowsers(folder);
    writeFileSync(markFile(folder), mark);
  }
  return folder;
}

const remove = (folder: string) => rmSync(folder, { recursive: true, force: true, maxRetries: 10 });

const DAY_MS = 24 * 60 * 60 * 1000;

function ownFolder() {
  const unfinished = join(dist, ".unfinished");
  mkdirSync(unfinished, { recursive: true });
  const now = Date.now();
  for (const name of readdirSync(unfinished)) {
    const wasBrokenOff = now - Number.parseInt(name, 10) > DAY_MS;
    if (wasBrokenOff) remove(join(unfinished, name));
  }
  return join(unfinished, `${now}-${process.pid}`);
}

/** In one step, so that nobody finds half a build. */
async function replace(folder: string, made: string) {
  const old = `${made}-old`;
  for (let tries = 1; ; tries++) {
    try {
      remove(old);
      if (existsSync(folder)) renameSync(folder, old);
      renameSync(made, folder);
      break;
    } catch (error) {
      // Another start has put its own there just now, or Windows still looks through the new files.
      if (tries === 100) throw error;
      await wait(100);
    }
  }
  remove(old);
}

const markFile = (folder: string) => join(folder, ".mark");

/** Another one for each change of the sources or the settings, whose values it doesn't tell. */
function markNow() {
  const newest = Math.max(...sources.map((name) => newestChange(join(root, name))));
  const given = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
  const files = readdirSync(root).filter((name) => name.startsWith(".env"));
  const texts = files.map((name) => readFileSync(join(root, name), "utf8"));
  return createHash("sha256")
    .update(JSON.stringify([newest, given.sort(), texts]))
    .digest("hex");
}

/** Browsers that know it compile the scripts while they load them, not function by function when the page needs them. */
const compileHint = Buffer.from("//# allFunctionsCalledOnLoad\n");

/** Gives scripts their hint, and compresses all texts once, which spares the server the work. */
function readyForBrowsers(folder: string) {
  for (const name of readdirSync(folder, { recursive: true, encoding: "utf8" })) {
    const file = join(folder, name);
    if (!/\.(js|css|html|svg|json)$/.test(name) || !statSync(file).isFile()) continue;
    const text = name.endsWith(".js") ? Buffer.concat([compileHint, readFileSync(file)]) : readFileSync(file);
    writeFileSync(file, text);
    writeFileSync(`${file}.gz`, gzipSync(text, { level: 9 }));
    writeFileSync(`${file}.br`, brotliCompressSync(text));
  }
}

function newestChange(path: string): number {
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => newestChange(join(path, name))));
}

const sources = [
  "app",
  "public",
  "index.ts",
  "app.config.ts",
  "babel.config.cjs",
  "metro.config.cjs",
  "package-lock.json",
  "scripts/build.ts",
];

/** The browser build in use; the setting WEB_BUILD names one that was made elsewhere. */
export const webFolder = process.env.WEB_BUILD ?? join(dist, "web");

function isCurrent() {
  try {
    return readFileSync(markFile(webFolder), "utf8") === markNow();
  } catch {
    return false;
  }
}

/** Makes the browser build when it is missing, or made from other sources or settings. */
export async function buildWhenNeeded() {
  if (process.env.WEB_BUILD || isCurrent()) return;
  const made = make("web");
  // A start that was faster may be reading its own now.
  if (isCurrent()) remove(made);
  else await replace(webFolder, made);
}

if (import.meta.main) {
  const platforms = process.argv.slice(2).filter((name): name is Platform => name === "web" || name === "android");
  for (const platform of platforms) await build(platform);
}
