// Starts the stand-in back end. Options:
//   --page FOLDER        serves the browser build in this folder too
//   --page-address URL   prints this address if another server serves the browser build
//   --real-backend URL   prints the back end that the browser build uses instead of the stand-in
//   --control            adds the routes for tests

import { parseArgs } from "node:util";
import { createBackend } from "./createBackend.ts";

const port = Number(process.env.PORT) || 8080;
/** By default, only this machine can connect, because the members' passwords are in the source code. */
const host = process.env.LISTEN_ON || "localhost";

const { values } = parseArgs({
  options: {
    page: { type: "string" },
    "page-address": { type: "string", default: `http://localhost:${port}` },
    "real-backend": { type: "string" },
    control: { type: "boolean", default: false },
  },
});

try {
  await createBackend({ control: values.control, webBuildFolder: values.page }).listen({ port, host });
} catch (error) {
  const isPortInUse = error instanceof Error && "code" in error && error.code === "EADDRINUSE";
  console.error(isPortInUse ? `Port ${port} is already in use. Set PORT to use another one.` : error);
  process.exit(1);
}
const realBackend = values["real-backend"];
const backendNotice = realBackend
  ? `It uses the back end ${realBackend}, so your orders may be real.`
  : `It uses the stand-in back end. Sign in with sari@contoh.id, password rahasia123. Every one-time password is 1234.
budi@contoh.id, with the same password, has a cart, a wishlist and orders.`;
console.log(`\nThe shop is running at ${values["page-address"]}\n${backendNotice}\n`);
