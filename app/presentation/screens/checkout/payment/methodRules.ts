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
export const isSameMethod = (one?: PaymentMethod, other?: PaymentMethod) => keyOf(one) === keyOf(other);

export const keyOf = ({ code, additionalData }: Partial<PaymentMethod> = {}) =>
  [code, additionalData?.bank_code, additionalData?.public_hash].join(" ");

export type OrderCosts = {
  amount: number;
  delivery?: Delivery;
  /** Whether the courier takes cash at the address. */
  isCashArea: boolean;
};

/** Why a method can't pay for an order. */
export type Obstacle = "refused" | "outside" | "unlinked" | "minimum";

export function obstacleOf(method: PaymentMethod, { amount, delivery, isCashArea }: OrderCosts): Obstacle | undefined {
  const isCash = method.code === CASH_ON_DELIVERY;
  const isUnlinked = isWallet(method) && !method.active;
  const entry = delivery?.payment_methods?.find(({ code }) => code === method.code);
  if (isCash && !isCashArea) return "outside";
  // The back end may refuse it for this very reason, and it is one that the shopper can change.
  if (!isUnlinked && amount < (method.minimumValue ?? 0)) return "minimum";
  if (!(entry && (entry.status ?? isCash))) return "refused";
  return isUnlinked ? "unlinked" : undefined;
}

/** A wallet whose balance can't be read counts as empty. */
export const isBalanceTooLow = (method: PaymentMethod, amount: number) =>
  isWallet(method) && !(Number.parseFloat(String(method.balanceAmount)) >= amount);

export const lowBalanceText = ({ code }: PaymentMethod): StringKey =>
  code === OVO ? "invalidOvoPayment" : "invalidBalance";

/** What the order must cost at least. */
const minimumText = ({ minimumValue = 0 }: PaymentMethod) =>
  `${getString("minValue")} ${CurrencyHelper.formatPrice(minimumValue)}`;

/** The same in the chooser, where only wallets and cash on delivery put it so. */
const minimumNote = (method: PaymentMethod) =>
  isWallet(method) || method.code === CASH_ON_DELIVERY
    ? minimumText(method)
    : getString("minimumOf", { amount: formatRupiah(method.minimumValue) });

export const balanceText = ({ balanceAmount }: PaymentMethod) =>
  `${getString("balance")} : ${formatRupiah(balanceAmount)}`;

/** What keeps the chosen method from paying. */
export function obstacleText(method: PaymentMethod, obstacle: Obstacle): string {
  if (obstacle === "outside") return getString("errorCOD");
  if (obstacle === "unlinked") return getString("linkWalletFirst", { method: method.title });
  if (obstacle === "minimum") return getString("belowMinimum", { method: method.title, minimum: minimumText(method) });
  return getString("methodNotAvailable", { method: method.title });
}

/** What stands below a method's name in the chooser. */
export function notesOf(method: PaymentMethod, obstacle?: Obstacle): string[] {
  const notes = isWallet(method) && method.active ? [balanceText(method)] : [];
  if (obstacle === "outside") notes.push(getString("outsideCod"));
  if (obstacle === "refused") notes.push(getString("notForThisOrder"));
  if (obstacle === "minimum") notes.push(minimumNote(method));
  return notes;
}

const NOTICES: Partial<Record<string, StringKey>> = {
  [CASH_ON_DELIVERY]: "payByCod",
  [DIRECT_DEBIT]: "directToBCA",
  [CONVENIENCE_STORE]: "banktransfer_info",
  [BANK_TRANSFER]: "banktransfer_info",
  [BANK_TRANSFER_MIDTRANS]: "banktransfer_info",
};

/** What happens after the order, for methods that don't show it by themselves. */
export const noticeOf = ({ code }: PaymentMethod): StringKey | undefined => NOTICES[code];
