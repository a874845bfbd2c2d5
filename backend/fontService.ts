// Simulates a web font service. HTML from the back end, such as a blog article, loads the shop's font from it.

import { createReadStream } from "node:fs";
import { join } from "node:path";
import type { FastifyInstance } from "fastify";

const weights = ["400", "500", "600", "700"];

const fontFolder = join(import.meta.dirname, "../public/fonts");

const toFontFaceRule = (weight: string) =>
  `@font-face { font-family: Poppins; font-weight: ${weight}; font-display: swap; src: url(/fonts/poppins/${weight}) }`;

const immutableCacheControl = "public, max-age=31536000, immutable";

export function addFontRoutes(server: FastifyInstance) {
  /** Returns all font weights, even if the URL requests fewer, because the back end's HTML uses all of them. */
  server.get("/css2", (_request, reply) =>
    reply.type("text/css").header("cache-control", immutableCacheControl).send(weights.map(toFontFaceRule).join("\n")),
  );
  server.get<{ Params: { weight: string } }>("/fonts/poppins/:weight", ({ params }, reply) => {
    if (!weights.includes(params.weight)) return reply.callNotFound();
    const file = join(fontFolder, `poppins-${params.weight}.woff2`);
    return reply.type("font/woff2").header("cache-control", immutableCacheControl).send(createReadStream(file));
  });
}
