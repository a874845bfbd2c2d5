// Simulates the pages of the payment providers. No money is transferred.

import { createHash } from "node:crypto";
import type { FastifyInstance } from "fastify";
import { formatRupiah } from "./catalog/formatRupiah.ts";
import { cancelOrder, findOrderById, setOrderStatus } from "./orders/orders.ts";
import { renderPaymentPage, renderProviderPage } from "./payHtml.ts";
import { type PayQuery, type Provider, providers } from "./payProviders.ts";
import type { Order, Shop } from "./records.ts";

type ProviderPageRoute = { Params: { provider: string }; Querystring: PayQuery };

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

  server.get<ProviderPageRoute>("/pay-done/:provider", ({ params, query }, reply) => {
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
    return reply.redirect(provider.getReturnUrl(query, isPaid));
  });

  server.get("/pay/website/*", (_request, reply) =>
    reply.type(htmlType).send(renderPaymentPage("Kembali ke toko", "<p>Selesai.</p>")),
  );

  /**
   * Browsers show the provider's page in a frame, and get the result as a message from the bank's frame inside that page.
   * Phones read the result from the page's text.
   */
  server.get<{ Params: { code: string } }>("/pay/card/:code", ({ params }, reply) => {
    const script = `top.postMessage({ 'status_code': '${Number(params.code)}', 'status_message': 'contoh' }, '*');`;
    const bankFrame = `<iframe hidden srcdoc="<script>${script}</script>"></iframe>`;
    return reply.type(htmlType).send(renderPaymentPage("Verifikasi selesai", bankFrame));
  });

  /**
   * Creates card tokens as the payment gateway does, and rejects card numbers that end in 0002. Browsers only get a script
   * that passes the token to the function `callback`.
   */
  server.get<{ Querystring: PayQuery }>("/v2/token", ({ query }, reply) => {
    const { card_number = "", token_id = "", callback = "" } = query;
    const hash = createHash("sha256")
      .update(card_number + token_id)
      .digest("hex");
    const isRejected = card_number.endsWith("0002");
    const token = {
      status_code: isRejected ? "400" : "200",
      token_id: isRejected ? "" : `token-${hash.slice(0, 12)}`,
      hash: hash.slice(0, 32),
    };
    if (!/^\w+$/.test(callback)) return token;
    return reply.type("text/javascript; charset=utf-8").send(`${callback}(${JSON.stringify(token)})`);
  });
}
