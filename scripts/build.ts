// Builds the bundles named on the command line: `web` for the browser, `android` and `ios` as Hermes bytecode.

import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { cpSync, existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { brotliCompressSync, gzipSync } from "node:zlib";
import { parseProjectEnv } from "@expo/env";

export const root = join(import.meta.dirname, "..");

/** Path of Expo's command-line tool. Run it with Node, because Windows can't run `expo` without a shell. */
export const expoCli = join(root, "node_modules/expo/bin/cli");

export const offlineExpoSettings = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  EXPO_UNSTABLE_HEADLESS: "1",
  // Keeps the web setup, which `EXPO_UNSTABLE_HEADLESS` would otherwise disable.
  EXPO_NO_WEB_SETUP: "0",
};

const platforms = ["web", "android", "ios"] as const;
type Platform = (typeof platforms)[number];

/** Retry, because a virus scanner may still have the files open on Windows. */
const removeOptions = { recursive: true, force: true, maxRetries: 10 };

export function buildBundle(platform: Platform, folder = join(root, "dist/release", platform), project = root) {
  // Build in a temporary folder and rename it at the end, because another process may be using the same bundle.
  const temporaryFolder = `${folder}-${process.pid}`;
  const inputHash = hashBuildInputs();
  // Without `--clear`, the bundle could contain the version number of an earlier build, and lack changed pictures.
  const options = ["export", "--clear", "--platform", platform, "--output-dir", temporaryFolder];
  const needsSourceMap = platform !== "web" && Boolean(readSettings().EXPO_PUBLIC_CRASH_REPORT_ADDRESS);
  if (needsSourceMap) options.push("--source-maps");
  console.log(`Building the ${platform} bundle. The first build takes a while…`);
  const { status, stderr } = spawnSync(process.execPath, [expoCli, ...options], {
    cwd: project,
    // Hide the normal output, which only lists hundreds of pictures.
    stdio: ["ignore", "ignore", "pipe"],
    encoding: "utf8",
    maxBuffer: Number.POSITIVE_INFINITY,
    env: { ...process.env, ...offlineExpoSettings },
  });
  process.stderr.write(stderr);
  // Repeat the reason at the end, because the bundler prints many lines after it.
  const reason = stderr.match(/^\w*Error: .*/gm)?.at(-1) ?? "";
  if (status !== 0) throw new Error(`The ${platform} bundle could not be built. ${reason}`);
  if (platform === "web") {
    if (project === root) insertEarlyBanner(temporaryFolder);
    addCompileHintsAndCompress(temporaryFolder);
    if (folder === webFolder) writeFileSync(getInputHashFile(temporaryFolder), inputHash);
  }
  if (needsSourceMap) moveSourceMap(platform, temporaryFolder);
  // If another process has finished the same build first, keep its files, because it may already be serving them.
  if (folder === webFolder && isWebBuildUpToDate()) {
    rmSync(temporaryFolder, removeOptions);
  } else {
    rmSync(folder, removeOptions);
    renameSync(temporaryFolder, folder);
  }
  return folder;
}

/** Moves the source map out of the published files, together with a copy of the bundle, which its upload also needs. */
function moveSourceMap(platform: Platform, folder: string) {
  const bundleFolder = join(folder, "_expo/static/js", platform);
  const uploadFolder = join(root, "dist/source-maps", platform);
  rmSync(uploadFolder, removeOptions);
  cpSync(bundleFolder, uploadFolder, { recursive: true });
  for (const name of readdirSync(bundleFolder)) if (name.endsWith(".map")) rmSync(join(bundleFolder, name));
}

function insertEarlyBanner(folder: string) {
  const script = join(import.meta.dirname, "insertEarlyBanner.ts");
  // Expo's export always uses the settings for production, so the page must use them, too.
  const env = { ...process.env, NODE_ENV: "production" as const };
  const { status } = spawnSync(process.execPath, [script, folder], { stdio: "inherit", env });
  if (status !== 0) throw new Error("The early banner could not be added to the page.");
}

