// Each parser reads the result of a payment from the provider's web page, and returns `undefined` until the shopper has
// finished there.

import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { parseJson } from "../../gateway/parseJson";
import { safeDecodeURIComponent } from "../../gateway/safeDecodeURIComponent";
import type { WebPageState } from "../../platform/WebPageView";

/** What the provider's page says. Only the order's status shows whether the order is really paid. */
export type ProviderResult = "paid" | "rejected";

export type ResultParser = (page: WebPageState) => ProviderResult | undefined;

/**
 * The path "bcaklikpay/payment/response" matches "klikpay/payment", but not "/klikpay/payment". "klikpay/payment-guide"
 * matches neither. Ignores the query, because it can contain the URL of a later page.
 */
export const createPathResultParser =
  (paidPath: string, rejectedPath?: string): ResultParser =>
  ({ url }) => {
    const [path = ""] = url.split(/[?#]/, 1);
    const hasPart = (part: string) => `/${path}/`.includes(`${part}/`);
    if (hasPart(paidPath)) return "paid";
    return rejectedPath && hasPart(rejectedPath) ? "rejected" : undefined;
  };

/** Finds the gateway's status code in JSON or in a script's object. Ignores scripts that only mention `status_code`. */
export const parseStatusCodeResult: ResultParser = ({ text = "" }) => {
  const code = /[^.]status_code(?:["']|&quot;)?\s*:\s*(?:["']|&quot;)?(\d{3})(?!\d)/.exec(text)?.[1];
  if (!code) return undefined;
  // "201" means that the payment is still being checked. The order's status shows the outcome later.
  return code === "200" || code === "201" ? "paid" : "rejected";
};

export const parseOvoResult: ResultParser = ({ url }) => {
  if (!url.startsWith(OVO_SECURE_CALLBACK)) return undefined;
  return parseOvoResponse(url).authCode ? "paid" : "rejected";
};

export type OvoResponse = { authCode?: string; state?: string };

/** Parses the URL to which OVO redirects after a payment, or after an account has been linked. */
export function parseOvoResponse(url: string): OvoResponse {
  const parameter = /[?&]response=([^&#]*)/.exec(url)?.[1] ?? "";
  const response = parseJson<OvoResponse>(safeDecodeURIComponent(parameter));
  return typeof response === "object" ? response : {};
}
