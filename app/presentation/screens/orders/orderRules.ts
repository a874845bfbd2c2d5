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

const AWAITING_PAYMENT_LABEL = LABEL_ORDER.MenungguPembayaran;

export function getOrderActions(order: Order, { activeStatus, groups, isSignedIn }: OrderActionOptions) {
  const { order_status_label = "", can_show_create_rma } = order.extension_attributes ?? {};
  const { code, isTransferReported, isPaymentDue, paymentNumber, qrCode } = getPaymentInstructions(order);
  const isBankTransfer = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  // The order may have been paid since the order list was loaded. Don't let the shopper pay it again.
  const unpaidStatuses = groups?.find(({ status }) => status === AWAITING_PAYMENT_LABEL)?.status_filter;
  const hasStatusChanged = order.status && unpaidStatuses && !unpaidStatuses.includes(order.status);
  const canPay = isPaymentDue && !hasStatusChanged;

  const isFromUnpaidOrders = activeStatus === AWAITING_PAYMENT_LABEL;
  const isAwaitingPayment =
    isFromUnpaidOrders || order_status_label.toLowerCase() === AWAITING_PAYMENT_LABEL.toLowerCase();
  const hasPaymentNumber = Boolean(paymentNumber || qrCode);
  // Bank transfers rarely need the guide, because their confirmation screen also shows the account number.
  const needsPaymentGuide = isBankTransfer ? isFromUnpaidOrders : isAwaitingPayment && hasPaymentNumber;
  const hasPaymentGuide = canPay && needsPaymentGuide;
  const canRequestReturn = can_show_create_rma === true;
  return {
    /** Also true after the transfer was reported, because the confirmation screen then shows the report. */
    canConfirmTransfer: isBankTransfer && (isTransferReported || (canPay && isAwaitingPayment)),
    hasPaymentGuide,
    canBuyAgain: isSignedIn,
    canRequestReturn,
    isPaymentGuidePrimary: hasPaymentGuide && Boolean(qrCode),
    isBuyAgainPrimary: canRequestReturn || order.status === ORDER_STATUS.Canceled,
  };
}
