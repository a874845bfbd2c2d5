// Compresses responses, as the production server does. Otherwise, content pages would be ten times larger here.

import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";
import type { FastifyInstance } from "fastify";

/** Shorter responses aren't compressed, because they fit into one network packet anyway. */
const minCompressedLength = 1000;

const brotli = promisify(brotliCompress);
const fastBrotliOptions = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };

export function addCompression(server: FastifyInstance) {
  server.addHook("onSend", async (request, reply, payload) => {
    if (typeof payload !== "string" || payload.length < minCompressedLength) return payload;
    const acceptedEncodings = String(request.headers["accept-encoding"] ?? "");
    const encoding = ["br", "gzip"].find((name) => acceptedEncodings.includes(name));
    if (!encoding) return payload;
    reply.headers({ "content-encoding": encoding, vary: "accept-encoding" }).removeHeader("content-length");
    return encoding === "br" ? brotli(payload, fastBrotliOptions) : promisify(gzip)(payload);
  });
}
