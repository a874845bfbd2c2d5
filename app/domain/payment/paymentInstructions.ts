import { formatUtcInJakartaTime } from "../jakartaTime";
import { OrderHelper } from "../order/OrderHelper";
import type { Order } from "../order/orderRecords";
import { getPaymentMethodDetails } from "./paymentMethodDetails";
import { PAYMENT_METHOD_CODE } from "./paymentMethods";
import { getPaymentState } from "./paymentState";

const { CASH_ON_DELIVERY, NOBU, CONVENIENCE_STORE, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

const DEADLINE_FORMAT = "dddd, DD MMM YYYY, HH:mm [WIB]";

export function getPaymentInstructions(order: Order) {
  const helper = new OrderHelper(order);
  const code = order.payment?.method || inferPaymentMethod(helper);
  const row = getPaymentMethodDetails(code, helper.getBankCode());
  const status = getPaymentState(order.status);
  const isPaidAtDoor = code === CASH_ON_DELIVERY;
  /** An order that is paid on delivery doesn't wait for a payment. */
  const state = status === "waiting" && isPaidAtDoor ? "paid" : status;
  const isTransferReported = state === "waiting" && helper.isPaymentConfirmation() !== undefined;
  return {
    ...row,
    code,
    state,
    /**
     * The shopper has reported a bank transfer. If the screen still asked for the payment, some shoppers would pay
     * twice.
     */
    isTransferReported: isTransferReported,
    isPaymentDue: state === "waiting" && !isTransferReported,
    paymentNumber: row.getPaymentNumber?.(helper),
    billerCode: helper.billerCode,
    qrCode: helper.getNobuQRCode(),
    deadline:
      row.deadline === "oneDay"
        ? formatUtcInJakartaTime(order.created_at, DEADLINE_FORMAT, 1)
        : row.deadline && formatUtcInJakartaTime(helper.getPaymentCode("pay_time"), DEADLINE_FORMAT),
  } as const;
}

/** If an order doesn't contain its payment method, its payment numbers show which one it is. */
function inferPaymentMethod(helper: OrderHelper): string {
  if (helper.getNobuQRCode()) return NOBU;
  if (helper.billNumber) return CONVENIENCE_STORE;
  return helper.getBankCode() ? BANK_TRANSFER_MIDTRANS : "";
}

export type PaymentInstructions = ReturnType<typeof getPaymentInstructions>;
