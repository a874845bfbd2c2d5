import { escapeHtml } from "../escapeHtml";

type PaymentNumbers = { accountNumber?: string; billerCode?: string; orderCode?: string };

/** Replaces the placeholders in the editors' instructions by the order's own numbers. */
export function fillPaymentGuide(steps: string, { accountNumber, billerCode, orderCode }: PaymentNumbers): string {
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
