import { buildWebIfOutdated, webFolder } from "./build.ts";

buildWebIfOutdated();
process.argv.push("--page", webFolder);
await import("../backend/start.ts");
