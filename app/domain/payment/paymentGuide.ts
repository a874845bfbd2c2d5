import { PAYMENT_GUIDE_IDENTITY } from "../../config/contentConstants";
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

/** The content blocks with the steps of each. */
export const GUIDE_BLOCKS: Record<PaymentGuideKind, string> = {
  [BCA]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BCA_MOBILE,
  [Mandiri]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_MANDIRI_MOBILE,
  [Permata]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_PERMATA_MOBILE,
  [BNI]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BNI_MOBILE,
  [BRI]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BRI_MOBILE,
  [Indomaret]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_CONVENIENCE_STORE_MOBILE,
  [QrCode]: PAYMENT_GUIDE_IDENTITY.NOBU_MOBILE,
  [BankTransfer]: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_LAINNYA_MOBILE,
};

/** What the shopper gives the bank or the cashier. Mandiri's own number goes before that of the account. */
export const numberToPay = ({ billNumber, billKey, vaNumber, permataVaNumber }: OrderHelper): string | undefined =>
  billNumber || billKey || vaNumber || permataVaNumber;

export type GuideValues = { accountNumber?: string; billerCode?: string; orderCode?: string };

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
