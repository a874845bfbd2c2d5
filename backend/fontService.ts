// The web-font service that pages with back-end HTML take the shop's typeface from.

import { createReadStream } from "node:fs";
import { createRequire } from "node:module";
import type { FastifyInstance } from "fastify";

const files = new Map([
  ["300", "300Light/Poppins_300Light.ttf"],
  ["400", "400Regular/Poppins_400Regular.ttf"],
  ["600", "600SemiBold/Poppins_600SemiBold.ttf"],
  ["700", "700Bold/Poppins_700Bold.ttf"],
]);

const fontFile = (path: string) => createRequire(import.meta.url).resolve(`@expo-google-fonts/poppins/${path}`);

const rule = (weight: string) =>
  `@font-face { font-family: Poppins; font-weight: ${weight}; font-display: swap; src: url(/fonts/poppins/${weight}) }`;

export function addFontService(server: FastifyInstance) {
  /** A page that asks for one weight gets them all: its texts have others too. */
  server.get("/css2", (_request, reply) =>
    reply
      .type("text/css")
      .header("cache-control", "max-age=86400")
      .send([...files.keys()].map(rule).join("\n")),
  );
  server.get<{ Params: { weight: string } }>("/fonts/poppins/:weight", ({ params }, reply) => {
    const path = files.get(params.weight);
    if (!path) return reply.callNotFound();
    reply.header("cache-control", "max-age=86400");
    return reply.type("font/ttf").send(createReadStream(fontFile(path)));
  });
}
