// How the pages of payment providers tell what has become of a payment: nothing while the shopper is busy on them.

import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { parseJson } from "../../gateway/parseJson";
import { safeDecode } from "../../gateway/safeDecode";
import type { WebPageState } from "../../platform/WebPageView";

/** What the provider says. Whether an order is paid, only its status tells. */
export type ProviderResult = "paid" | "rejected";

export type ResultParser = (page: WebPageState) => ProviderResult | undefined;

/** Only the path counts: a query can name the page to go on to. */
export const createPathResultParser =
  (paidPath: string, rejectedPath?: string): ResultParser =>
  ({ url }) => {
    const [path = ""] = url.split(/[?#]/, 1);
    if (path.includes(paidPath)) return "paid";
    return rejectedPath && path.includes(rejectedPath) ? "rejected" : undefined;
  };

/** The page holds a JSON text with the gateway's code. A script that merely mentions the word tells nothing. */
export const parseStatusCodeResult: ResultParser = ({ text = "" }) => {
  const code = /status_code(?:"|&quot;)\s*:\s*(?:"|&quot;)?(\d{3})(?!\d)/.exec(text)?.[1];
  if (!code) return undefined;
  return code === "200" || code === "201" ? "paid" : "rejected";
};

export const parseOvoResult: ResultParser = ({ url }) => {
  if (!url.startsWith(OVO_SECURE_CALLBACK)) return undefined;
  return parseOvoResponse(url).authCode ? "paid" : "rejected";
};

export type OvoResponse = { authCode?: string; state?: string };

/** What OVO hands over on its way back, for a payment and for the linking of an account. */
export function parseOvoResponse(address: string): OvoResponse {
  const answer = parseJson<OvoResponse>(safeDecode(/[?&]response=([^&#]*)/.exec(address)?.[1] ?? ""));
  return typeof answer === "object" ? answer : {};
}
