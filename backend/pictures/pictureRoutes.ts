import type { FastifyInstance } from "fastify";
import { drawPicture } from "./drawPicture.ts";

export function addPictures(server: FastifyInstance) {
  server.get("/media/*", async (request, reply) => {
    const { "*": path = "" } = request.params as Record<string, string>;
    const { width } = request.query as Record<string, string>;
    const picture = await drawPicture(path, Number(width) || undefined);
    if (!picture) return reply.code(404).send({ message: "Gambar tidak ditemukan.", code: 0 });
    return reply.type("image/png").header("cache-control", "public, max-age=604800").send(picture);
  });
}
