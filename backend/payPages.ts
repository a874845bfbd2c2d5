// Pages of the payment providers, and other addresses outside the shop. No money moves here, and they say so.

import { createHash } from "node:crypto";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { cancelOrder, findOrderById, setOrderStatus } from "./orders/orders.ts";
import { renderPage, renderProviderPage } from "./payHtml.ts";
import { type PayQuery, type Provider, providers } from "./payProviders.ts";
import type { Order, Shop } from "./records.ts";

type ProviderPageRoute = { Params: { provider: string }; Querystring: PayQuery };

/** Browsers show such a page in a frame of the shop, which can't follow links into the application. */
const isFramed = ({ headers }: FastifyRequest) => headers["sec-fetch-dest"] === "iframe";

const isAwaitingPayment = ({ status }: Order) => status === "pending_payment";

/** The order follows what the shopper decided; one that is paid or cancelled stays as it is. */
function applyPaymentDecision(shop: Shop, name: string, provider: Provider, query: PayQuery, paid: boolean) {
  const order = findOrderById(shop, Number(query.order));
  if (order && isAwaitingPayment(order)) {
    if (paid && !provider.isPaidOnConfirmation) setOrderStatus(order, "processing");
    if (!paid && provider.declineCancelsOrder) cancelOrder(shop, order);
  }
  const member = shop.members.find((one) => one.id === Number(query.member));
  if (member && paid && name === "gopay-link") member.linkedWallets.gopay = true;
}

export function addPayPages(server: FastifyInstance, getShop: () => Shop) {
  const html = "text/html; charset=utf-8";

  server.get<ProviderPageRoute>("/pay/:provider", ({ params, query }, reply) => {
    const provider = providers[params.provider];
    if (!provider) return reply.callNotFound();
    const order = findOrderById(getShop(), Number(query.order));
    const amount = order && `Pesanan ${order.increment_id}: <b>Rp ${order.grand_total.toLocaleString("id-ID")}</b>`;
    return reply.type(html).send(renderProviderPage(provider, params.provider, query, amount));
  });

  // Apart from the pages: below "/pay/NAME/" each provider has addresses of its own.
  server.get<ProviderPageRoute>("/pay-done/:provider", (request, reply) => {
    const { params, query } = request;
    const provider = providers[params.provider];
    if (!provider) return reply.callNotFound();
    const { paid, code, ...kept } = query;
    if (paid && provider.secret && code !== provider.secret.example) {
      const again = new URLSearchParams({ ...(kept as Record<string, string>), wrong: "1" });
      return reply.redirect(`/pay/${params.provider}?${again}`);
    }
    applyPaymentDecision(getShop(), params.provider, provider, query, paid === "1");
    return reply.redirect(provider.getReturnUrl(isFramed(request) ? { ...query, app: "" } : query, paid === "1"));
  });

  // Where the application watches for an address or a text on the page.
  server.get("/pay/onepage/:result", (_request, reply) =>
    reply.type(html).send(renderPage("Kredivo", "<p>Selesai.</p>")),
  );
  server.get("/pay/klikpay/payment", (_request, reply) =>
    reply.type(html).send(renderPage("BCA KlikPay", "<p>Selesai.</p>")),
  );
  server.get<{ Params: { code: string } }>("/pay/card/:code", ({ params }, reply) =>
    reply.type(html).send(renderPage("Verifikasi kartu", `<pre>{"status_code":"${Number(params.code)}"}</pre>`)),
  );

  // The links back. In a frame a page stands there, which tells the shop its address.
  for (const path of ["/:provider/payment-result/:order", "/atome/payment-cancel", "/ovo/secure-payment-result"]) {
    server.get(path, (request, reply) =>
      isFramed(request)
        ? reply.type(html).send(renderPage("Kembali ke toko", "<p>Selesai.</p>"))
        : reply.callNotFound(),
    );
  }

  /** Card tokens of the payment gateway. No part of a number is kept; cards that end in 0002 are refused. */
  server.get<{ Querystring: PayQuery }>("/v2/token", ({ query: { card_number = "", token_id = "" } }) => {
    const hash = createHash("sha256")
      .update(card_number + token_id)
      .digest("hex");
    const isRefused = card_number.endsWith("0002");
    return {
      status_code: isRefused ? "400" : "200",
      token_id: isRefused ? "" : `token-${hash.slice(0, 12)}`,
      hash: hash.slice(0, 32),
    };
  });
}
