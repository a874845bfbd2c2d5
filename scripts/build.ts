// Makes the bundles named on the command line: `web` for the browser, `android` as Hermes bytecode.

import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { brotliCompressSync, gzipSync } from "node:zlib";

export const root = join(import.meta.dirname, "..");

/** Expo's program: without a shell Windows finds none by its name. */
export const expoCli = join(root, "node_modules/expo/bin/cli");

/** Expo asks no service, reports nothing and fetches no tools. */
export const offlineExpoSettings = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  EXPO_UNSTABLE_HEADLESS: "1",
  EXPO_NO_WEB_SETUP: "0",
};

export type Platform = "web" | "android";

/** Windows may still look through the files. */
const removeOptions = { recursive: true, force: true, maxRetries: 10 };

export function buildBundle(platform: Platform, folder = join(root, "dist", platform), project = root) {
  // A folder of its own, which takes its place as a whole: another start may be at the same.
  const temporaryFolder = `${folder}-${process.pid}`;
  const sourceHash = hashSources();
  const options = ["export", "--platform", platform, "--output-dir", temporaryFolder];
  console.log(`Making the ${platform} bundle. The first time takes a while…`);
  const done = spawnSync(process.execPath, [expoCli, ...options], {
    cwd: project,
    // Besides errors it only has a line for each of hundreds of pictures.
    stdio: ["ignore", "ignore", "inherit"],
    env: { ...process.env, ...offlineExpoSettings },
  });
  if (done.status !== 0) throw new Error(`The ${platform} bundle could not be made.`);
  if (platform === "web") {
    optimizeForBrowsers(temporaryFolder);
    writeFileSync(getSourceHashFile(temporaryFolder), sourceHash);
  }
  // A start that was faster may be reading its own by now.
  const isTaken = folder === webFolder && isWebBuildCurrent();
  rmSync(isTaken ? temporaryFolder : folder, removeOptions);
  if (!isTaken) renameSync(temporaryFolder, folder);
  return folder;
}

const getSourceHashFile = (folder: string) => join(folder, ".mark");

/** Another one for each change of the sources or the settings, whose values it doesn't tell. */
function hashSources() {
  const newest = Math.max(...sources.map((name) => getNewestModification(join(root, name))));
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
function optimizeForBrowsers(folder: string) {
  for (const name of readdirSync(folder, { recursive: true, encoding: "utf8" })) {
    const file = join(folder, name);
    if (!/\.(js|css|html|svg|json)$/.test(name) || !statSync(file).isFile()) continue;
    const text = name.endsWith(".js") ? Buffer.concat([compileHint, readFileSync(file)]) : readFileSync(file);
    writeFileSync(file, text);
    writeFileSync(`${file}.gz`, gzipSync(text, { level: 9 }));
    writeFileSync(`${file}.br`, brotliCompressSync(text));
  }
}

function getNewestModification(path: string): number {
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => getNewestModification(join(path, name))));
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
export const webFolder = process.env.WEB_BUILD ?? join(root, "dist", "web");

const isWebBuildCurrent = () =>
  existsSync(getSourceHashFile(webFolder)) && readFileSync(getSourceHashFile(webFolder), "utf8") === hashSources();

/** Makes the browser build when it is missing, or made from other sources or settings. */
export function buildWebIfOutdated() {
  if (!process.env.WEB_BUILD && !isWebBuildCurrent()) buildBundle("web");
}

if (import.meta.main) {
  const platforms = process.argv.slice(2).filter((name): name is Platform => name === "web" || name === "android");
  for (const platform of platforms) buildBundle(platform);
}
