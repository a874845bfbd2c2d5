import { escapeHtml } from "../app/domain/escapeHtml.ts";
import type { PayQuery, Provider } from "./payProviders.ts";

export const renderPaymentPage = (title: string, body: string) => `<!doctype html>
<html lang="id"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>body{font:16px/1.5 system-ui;margin:40px 24px;color:#222}a{display:block;margin:16px 0;padding:12px;
border:1px solid #222;border-radius:24px;text-align:center;color:#222;text-decoration:none}a.main{background:#222;color:#fff}
label{display:block;margin:24px 0}input{display:block;box-sizing:border-box;width:100%;margin-top:8px;padding:12px;
border:1px solid #888;border-radius:8px;font:inherit;letter-spacing:4px}.wrong{color:#c00}</style>
</head><body><h1>${escapeHtml(title)}</h1>${body}</body></html>`;

const appendCodeScript = "this.href+='&amp;code='+encodeURIComponent(document.querySelector('input').value)";

function renderPaymentCodeField({ secret }: Provider, hasWrongCode: boolean) {
  if (!secret) return "";
  return `<label>${secret.label} (contoh: ${secret.code})
<input inputmode="numeric" autocomplete="one-time-code" maxlength="6"></label>
${hasWrongCode ? '<p class="wrong" role="alert">Kode salah. Coba lagi.</p>' : ""}`;
}

type ProviderPage = { provider: Provider; name: string; query: PayQuery; orderSummary?: string };

export function renderProviderPage({ provider, name, query, orderSummary }: ProviderPage) {
  const { hasWrongCode, ...otherParams } = query;
  const { title, secret, acceptLabel = orderSummary ? "Bayar" : "Setuju", declineLabel = "Batal" } = provider;
  const createResultUrl = (paid: "1" | "") => {
    const params = new URLSearchParams({ ...(otherParams as Record<string, string>), paid });
    return `/pay-done/${name}?${escapeHtml(params.toString())}`;
  };
  const clickHandler = secret ? ` onclick="${appendCodeScript}"` : "";
  const parts = [
    orderSummary ? `<p>${orderSummary}</p>` : "",
    "<p>Halaman contoh: tidak ada uang yang berpindah.</p>",
    renderPaymentCodeField(provider, hasWrongCode === "1"),
    `<a class="main" href="${createResultUrl("1")}"${clickHandler}>${acceptLabel}</a>`,
    `<a href="${createResultUrl("")}">${declineLabel}</a>`,
  ];
  return renderPaymentPage(title, parts.join(""));
}
