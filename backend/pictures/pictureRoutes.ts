import type { FastifyInstance } from "fastify";
import { drawPicture } from "./drawPicture.ts";

export function addPictureRoutes(server: FastifyInstance) {
  server.get("/media/*", async (request, reply) => {
    const { "*": path = "" } = request.params as Record<string, string>;
    const { width } = request.query as Record<string, string>;
    const picture = await drawPicture(path, Number(width) || undefined);
    return reply.type("image/webp").header("cache-control", "public, max-age=604800").send(picture);
  });
}
