// The web-font service that pages with back-end HTML take the shop's typeface from.

import { createReadStream } from "node:fs";
import { join } from "node:path";
import type { FastifyInstance } from "fastify";

const weights = ["400", "500", "600", "700"];

const fontFolder = join(import.meta.dirname, "../public/fonts");

const toFontFaceRule = (weight: string) =>
  `@font-face { font-family: Poppins; font-weight: ${weight}; font-display: swap; src: url(/fonts/poppins/${weight}) }`;

const immutableCacheControl = "public, max-age=31536000, immutable";

export function addFontService(server: FastifyInstance) {
  /** A page that asks for one weight gets them all: its texts have others too. */
  server.get("/css2", (_request, reply) =>
    reply.type("text/css").header("cache-control", immutableCacheControl).send(weights.map(toFontFaceRule).join("\n")),
  );
  server.get<{ Params: { weight: string } }>("/fonts/poppins/:weight", ({ params }, reply) => {
    if (!weights.includes(params.weight)) return reply.callNotFound();
    const file = join(fontFolder, `poppins-${params.weight}.woff2`);
    return reply.type("font/woff2").header("cache-control", immutableCacheControl).send(createReadStream(file));
  });
}
