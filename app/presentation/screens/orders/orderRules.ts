import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { getPaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";

type OrderActionOptions = {
  /** The status label of the order list from which the shopper opened the order. */
  activeStatus?: string;
  groups?: readonly StatusGroup[];
  isSignedIn: boolean;
};

const UNPAID_LABEL = LABEL_ORDER.MenungguPembayaran;

export function getOrderActions(order: Order, { activeStatus, groups, isSignedIn }: OrderActionOptions) {
  const { order_status_label = "", can_show_create_rma } = order.extension_attributes ?? {};
  const { code, isTransferReported, isPaymentDue, paymentNumber, qrCode } = getPaymentInstructions(order);
  const isFromUnpaidOrders = activeStatus === UNPAID_LABEL;
  const wasUnpaid = isFromUnpaidOrders || order_status_label.toLowerCase() === UNPAID_LABEL.toLowerCase();
  // The order may have been paid since the order list was loaded. Don't let the shopper pay it again.
  const unpaidStatuses = groups?.find(({ status }) => status === UNPAID_LABEL)?.status_filter;
  const isStillUnpaid = !order.status || !unpaidStatuses || unpaidStatuses.includes(order.status);
  const canPay = isPaymentDue && wasUnpaid && isStillUnpaid;

  const isBankTransfer = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  // Bank transfers rarely need the guide, because their confirmation screen also shows the account number.
  const needsPaymentGuide = isBankTransfer ? isFromUnpaidOrders : Boolean(paymentNumber || qrCode);
  const hasPaymentGuide = canPay && needsPaymentGuide;
  const canRequestReturn = can_show_create_rma === true;
  return {
    /** Also true after the transfer was reported, because the confirmation screen then shows the report. */
    canConfirmTransfer: isBankTransfer && (canPay || isTransferReported),
    hasPaymentGuide,
    canBuyAgain: isSignedIn,
    canRequestReturn,
    isPaymentGuidePrimary: hasPaymentGuide && Boolean(qrCode),
    isBuyAgainPrimary: canRequestReturn || order.status === ORDER_STATUS.Canceled,
  };
}
