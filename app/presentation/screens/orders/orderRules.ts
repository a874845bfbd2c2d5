import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { getPaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";

type OrderActionOptions = {
  /** The group of orders that the shopper came from. */
  activeStatus?: string;
  groups?: readonly StatusGroup[];
  isSignedIn: boolean;
};

const AWAITING_PAYMENT_LABEL = LABEL_ORDER.MenungguPembayaran;

/** What can be done with an order now. */
export function getOrderActions(order: Order, { activeStatus, groups, isSignedIn }: OrderActionOptions) {
  const { order_status_label = "", can_show_create_rma } = order.extension_attributes ?? {};
  const { code, isTransferReported, isPaymentDue, paymentNumber, qrCode } = getPaymentInstructions(order);
  const isBankTransfer = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  // The list that the shopper came from may be old: who reads how to pay a paid order pays it twice.
  const unpaidStatuses = order.status && groups?.find(({ status }) => status === AWAITING_PAYMENT_LABEL)?.status_filter;
  const canPay = isPaymentDue && (!unpaidStatuses || unpaidStatuses.includes(order.status ?? ""));

  const isFromUnpaidOrders = activeStatus === AWAITING_PAYMENT_LABEL;
  const isAwaitingPayment =
    isFromUnpaidOrders || order_status_label.toLowerCase() === AWAITING_PAYMENT_LABEL.toLowerCase();
  // Also who comes by a link, or as a guest by the order's number, needs the number to pay to. That of a transfer by
  // hand stands on the page that confirms it.
  const hasPaymentGuide =
    canPay && (isBankTransfer ? isFromUnpaidOrders : isAwaitingPayment && Boolean(paymentNumber || qrCode));
  const canRequestReturn = can_show_create_rma === true;
  return {
    /** Also shows what has been confirmed, until the money is there. */
    canConfirmTransfer: isBankTransfer && (isTransferReported || (canPay && isAwaitingPayment)),
    hasPaymentGuide,
    canBuyAgain: isSignedIn,
    canRequestReturn,
    /** The actions that stand out. */
    isPaymentGuidePrimary: hasPaymentGuide && Boolean(qrCode),
    isBuyAgainPrimary: canRequestReturn || order.status === ORDER_STATUS.Canceled,
  };
}
