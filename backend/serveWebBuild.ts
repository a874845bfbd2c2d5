// Serves the browser build. Paths without a file return index.html, so that links open the application.

import { readdirSync, readFileSync, statSync } from "node:fs";
import { extname, join, posix, sep } from "node:path";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";

const contentTypes: Record<string, string> = {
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
  { name: "br", extension: ".br" },
  { name: "gzip", extension: ".gz" },
];

type FilesByPath = ReadonlyMap<string, Buffer>;

function readFilesByPath(folder: string): FilesByPath {
  const names = readdirSync(folder, { recursive: true, encoding: "utf8" });
  const files = names.filter((name) => statSync(join(folder, name)).isFile());
  return new Map(files.map((name) => [`/${name.replaceAll(sep, "/")}`, readFileSync(join(folder, name))]));
}

/** Browsers may cache these files forever: bundled files have a hash in their names, and fonts never change. */
const isImmutableFile = (path: string) => /[.-][0-9a-f]{16,}\.|\.woff2$/.test(path);

/**
 * Requests for missing files in these folders must fail, so that the application retries them. Other missing paths
 * return index.html.
 */
const isApiOrAssetPath = (path: string) => /^\/+(rest|media|_control|_expo|assets|fonts)\//.test(path);

function findFilePath(files: FilesByPath, { method, url }: FastifyRequest) {
  if (method !== "GET" && method !== "HEAD") return undefined;
  const path = posix.normalize(decodeURIComponent(url.split("?")[0] ?? ""));
  if (files.has(path)) return path;
  const canReturnPage = files.has("/index.html") && !isApiOrAssetPath(path);
  return canReturnPage ? "/index.html" : undefined;
}

function sendFile(files: FilesByPath, path: string, request: FastifyRequest, reply: FastifyReply) {
  const acceptedEncodings = String(request.headers["accept-encoding"] ?? "");
  const encoding = encodings.find(
    ({ name, extension }) => acceptedEncodings.includes(name) && files.has(path + extension),
  );
  reply.type(contentTypes[extname(path)] ?? "application/octet-stream");
  reply.header("cache-control", isImmutableFile(path) ? "public, max-age=31536000, immutable" : "no-cache");
  reply.header("vary", "accept-encoding");
  if (encoding) reply.header("content-encoding", encoding.name);
  return reply.send(files.get(encoding ? path + encoding.extension : path));
}

export function serveWebBuild(server: FastifyInstance, folder: string) {
  // Keep all files in memory, so that open pages can still load their scripts after a new build has replaced them.
  const files = readFilesByPath(folder);
  server.setNotFoundHandler((request, reply) => {
    const path = findFilePath(files, request);
    if (path) return sendFile(files, path, request, reply);
    return reply.code(404).send({ message: "Request does not match any route.", code: 0 });
  });
}
