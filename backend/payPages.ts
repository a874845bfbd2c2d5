// Stand-ins for the pages and addresses of payment providers and other outside services.

import { createHash } from "node:crypto";
import type { FastifyInstance } from "fastify";
import { textOf } from "./answer.ts";
import { orderById, setStatus } from "./orders/orders.ts";
import type { Shop } from "./Shop.ts";

const names: Record<string, string> = {
  gopay: "GoPay",
  shopeepay: "ShopeePay",
  ovo: "OVO",
  kredivo: "Kredivo",
  atome: "Atome",
  klikpay: "BCA Klikpay",
  "3ds": "Verifikasi kartu",
};

const plain = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

function page(title: string, text: string, links: [string, string][]) {
  const buttons = links.map(([label, address]) => `<a href="${plain(address)}">${plain(label)}</a>`).join("");
  return `<!doctype html><html lang="id"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${plain(title)}</title><style>body{font:16px system-ui;margin:48px 24px;max-width:420px;color:#222}
a{display:block;margin:16px 0;padding:14px;border-radius:24px;border:1px solid #222;text-align:center;color:#222;text-decoration:none}
a:first-of-type{background:#222;color:#fff}</style><h1>${plain(title)}</h1><p>${text}</p>${buttons}</html>`;
}

export function addPayPages(server: FastifyInstance, shopNow: () => Shop) {
  server.get("/pay/:provider", (request, reply) => {
    const { provider = "" } = request.params as Record<string, string>;
    const query = request.query as Record<string, string>;
    const order = orderById(shopNow(), Number(query.order));
    const amount = (order?.grand_total ?? 0).toLocaleString("id-ID");
    const back = (result: string) => `/pay/${provider}/done?order=${textOf(query.order)}&result=${result}`;
    const text = `Pesanan ${plain(order?.increment_id ?? "-")}, Rp ${amount}. Ini halaman contoh: tidak ada uang yang berpindah.`;
    return reply.type("text/html; charset=utf-8").send(
      page(names[provider] ?? "Pembayaran", text, [
        ["Bayar", back("success")],
        ["Batal", back("cancel")],
      ]),
    );
  });

  server.get("/pay/:provider/done", (request, reply) => {
    const { provider } = request.params as Record<string, string>;
    const { order: id = "", result = "" } = request.query as Record<string, string>;
    const order = orderById(shopNow(), Number(id));
    if (order && result === "success") setStatus(order, "processing");
    return reply.redirect(`/${provider}/payment-result/${encodeURIComponent(id)}?result=${encodeURIComponent(result)}`);
  });

  /** The payment gateway's card tokens. No part of the number is kept. */
  server.get("/v2/token", (request) => {
    const { card_number = "", token_id = "" } = request.query as Record<string, string>;
    const hash = createHash("sha256")
      .update(card_number + token_id)
      .digest("hex");
    return { status_code: "200", token_id: `token-${hash.slice(0, 12)}`, hash: hash.slice(0, 32) };
  });

  server.get("/klevu-js-v1/klevu-js-api/:file", () => ({ klevu_banner: [] }));
}
