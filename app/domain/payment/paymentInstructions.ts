import { ORDER_STATUS } from "../../config/orderConstants";
import { formatUtcInJakartaTime } from "../jakartaTime";
import { OrderHelper } from "../order/OrderHelper";
import type { Order } from "../order/orderRecords";
import { getPaymentMethodDetails } from "./paymentMethodDetails";
import { PAYMENT_METHOD_CODE } from "./paymentMethods";
import { getPaymentState } from "./paymentState";

const { CASH_ON_DELIVERY, NOBU, CONVENIENCE_STORE, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

const UNPAID_STATUSES: (string | undefined)[] = [ORDER_STATUS.Pending, ORDER_STATUS.PendingPayment];

const DEADLINE_FORMAT = "dddd, DD MMM YYYY, HH:mm [WIB]";

/** Describes how the shopper can pay the order, and whether the payment is still due. */
export function getPaymentInstructions(order: Order) {
  const helper = new OrderHelper(order);
  const code = order.payment?.method || inferPaymentMethod(helper);
  const methodDetails = getPaymentMethodDetails(code, helper.getBankCode());
  const state = getShownPaymentState(order, code);
  const isWaiting = state === "waiting";
  const hasTransferReport = helper.isPaymentConfirmation() !== undefined;
  return {
    // The texts, the logo and the payment guide of the method.
    ...methodDetails,
    code,
    state,
    isTransferReported: isWaiting && hasTransferReport,
    isPaymentDue: isWaiting && !hasTransferReport,
    /**
     * Don't use `isPaymentDue` here: it is also true while a payment is under review, and the shopper must not pay
     * again then.
     */
    canPayOnline: methodDetails.paidVia !== undefined && UNPAID_STATUSES.includes(order.status),
    paymentNumber: methodDetails.getPaymentNumber?.(helper),
    billerCode: helper.billerCode,
    qrCode: helper.getNobuQRCode(),
    deadline: methodDetails.deadline && formatPaymentDeadline(methodDetails.deadline, order, helper),
  } as const;
}

/** Orders with cash on delivery are sent at once, so they are shown like paid orders. */
function getShownPaymentState({ status }: Order, paymentMethod: string) {
  const state = getPaymentState(status);
  return state === "waiting" && paymentMethod === CASH_ON_DELIVERY ? "paid" : state;
}

function formatPaymentDeadline(deadline: "payTime" | "oneDay", { created_at }: Order, helper: OrderHelper): string {
  if (deadline === "oneDay") return formatUtcInJakartaTime(created_at, DEADLINE_FORMAT, { daysLater: 1 });
  return formatUtcInJakartaTime(helper.getPaymentCode("pay_time"), DEADLINE_FORMAT);
}

function inferPaymentMethod(helper: OrderHelper): string {
  if (helper.getNobuQRCode()) return NOBU;
  if (helper.billNumber) return CONVENIENCE_STORE;
  return helper.getBankCode() ? BANK_TRANSFER_MIDTRANS : "";
}

export type PaymentInstructions = ReturnType<typeof getPaymentInstructions>;
