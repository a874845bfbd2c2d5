// Runs the shop with live reload. Metro serves the page, and the back end uses the next port.

import { spawn } from "node:child_process";
import { expoCli, offlineExpoSettings, root } from "./build.ts";

// Load the same files with settings as Metro does below.
process.env.NODE_ENV = "development";
const { getBackendUrl } = await import("./buildSettings.ts");

const pagePort = Number(process.env.PORT) || 8080;
const backendPort = pagePort + 1;

// Start the back end first. If it fails because its port is taken, Metro must not be running yet.
process.env.PORT = String(backendPort);
process.argv.push("--control", `--page-address=http://localhost:${pagePort}`, `--real-backend=${getBackendUrl()}`);
await import("../backend/start.ts");

spawn(process.execPath, [expoCli, "start", "--web", "--port", String(pagePort)], {
  cwd: root,
  stdio: "inherit",
  env: { ...process.env, ...offlineExpoSettings, EXPO_PUBLIC_STAND_IN_ADDRESS: `http://localhost:${backendPort}` },
}).on("exit", (code) => process.exit(code ?? 0));
