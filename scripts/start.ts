// Serves the shop: the browser build and the stand-in back end from one address.

import { existsSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { build, root } from "./build.ts";

const folder = join(root, "dist", "web");

function newestChange(path: string): number {
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => newestChange(join(path, name))));
}

const page = join(folder, "index.html");
const sources = ["app", "index.ts", "app.config.ts", "metro.config.js", "package-lock.json"];
const upToDate = existsSync(page) && statSync(page).mtimeMs > Math.max(...sources.map((name) => newestChange(join(root, name))));
if (!upToDate) build("web");

process.argv.push("--page", folder);
await import("../backend/start.ts");
