// How the pages of payment providers tell what has become of a payment: nothing while the shopper is busy on them.

import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { parseJson } from "../../gateway/parseJson";
import { safeDecode } from "../../gateway/safeDecode";
import type { WebPageState } from "../../platform/WebPageView";

/** What the provider says. Whether an order is paid, only its status tells. */
export type ProviderResult = "paid" | "refused";

export type ResultReader = (page: WebPageState) => ProviderResult | undefined;

/** Only the path counts: a query can name the page to go on to. */
export const byPath =
  (paid: string, refused?: string): ResultReader =>
  ({ url }) => {
    const [path = ""] = url.split(/[?#]/, 1);
    if (path.includes(paid)) return "paid";
    return refused && path.includes(refused) ? "refused" : undefined;
  };

/** The page holds a JSON text with the gateway's code. A script that merely mentions the word tells nothing. */
export const byStatusCode: ResultReader = ({ text = "" }) => {
  const code = /status_code(?:"|&quot;)\s*:\s*(?:"|&quot;)?(\d{3})(?!\d)/.exec(text)?.[1];
  if (!code) return undefined;
  return code === "200" || code === "201" ? "paid" : "refused";
};

export const byOvoAnswer: ResultReader = ({ url }) => {
  if (!url.startsWith(OVO_SECURE_CALLBACK)) return undefined;
  return readOvoAnswer(url).authCode ? "paid" : "refused";
};

export type OvoAnswer = { authCode?: string; state?: string };

/** What OVO hands over on its way back, for a payment and for the linking of an account. */
export function readOvoAnswer(address: string): OvoAnswer {
  const answer = parseJson<OvoAnswer>(safeDecode(/[?&]response=([^&#]*)/.exec(address)?.[1] ?? ""));
  return typeof answer === "object" ? answer : {};
}
