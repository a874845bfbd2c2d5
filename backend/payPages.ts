// Pages of the payment providers, and other addresses outside the shop. No money moves here, and they say so.

import { createHash } from "node:crypto";
import type { FastifyInstance } from "fastify";
import { orderById, setStatus } from "./orders/orders.ts";
import type { Shop } from "./records.ts";

type Query = Record<string, string | undefined>;

/** Each provider leads back in its own way, which the application waits for. */
type Provider = { name: string; back: (query: Query, paid: boolean) => string };

const id = ({ order = "" }: Query) => encodeURIComponent(order);
const result = (paid: boolean) => (paid ? "success" : "failure");
const app = ({ app: link = "" }: Query) => (/^(kelvanti:\/\/|https?:\/\/[^/]+\/)$/.test(link) ? link : "/");

const walletBack = (wallet: string) => (query: Query, paid: boolean) =>
  `${app(query)}${wallet}/payment-result/${id(query)}?result=${result(paid)}`;

const providers: Record<string, Provider> = {
  gopay: { name: "GoPay", back: walletBack("gopay") },
  shopeepay: { name: "ShopeePay", back: walletBack("shopeepay") },
  atome: {
    name: "Atome",
    back: (query, paid) => `${app(query)}atome/${paid ? `payment-result/${id(query)}` : "payment-cancel"}`,
  },
  kredivo: { name: "Kredivo", back: (query, paid) => `/pay/onepage/${result(paid)}?order=${id(query)}` },
  klikpay: { name: "BCA KlikPay", back: (query) => `/pay/klikpay/payment?order=${id(query)}` },
  "3ds": { name: "Verifikasi kartu", back: (_query, paid) => `/pay/card/${paid ? 200 : 202}` },
  "gopay-link": {
    name: "Hubungkan GoPay",
    back: (query, paid) => `${app(query)}gopay/linking-result?result=${result(paid)}${paid ? "&authCode=contoh" : ""}`,
  },
  ovo: {
    name: "OVO",
    back: ({ callback = "" }, paid) => {
      const answer = paid ? { authCode: "contoh", state: "contoh" } : {};
      return /^https?:/.test(callback) ? `${callback}?response=${encodeURIComponent(JSON.stringify(answer))}` : "/";
    },
  },
};

const plain = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const page = (title: string, body: string) => `<!doctype html>
<html lang="id"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${plain(title)}</title>
<style>body{font:16px/1.5 system-ui;margin:40px 24px;color:#222}a{display:block;margin:16px 0;padding:12px;
border:1px solid #222;border-radius:24px;text-align:center;color:#222;text-decoration:none}a.main{background:#222;color:#fff}</style>
</head><body><h1>${plain(title)}</h1>${body}</body></html>`;

export function addPayPages(server: FastifyInstance, shopNow: () => Shop) {
  const html = "text/html; charset=utf-8";

  server.get<{ Params: { provider: string }; Querystring: Query }>("/pay/:provider", ({ params, query }, reply) => {
    const provider = providers[params.provider];
    if (!provider) return reply.callNotFound();
    const order = orderById(shopNow(), Number(query.order));
    const amount = order
      ? `<p>Pesanan ${order.increment_id}: <b>Rp ${order.grand_total.toLocaleString("id-ID")}</b></p>`
      : "";
    const link = (paid: boolean, label: string, kind: string) => {
      const values = new URLSearchParams({ ...query, paid: paid ? "1" : "" });
      return `<a class="${kind}" href="/pay/${params.provider}/done?${plain(values.toString())}">${label}</a>`;
    };
    const buttons = link(true, order ? "Bayar" : "Setuju", "main") + link(false, "Batal", "");
    const note = "<p>Halaman contoh: tidak ada uang yang berpindah.</p>";
    return reply.type(html).send(page(provider.name, amount + note + buttons));
  });

  server.get<{ Params: { provider: string }; Querystring: Query }>(
    "/pay/:provider/done",
    ({ params, query }, reply) => {
      const provider = providers[params.provider];
      if (!provider) return reply.callNotFound();
      const shop = shopNow();
      const paid = query.paid === "1";
      const order = orderById(shop, Number(query.order));
      if (order && paid) setStatus(order, "processing");
      if (order && !paid && params.provider === "3ds") setStatus(order, "canceled");
      const member = shop.members.find((one) => one.id === Number(query.member));
      if (member && paid) member.wallets.gopay = true;
      return reply.redirect(provider.back(query, paid));
    },
  );

  // Where the application watches for an address or a text on the page.
  server.get("/pay/onepage/:result", (_request, reply) => reply.type(html).send(page("Kredivo", "<p>Selesai.</p>")));
  server.get("/pay/klikpay/payment", (_request, reply) =>
    reply.type(html).send(page("BCA KlikPay", "<p>Selesai.</p>")),
  );
  server.get<{ Params: { code: string } }>("/pay/card/:code", ({ params }, reply) =>
    reply.type(html).send(page("Verifikasi kartu", `<pre>{"status_code":"${Number(params.code)}"}</pre>`)),
  );

  /** Card tokens of the payment gateway. No part of a number is kept; cards that end in 0002 are refused. */
  server.get<{ Querystring: Query }>("/v2/token", ({ query: { card_number = "", token_id = "" } }) => {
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

  /** The search service's banners. */
  server.get("/klevu-js-v1/klevu-js-api/:file", () => ({ klevu_banner: [] }));
}
