// Live reload: the stand-in back end on one address, the page from Metro on another.

import { spawn } from "node:child_process";
import { quietExpo, root } from "./build.ts";

const port = process.env.PORT ?? "8080";
const address = `http://localhost:${port}`;

spawn("npx", ["--no-install", "expo", "start", "--web", "--port", String(Number(port) + 1)], {
  cwd: root,
  stdio: "inherit",
  env: { ...process.env, ...quietExpo, EXPO_PUBLIC_STAND_IN_ADDRESS: address },
}).on("exit", (code) => process.exit(code ?? 0));

process.argv.push("--control");
await import("../backend/start.ts");
