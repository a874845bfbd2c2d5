import { METHOD_PAYMENT } from "../../config/paymentConstants";
import { escapeHtml } from "../escapeHtml";
import { OrderHelper } from "../order/OrderHelper";
import type { Order } from "../order/orderRecords";

const { BCA, Mandiri, Permata, Indomaret, BNI, BRI, QrCode, BankTransfer } = METHOD_PAYMENT;

const BANKS = [BCA, Mandiri, Permata, Indomaret, BNI, BRI] as const;

export type PaymentGuideKind = (typeof BANKS)[number] | typeof QrCode | typeof BankTransfer;

/** How an order is paid, as far as there is something to explain. */
export function paymentGuideOf(order: Order): PaymentGuideKind | undefined {
  const helper = new OrderHelper(order);
  const bankCode = helper.getBankCode();
  const bank = BANKS.find((code) => code === bankCode);
  if (bank) return bank;
  // QRIS codes come with bank codes of their own.
  if (helper.getNobuQRCode()) return QrCode;
  return order.payment?.method === BankTransfer ? BankTransfer : undefined;
}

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
