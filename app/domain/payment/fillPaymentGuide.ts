import { escapeHtml } from "../escapeHtml";

type PaymentNumbers = { accountNumber?: string; billerCode?: string; orderCode?: string };

/** Replaces the placeholders in the editors' instructions by the order's own numbers. */
export function fillPaymentGuide(steps: string, { accountNumber, billerCode, orderCode }: PaymentNumbers): string {
  // A replacement function, because "$" has a special meaning in a replacement text.
  const insert =
    (value = "") =>
    () =>
      escapeHtml(value);
  return steps
    .replaceAll("%payment_account%", insert(accountNumber))
    .replace("%company_code%", insert(billerCode))
    .replace("Order ID", insert(orderCode))
    .replace("Order ID", insert(orderCode));
}
