// Serves the shop: the browser build and the stand-in back end from one address.

import { buildWhenNeeded, webFolder } from "./build.ts";

buildWhenNeeded();
process.argv.push("--page", webFolder);
await import("../backend/start.ts");
