import { CurrencyHelper } from "../../../../domain/CurrencyHelper";
import { formatRupiah } from "../../../../domain/formatRupiah";
import { isLinkableWallet } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import type { Delivery } from "../../../../state/checkout";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";

const { OVO, DIRECT_DEBIT, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;
const { CONVENIENCE_STORE, BANK_TRANSFER, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

/** Compares only the keys, because other fields, such as the balance, can differ between two responses. */
export const isSamePaymentMethod = (one?: PaymentMethod, other?: PaymentMethod) =>
  getPaymentMethodKey(one) === getPaymentMethodKey(other);

export const getPaymentMethodKey = ({ code, additionalData }: Partial<PaymentMethod> = {}) =>
  [code, additionalData?.bank_code, additionalData?.public_hash].join(" ");

export type OrderConditions = {
  amount: number;
  delivery?: Delivery;
  isCashOnDeliveryArea: boolean;
  /** Set while it isn't known which wallets the member has linked. */
  walletProblem?: "balanceLoading" | "walletsNotLoaded";
};

export type UnavailableReason =
  | "rejected"
  | "outsideCashOnDeliveryArea"
  | "notLinked"
  | "belowMinimum"
  | NonNullable<OrderConditions["walletProblem"]>;

/** For each delivery, the back end sends a list of payment methods. All other methods are rejected. */
function isAcceptedForDelivery({ code }: PaymentMethod, delivery?: Delivery): boolean {
  const listedMethod = delivery?.payment_methods?.find((listed) => listed.code === code);
  if (!listedMethod) return false;
  // For cash on delivery, the back end may leave out the status although it accepts the method.
  return listedMethod.status ?? code === CASH_ON_DELIVERY;
}

export function findMethodUnavailableReason(
  method: PaymentMethod,
  { amount, delivery, isCashOnDeliveryArea, walletProblem }: OrderConditions,
): UnavailableReason | undefined {
  if (method.code === CASH_ON_DELIVERY && !isCashOnDeliveryArea) return "outsideCashOnDeliveryArea";
  const isAccepted = isAcceptedForDelivery(method, delivery);
  // The shopper can link a wallet whatever the amount, so ignore the minimum until then.
  const isUnlinkedWallet = isLinkableWallet(method) && !method.active;
  if (isUnlinkedWallet) return walletProblem ?? (isAccepted ? "notLinked" : "rejected");
  // Check the minimum first, because the back end may reject the method for the same reason, but doesn't say so.
  if (amount < (method.minimumValue ?? 0)) return "belowMinimum";
  return isAccepted ? undefined : "rejected";
}

/** An unknown balance counts as too low. */
export const isWalletBalanceTooLow = (method: PaymentMethod, amount: number) =>
  isLinkableWallet(method) && !(Number.parseFloat(String(method.balanceAmount)) >= amount);

export const getLowBalanceMessageKey = ({ code }: PaymentMethod): StringKey =>
  code === OVO ? "invalidOvoPayment" : "invalidBalance";

const formatMinimumTotal = ({ minimumValue = 0 }: PaymentMethod) =>
  `${getString("minValue")} ${CurrencyHelper.formatPrice(minimumValue)}`;

const formatMinimumTotalNote = (method: PaymentMethod) =>
  isLinkableWallet(method) || method.code === CASH_ON_DELIVERY
    ? formatMinimumTotal(method)
    : getString("minimumOf", { amount: formatRupiah(method.minimumValue) });

export const formatWalletBalance = ({ balanceAmount }: PaymentMethod) =>
  `${getString("balance")} : ${formatRupiah(balanceAmount)}`;

export function getMethodUnavailableMessage(method: PaymentMethod, unavailableReason: UnavailableReason): string {
  if (unavailableReason === "outsideCashOnDeliveryArea") return getString("errorCOD");
  if (unavailableReason === "balanceLoading" || unavailableReason === "walletsNotLoaded") {
    return getString(unavailableReason);
  }
  if (unavailableReason === "notLinked") return getString("linkWalletFirst", { method: method.title });
  if (unavailableReason === "belowMinimum") {
    return getString("belowMinimum", { method: method.title, minimum: formatMinimumTotal(method) });
  }
  return getString("methodNotAvailable", { method: method.title });
}

export function buildPaymentMethodNotes(method: PaymentMethod, unavailableReason?: UnavailableReason): string[] {
  const notes = isLinkableWallet(method) && method.active ? [formatWalletBalance(method)] : [];
  if (unavailableReason === "outsideCashOnDeliveryArea") notes.push(getString("outsideCod"));
  if (unavailableReason === "balanceLoading") notes.push(getString("balanceLoading"));
  if (unavailableReason === "rejected") notes.push(getString("notForThisOrder"));
  if (unavailableReason === "belowMinimum") notes.push(formatMinimumTotalNote(method));
  return notes;
}

const NOTICE_KEYS: Partial<Record<string, StringKey>> = {
  [CASH_ON_DELIVERY]: "payByCod",
  [DIRECT_DEBIT]: "directToBCA",
  [CONVENIENCE_STORE]: "banktransfer_info",
  [BANK_TRANSFER]: "banktransfer_info",
  [BANK_TRANSFER_MIDTRANS]: "banktransfer_info",
};

/** Finds the text that explains how to pay after the order is placed. */
export const findPaymentNoticeKey = ({ code }: PaymentMethod): StringKey | undefined => NOTICE_KEYS[code];
