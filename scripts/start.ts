/*
 * Starts the backend in this process, adding arguments before its module loads.
 */
import { buildWebIfOutdated, webFolder } from "./build.ts";
import { getBackendUrl } from "./buildSettings.ts";

buildWebIfOutdated();
process.argv.push("--page", webFolder, `--real-backend=${getBackendUrl()}`);
await import("../backend/start.ts");
