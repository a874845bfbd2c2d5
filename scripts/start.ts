// Serves the shop: the browser build and the stand-in back end from one address.

import { buildWebIfOutdated, webFolder } from "./build.ts";

buildWebIfOutdated();
process.argv.push("--page", webFolder);
await import("../backend/start.ts");
