// Serves the browser build: every path that may be a link answers with the page, so that links open by address.

import { createReadStream, existsSync, statSync } from "node:fs";
import { extname, join, posix } from "node:path";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".gif": "image/gif",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
  ".woff2": "font/woff2",
};

const encodings = [
  ["br", ".br"],
  ["gzip", ".gz"],
] as const;

const isFile = (path: string) => existsSync(path) && statSync(path).isFile();

/** May be kept for ever: the bundler writes a digest of the contents into the names, and a typeface stays as it is. */
const isLasting = (path: string) => /[.-][0-9a-f]{16,}\.|\.woff2$/.test(path);

/** No link into the shop begins so. A script that is missing must fail: then the application asks for it again. */
const isNoLink = (path: string) => /^\/+(rest|media|_control|_expo|assets|fonts)\//.test(path);

function fileFor(folder: string, { method, url }: FastifyRequest) {
  if (method !== "GET" && method !== "HEAD") return undefined;
  const path = posix.normalize(decodeURIComponent(url.split("?")[0] ?? ""));
  const file = join(folder, path);
  if (!path.includes("..") && isFile(file)) return file;
  return isNoLink(path) ? undefined : join(folder, "index.html");
}

function sendFile(file: string, request: FastifyRequest, reply: FastifyReply) {
  const accepted = String(request.headers["accept-encoding"] ?? "");
  const encoding = encodings.find(([name, ending]) => accepted.includes(name) && isFile(file + ending));
  reply.type(types[extname(file)] ?? "application/octet-stream");
  reply.header("cache-control", isLasting(file) ? "public, max-age=31536000, immutable" : "no-cache");
  reply.header("vary", "accept-encoding");
  if (encoding) reply.header("content-encoding", encoding[0]);
  const sent = encoding ? file + encoding[1] : file;
  return reply.header("content-length", statSync(sent).size).send(createReadStream(sent));
}

export function addPageFiles(server: FastifyInstance, folder: string) {
  server.setNotFoundHandler((request, reply) => {
    const file = fileFor(folder, request);
    if (file) return sendFile(file, request, reply);
    return reply.code(404).send({ message: "Request does not match any route.", code: 0 });
  });
}
