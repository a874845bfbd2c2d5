import { escapeHtml } from "../escapeHtml";

type PaymentNumbers = { accountNumber?: string; billerCode?: string; orderCode?: string };

export function fillPaymentGuide(
  steps: string,
  { accountNumber = "", billerCode = "", orderCode = "" }: PaymentNumbers,
): string {
  // Pass functions to `replace`, because "$" has a special meaning in a replacement text.
  const getAccountNumber = () => escapeHtml(accountNumber);
  const getBillerCode = () => escapeHtml(billerCode);
  const getOrderCode = () => escapeHtml(orderCode);
  return (
    steps
      .replaceAll("%payment_account%", getAccountNumber)
      .replace("%company_code%", getBillerCode)
      // Only the first two mentions of "Order ID" are placeholders.
      .replace("Order ID", getOrderCode)
      .replace("Order ID", getOrderCode)
  );
}
