// Simulates the pages of the payment providers. No money is transferred.

import { createHash } from "node:crypto";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { formatRupiah } from "./catalog/formatRupiah.ts";
import { cancelOrder, findOrderById, setOrderStatus } from "./orders/orders.ts";
import { renderPaymentPage, renderProviderPage } from "./payHtml.ts";
import { type PayQuery, type Provider, parseAppBaseUrl, providers } from "./payProviders.ts";
import type { Order, Shop } from "./records.ts";

type ProviderPageRoute = { Params: { provider: string }; Querystring: PayQuery };

const isFrameRequest = ({ headers }: FastifyRequest) => headers["sec-fetch-dest"] === "iframe";

/** The application only embeds pages of its own website. Others replace the shop in the browser tab. */
function isOnOtherWebsite({ host, query }: FastifyRequest<ProviderPageRoute>) {
  const shopHost = URL.parse(query.app ?? "")?.host;
  return Boolean(shopHost) && shopHost !== host;
}

const isAwaitingPayment = ({ status }: Order) => status === "pending_payment";

function applyPaymentResult(shop: Shop, provider: Provider, orderId: number, isPaid: boolean) {
  const order = findOrderById(shop, orderId);
  if (!order || !isAwaitingPayment(order)) return;
  if (isPaid && !provider.isPaidOnConfirmation) setOrderStatus(order, "processing");
  if (!isPaid && provider.declineCancelsOrder) cancelOrder(shop, order);
}

/** OVO accounts are linked elsewhere, when the application sends the request `LinkOvoSuccess`. */
function linkGoPayAccount({ members }: Shop, memberId: number) {
  const member = members.find(({ id }) => id === memberId);
  if (member) member.linkedWallets.gopay = true;
}

export function addPayPageRoutes(server: FastifyInstance, getShop: () => Shop) {
  const htmlType = "text/html; charset=utf-8";

  server.get<ProviderPageRoute>("/pay/:provider", ({ params, query }, reply) => {
    const provider = providers[params.provider];
    if (!provider) return reply.callNotFound();
    const order = findOrderById(getShop(), Number(query.order));
    const orderSummary = order && `Pesanan ${order.increment_id}: <b>${formatRupiah(order.grand_total)}</b>`;
    return reply.type(htmlType).send(renderProviderPage({ provider, name: params.provider, query, orderSummary }));
  });

  server.get<ProviderPageRoute>("/pay-done/:provider", (request, reply) => {
    const { params, query } = request;
    const provider = providers[params.provider];
    if (!provider) return reply.callNotFound();
    const { paid, code, ...otherParams } = query;
    const isPaid = paid === "1";
    if (isPaid && provider.secret && code !== provider.secret.code) {
      const retryParams = new URLSearchParams({ ...(otherParams as Record<string, string>), hasWrongCode: "1" });
      return reply.redirect(`/pay/${params.provider}?${retryParams}`);
    }
    applyPaymentResult(getShop(), provider, Number(query.order), isPaid);
    if (isPaid && params.provider === "gopay-link") linkGoPayAccount(getShop(), Number(query.member));
    if (provider.getShopPath && isOnOtherWebsite(request))
      return reply.redirect(`${parseAppBaseUrl(query)}${provider.getShopPath(query, isPaid)}`);
    // A frame can't open links into the application, so leave out `app`. The redirect then stays on this server.
    const returnQuery = isFrameRequest(request) ? { ...query, app: "" } : query;
    return reply.redirect(provider.getReturnUrl(returnQuery, isPaid));
  });

  // Don't change the paths and texts of these three pages. The application reads the result of the payment from them.
  server.get("/pay/onepage/:result", (_request, reply) =>
    reply.type(htmlType).send(renderPaymentPage("Kredivo", "<p>Selesai.</p>")),
  );
  server.get("/pay/klikpay/payment", (_request, reply) =>
    reply.type(htmlType).send(renderPaymentPage("BCA KlikPay", "<p>Selesai.</p>")),
  );
  server.get<{ Params: { code: string } }>("/pay/card/:code", ({ params }, reply) =>
    reply
      .type(htmlType)
      .send(renderPaymentPage("Verifikasi kartu", `<pre>{"status_code":"${Number(params.code)}"}</pre>`)),
  );

  // Providers redirect to these paths after a payment. In a frame, the returned page sends its URL to the application.
  // In a browser tab, `callNotFound` returns the application itself, as for other unknown pages.
  for (const path of ["/:provider/payment-result/:order", "/atome/payment-cancel", "/ovo/secure-payment-result"]) {
    server.get(path, (request, reply) =>
      isFrameRequest(request)
        ? reply.type(htmlType).send(renderPaymentPage("Kembali ke toko", "<p>Selesai.</p>"))
        : reply.callNotFound(),
    );
  }

  /** Creates card tokens as the payment gateway does, and rejects card numbers that end in 0002. */
  server.get<{ Querystring: PayQuery }>("/v2/token", ({ query: { card_number = "", token_id = "" } }) => {
    const hash = createHash("sha256")
      .update(card_number + token_id)
      .digest("hex");
    const isRejected = card_number.endsWith("0002");
    return {
      status_code: isRejected ? "400" : "200",
      token_id: isRejected ? "" : `token-${hash.slice(0, 12)}`,
      hash: hash.slice(0, 32),
    };
  });
}
