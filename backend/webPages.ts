// Web pages that the application embeds in its screens.

import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { renderArticlePage } from "./content/blog.ts";

const renderPlainPage = (title: string, text: string) => `<!doctype html><html lang="id"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title></head>
<body style="font:16px/1.6 system-ui;margin:24px"><h2>${title}</h2>${text}</body></html>`;

const renderTopUpGuide = (wallet: string) =>
  renderPlainPage(
    `Cara isi saldo ${wallet}`,
    `<ol><li>Buka aplikasi bank.</li><li>Pilih Top Up, lalu ${wallet}.</li><li>Masukkan nomor handphone dan jumlahnya.</li></ol>`,
  );

const companyPage = renderPlainPage(
  "Tentang Kelvanti",
  "<p>Kelvanti adalah toko serba ada untuk keluarga Indonesia, dengan gerai dari Medan sampai Makassar.</p>",
);

export function addEmbeddedPageRoutes(server: FastifyInstance) {
  const sendPage = (request: FastifyRequest, reply: FastifyReply, page: string | undefined) => {
    // Like most websites, this one doesn't let other websites read its pages or show them in a frame.
    reply.removeHeader("access-control-allow-origin").header("x-frame-options", "SAMEORIGIN");
    if (page) return reply.type("text/html; charset=utf-8").send(page);
    // For a browser tab, `callNotFound` returns the application, which then says that the page doesn't exist.
    return request.headers["sec-fetch-dest"] === "document" ? reply.callNotFound() : reply.code(404).send();
  };

  server.get<{ Params: { file: string } }>("/blog/:file", (request, reply) =>
    sendPage(request, reply, renderArticlePage(request.params.file)),
  );
  server.get("/corporate/", (request, reply) => sendPage(request, reply, companyPage));
  server.get("/gopay/cara-top-up", (request, reply) => sendPage(request, reply, renderTopUpGuide("GoPay")));
  server.get("/ovo/cara-top-up", (request, reply) => sendPage(request, reply, renderTopUpGuide("OVO")));
}
