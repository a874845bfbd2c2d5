// Starts the stand-in back end. `--page FOLDER` serves the browser build too, `--control` adds the addresses of tests.

import { parseArgs } from "node:util";
import { createBackend } from "./createBackend.ts";

const { values } = parseArgs({
  options: { page: { type: "string" }, control: { type: "boolean", default: false } },
});

const port = Number(process.env.PORT) || 8080;

await createBackend(values).listen({ port, host: "0.0.0.0" });
console.log(`
The shop is open at http://localhost:${port}
Sign in with sari@contoh.id, password rahasia123, one-time password 1234.
budi@contoh.id has the same password, and a cart, a wishlist and orders.
`);
