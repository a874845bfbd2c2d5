import { OrderHelper } from "../order/OrderHelper";
import type { Order } from "../order/orderRecords";
import { wib } from "../wib";
import { methodRow } from "./methodTable";
import { PAYMENT_METHOD_CODE } from "./paymentMethods";
import { paymentStateOf } from "./paymentState";

const { CASH_ON_DELIVERY, NOBU, CONVENIENCE_STORE, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

const DEADLINE = "dddd, DD MMM YYYY, HH:mm [WIB]";

/** How an order's payment stands, and what is left to do for it. */
export function instructionsOf(order: Order) {
  const helper = new OrderHelper(order);
  const code = order.payment?.method || methodByInfo(helper);
  const row = methodRow(code, helper.getBankCode());
  const status = paymentStateOf(order.status);
  const isPaidAtDoor = code === CASH_ON_DELIVERY;
  /** Money at the door is nothing to wait for. */
  const state = status === "waiting" && isPaidAtDoor ? "paid" : status;
  const isReported = state === "waiting" && helper.isPaymentConfirmation() !== undefined;
  return {
    ...row,
    code,
    state,
    /** The shopper has told of a transfer: who is asked to pay now pays twice. */
    isReported,
    isToPay: state === "waiting" && !isReported,
    number: row.numberOf?.(helper),
    billerCode: helper.billerCode,
    qrCode: helper.getNobuQRCode(),
    deadline:
      row.deadline === "oneDay"
        ? wib(order.created_at, DEADLINE, 1)
        : row.deadline && wib(helper.getPaymentCode("pay_time"), DEADLINE),
  } as const;
}

/** A record without its method tells by its numbers. */
function methodByInfo(helper: OrderHelper): string {
  if (helper.getNobuQRCode()) return NOBU;
  if (helper.billNumber) return CONVENIENCE_STORE;
  return helper.getBankCode() ? BANK_TRANSFER_MIDTRANS : "";
}

export type Instructions = ReturnType<typeof instructionsOf>;
