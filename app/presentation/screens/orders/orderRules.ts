import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { getPaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";

type OrderActionOptions = {
  /** The status label of the list that the shopper came from. */
  activeStatus?: string;
  groups?: readonly StatusGroup[];
  isSignedIn: boolean;
};

const AWAITING_PAYMENT_LABEL = LABEL_ORDER.MenungguPembayaran;

export function getOrderActions(order: Order, { activeStatus, groups, isSignedIn }: OrderActionOptions) {
  const { order_status_label = "", can_show_create_rma } = order.extension_attributes ?? {};
  const { code, isTransferReported, isPaymentDue, paymentNumber, qrCode } = getPaymentInstructions(order);
  const isBankTransfer = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  // The shopper may come from an outdated list, so check the status. Otherwise a paid order could be paid twice.
  const unpaidStatuses = groups?.find(({ status }) => status === AWAITING_PAYMENT_LABEL)?.status_filter;
  const hasOtherStatus = order.status && unpaidStatuses && !unpaidStatuses.includes(order.status);
  const canPay = isPaymentDue && !hasOtherStatus;

  const isFromUnpaidOrders = activeStatus === AWAITING_PAYMENT_LABEL;
  const isAwaitingPayment =
    isFromUnpaidOrders || order_status_label.toLowerCase() === AWAITING_PAYMENT_LABEL.toLowerCase();
  // Shoppers who open the order by a link or as a guest need the guide to see the payment number. For bank transfers,
  // the confirmation screen shows the account number.
  const hasPaymentNumber = Boolean(paymentNumber || qrCode);
  const needsPaymentGuide = isBankTransfer ? isFromUnpaidOrders : isAwaitingPayment && hasPaymentNumber;
  const hasPaymentGuide = canPay && needsPaymentGuide;
  const canRequestReturn = can_show_create_rma === true;
  return {
    /** The confirmation screen also shows a reported transfer until the back end has confirmed the payment. */
    canConfirmTransfer: isBankTransfer && (isTransferReported || (canPay && isAwaitingPayment)),
    hasPaymentGuide,
    canBuyAgain: isSignedIn,
    canRequestReturn,
    isPaymentGuidePrimary: hasPaymentGuide && Boolean(qrCode),
    isBuyAgainPrimary: canRequestReturn || order.status === ORDER_STATUS.Canceled,
  };
}
