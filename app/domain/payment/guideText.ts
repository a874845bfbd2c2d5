import { escapeHtml } from "../escapeHtml";

type GuideValues = { accountNumber?: string; billerCode?: string; orderCode?: string };

/** The editors' steps, with the order's own numbers in place of the signs that stand for them. */
export function guideText(steps: string, { accountNumber, billerCode, orderCode }: GuideValues): string {
  const written =
    (value = "") =>
    () =>
      escapeHtml(value);
  return steps
    .replaceAll("%payment_account%", written(accountNumber))
    .replace("%company_code%", written(billerCode))
    .replace("Order ID", written(orderCode))
    .replace("Order ID", written(orderCode));
}