const getInputHashFile = (folder: string) => join(folder, ".input-hash");

/** Ignores `EXPO_PUBLIC_APPLICATION_ID`, because `loadSettings.ts` only copies `APPLICATION_ID` to this name. */
const isSetting = (name: string) =>
  /^(EXPO_PUBLIC_(?!APPLICATION_ID$)|(APPLICATION_ID|BUILD_NUMBER)$|(FACEBOOK|FIREBASE|SENTRY|UPDATES)_)/.test(name);

/** Removes all settings from this process and its child processes, so that builds use the stand-in back end. */
export function ignoreSettings() {
  process.env.EXPO_NO_DOTENV = "1";
  for (const name of Object.keys(process.env)) if (isSetting(name)) delete process.env[name];
}

/** Reads the same settings as Expo's export. Unlike `loadSettings.ts`, this function doesn't change `process.env`. */
const readSettings = () => ({ ...parseProjectEnv(root, { mode: "production", silent: true }).env, ...process.env });

/** Returns a hash that changes with the source files and the settings, but doesn't reveal the settings. */
function hashBuildInputs() {
  const lastChange = Math.max(...sources.map((name) => getLastChangeTime(join(root, name))));
  const settings = Object.entries(readSettings()).filter(([name]) => isSetting(name));
  return createHash("sha256")
    .update(JSON.stringify([lastChange, settings.sort()]))
    .digest("hex");
}

/** With this hint, browsers compile all functions of a script while it loads, not each one when it is first called. */
const compileHint = Buffer.from("//# allFunctionsCalledOnLoad\n");

/** Adds the compile hint to scripts, and compresses all text files now, so that the server doesn't have to. */
function addCompileHintsAndCompress(folder: string) {
  for (const name of readdirSync(folder, { recursive: true, encoding: "utf8" })) {
    const file = join(folder, name);
    if (!/\.(js|css|html|svg|json)$/.test(name) || !statSync(file).isFile()) continue;
    const text = name.endsWith(".js") ? Buffer.concat([compileHint, readFileSync(file)]) : readFileSync(file);
    writeFileSync(file, text);
    writeFileSync(`${file}.gz`, gzipSync(text, { level: 9 }));
    writeFileSync(`${file}.br`, brotliCompressSync(text));
  }
}

function getLastChangeTime(path: string): number {
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => getLastChangeTime(join(path, name))));
}

const sources = [
  "app",
  "public",
  "index.ts",
  "app.config.ts",
  "babel.config.cjs",
  "metro.config.cjs",
  "package.json",
  "package-lock.json",
  "scripts/build.ts",
  "scripts/buildSettings.ts",
  "scripts/loadSettings.ts",
  "scripts/insertEarlyBanner.ts",
];

/** `npm start`, the journeys and the benchmark use this browser build. Releases are in `dist/release/`. */
export const webFolder = join(root, "dist/web");

const isWebBuildUpToDate = () =>
  existsSync(getInputHashFile(webFolder)) && readFileSync(getInputHashFile(webFolder), "utf8") === hashBuildInputs();

export function buildWebIfOutdated() {
  if (!isWebBuildUpToDate()) buildBundle("web", webFolder);
}

const isPlatform = (name: string): name is Platform => platforms.some((platform) => platform === name);

async function buildRelease(names: string[]) {
  if (names.length === 0 || !names.every(isPlatform))
    throw new Error(`Choose from the platforms ${platforms.join(", ")}.`);
  for (const platform of names) buildBundle(platform);
  // Don't import this file at the top, because it reads the settings, which the journeys ignore.
  const { reportEnvironment } = await import("./buildSettings.ts");
  reportEnvironment();
}

if (import.meta.main) {
  await buildRelease(process.argv.slice(2)).catch((error: Error) => {
    // Leave out the stack trace, so that the last line says why the build has failed.
    console.error(error.message);
    process.exitCode = 1;
  });
}
