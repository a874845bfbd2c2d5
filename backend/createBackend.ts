// The stand-in back end responds like the shop's real back end, and can also serve the browser build.

import multipart from "@fastify/multipart";
import fastify, { type FastifyInstance } from "fastify";
import { addSearchBannerRoute } from "./catalog/searchHandlers.ts";
import { addCompression } from "./compress.ts";
import { createShop } from "./createShop.ts";
import { addFontRoutes } from "./fontService.ts";
import { internalErrorMessage, RequestError } from "./handler.ts";
import { addPayPageRoutes } from "./payPages.ts";
import { addPictureRoutes } from "./pictures/pictureRoutes.ts";
import { recordAndInterceptRequests } from "./requestControl.ts";
import { addApiRoutes } from "./routing.ts";
import { serveWebBuild } from "./serveWebBuild.ts";
import { addShopControlRoutes } from "./shopControl.ts";
import { addEmbeddedPageRoutes } from "./webPages.ts";

type BackendOptions = {
  /** Adds the routes below `/_control`. Tests and developers use them to change data and to make requests fail. */
  control?: boolean;
  webBuildFolder?: string;
};

const corsHeaders = {
  "access-control-allow-origin": "*",
  "access-control-allow-methods": "GET, POST, PUT, DELETE, OPTIONS",
  "access-control-allow-headers": "authorization, content-type, device-id, app-version",
  "access-control-max-age": "86400",
};

export function createBackend(options: BackendOptions = {}): FastifyInstance {
  const server = fastify({
    // Some of the application's URLs contain two slashes in a row.
    routerOptions: { ignoreDuplicateSlashes: true, ignoreTrailingSlash: true, maxParamLength: 1000 },
    bodyLimit: 16 * 1024 * 1024,
    // Escape a single "%", as in "/promo/diskon50%". Browsers don't, and Fastify would reject the URL.
    rewriteUrl: ({ url = "/" }) => url.replace(/%(?![\da-f]{2})/gi, "%25"),
    // Otherwise, closing the server would wait for requests that are still in progress.
    forceCloseConnections: true,
  });
  let shop = createShop();
  const getShop = () => shop;
  const resetShop = () => {
    shop = createShop();
  };

  server.addHook("onRequest", async (request, reply) => {
    // Control routes get no CORS headers. Otherwise, pages of other origins could read the recorded requests. Payment
    // providers don't allow requests of other websites, either.
    if (!/^\/(_control|pay|pay-done|v2)\//.test(request.routeOptions.url ?? "")) reply.headers(corsHeaders);
    if (request.method === "OPTIONS") return reply.code(204).send();
  });
  addCompression(server);
  server.register(multipart, { attachFieldsToBody: "keyValues" });
  // Fastify's own parser would reject an empty body, but the application sends this content type even without a body.
  server.addContentTypeParser("application/json", { parseAs: "string" }, (_request, text, done) => {
    try {
      done(null, text === "" ? undefined : JSON.parse(String(text)));
    } catch {
      done(new RequestError(400, "The request body isn't valid JSON."));
    }
  });
  server.setErrorHandler((error: Partial<RequestError> & { statusCode?: number }, _request, reply) => {
    const { status = error.statusCode ?? 500, message, parameters, errors } = error;
    const isUnexpected = status >= 500;
    if (isUnexpected) console.error(error);
    const body = { message: isUnexpected ? internalErrorMessage : message, parameters, errors, code: 0 };
    return reply.code(status).type("application/json; charset=utf-8").send(body);
  });

  if (options.control) {
    recordAndInterceptRequests(server, getShop, resetShop);
    addShopControlRoutes(server, getShop);
  }
  addApiRoutes(server, getShop);
  addPayPageRoutes(server, getShop);
  addPictureRoutes(server);
  addEmbeddedPageRoutes(server);
  addSearchBannerRoute(server);
  addFontRoutes(server);
  if (options.webBuildFolder) serveWebBuild(server, options.webBuildFolder);
  return server;
}
