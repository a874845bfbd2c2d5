// What one way to pay is, what it says of itself, and whether it can pay for an order.

import { CurrencyHelper } from "../../../../domain/CurrencyHelper";
import { formatRupiah } from "../../../../domain/formatRupiah";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import type { Delivery } from "../../../../state/checkout";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";

const { GO_PAY, OVO, DIRECT_DEBIT, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;
const { CONVENIENCE_STORE, BANK_TRANSFER, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

export const isWallet = ({ code }: PaymentMethod) => code === GO_PAY || code === OVO;

/** Records of one method differ from answer to answer: a balance has changed, a notice has gone. */
export const isSameMethod = (one?: PaymentMethod, other?: PaymentMethod) => getMethodKey(one) === getMethodKey(other);

export const getMethodKey = ({ code, additionalData }: Partial<PaymentMethod> = {}) =>
  [code, additionalData?.bank_code, additionalData?.public_hash].join(" ");

export type OrderConditions = {
  amount: number;
  delivery?: Delivery;
  /** Whether the courier takes cash at the address. */
  isCashOnDeliveryArea: boolean;
};

/** Why a method can't pay for an order. */
export type UnavailableReason = "rejected" | "outsideArea" | "notLinked" | "belowMinimum";

export function findUnavailableReason(
  method: PaymentMethod,
  { amount, delivery, isCashOnDeliveryArea }: OrderConditions,
): UnavailableReason | undefined {
  const isCash = method.code === CASH_ON_DELIVERY;
  const isUnlinked = isWallet(method) && !method.active;
  const entry = delivery?.payment_methods?.find(({ code }) => code === method.code);
  if (isCash && !isCashOnDeliveryArea) return "outsideArea";
  // The back end may refuse it for this very reason, and it is one that the shopper can change.
  if (!isUnlinked && amount < (method.minimumValue ?? 0)) return "belowMinimum";
  if (!(entry && (entry.status ?? isCash))) return "rejected";
  return isUnlinked ? "notLinked" : undefined;
}

/** A wallet whose balance can't be read counts as empty. */
export const isBalanceTooLow = (method: PaymentMethod, amount: number) =>
  isWallet(method) && !(Number.parseFloat(String(method.balanceAmount)) >= amount);

export const getLowBalanceKey = ({ code }: PaymentMethod): StringKey =>
  code === OVO ? "invalidOvoPayment" : "invalidBalance";

/** What the order must cost at least. */
const formatMinimum = ({ minimumValue = 0 }: PaymentMethod) =>
  `${getString("minValue")} ${CurrencyHelper.formatPrice(minimumValue)}`;

/** The same in the chooser, where only wallets and cash on delivery put it so. */
const formatMinimumNote = (method: PaymentMethod) =>
  isWallet(method) || method.code === CASH_ON_DELIVERY
    ? formatMinimum(method)
    : getString("minimumOf", { amount: formatRupiah(method.minimumValue) });

export const formatBalance = ({ balanceAmount }: PaymentMethod) =>
  `${getString("balance")} : ${formatRupiah(balanceAmount)}`;

/** What keeps the chosen method from paying. */
export function getUnavailableMessage(method: PaymentMethod, unavailableReason: UnavailableReason): string {
  if (unavailableReason === "outsideArea") return getString("errorCOD");
  if (unavailableReason === "notLinked") return getString("linkWalletFirst", { method: method.title });
  if (unavailableReason === "belowMinimum")
    return getString("belowMinimum", { method: method.title, minimum: formatMinimum(method) });
  return getString("methodNotAvailable", { method: method.title });
}

/** What stands below a method's name in the chooser. */
export function buildMethodNotes(method: PaymentMethod, unavailableReason?: UnavailableReason): string[] {
  const notes = isWallet(method) && method.active ? [formatBalance(method)] : [];
  if (unavailableReason === "outsideArea") notes.push(getString("outsideCod"));
  if (unavailableReason === "rejected") notes.push(getString("notForThisOrder"));
  if (unavailableReason === "belowMinimum") notes.push(formatMinimumNote(method));
  return notes;
}

const NOTICE_KEYS: Partial<Record<string, StringKey>> = {
  [CASH_ON_DELIVERY]: "payByCod",
  [DIRECT_DEBIT]: "directToBCA",
  [CONVENIENCE_STORE]: "banktransfer_info",
  [BANK_TRANSFER]: "banktransfer_info",
  [BANK_TRANSFER_MIDTRANS]: "banktransfer_info",
};

/** What happens after the order, for methods that don't show it by themselves. */
export const findNoticeKey = ({ code }: PaymentMethod): StringKey | undefined => NOTICE_KEYS[code];
