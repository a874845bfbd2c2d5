import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { getPaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";

type Situation = {
  /** The group of orders that the shopper came from. */
  activeStatus?: string;
  groups?: readonly StatusGroup[];
  isSignedIn: boolean;
};

const WAITING = LABEL_ORDER.MenungguPembayaran;

/** What can be done with an order now. */
export function orderActions(order: Order, { activeStatus, groups, isSignedIn }: Situation) {
  const { order_status_label = "", can_show_create_rma } = order.extension_attributes ?? {};
  const { code, isTransferReported, isPaymentDue, paymentNumber, qrCode } = getPaymentInstructions(order);
  const isByHand = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  // The list that the shopper came from may be old: who reads how to pay a paid order pays it twice.
  const unpaid = order.status && groups?.find(({ status }) => status === WAITING)?.status_filter;
  const canPay = isPaymentDue && (!unpaid || unpaid.includes(order.status ?? ""));

  const isFromWaiting = activeStatus === WAITING;
  const isWaiting = isFromWaiting || order_status_label.toLowerCase() === WAITING.toLowerCase();
  // Also who comes by a link, or as a guest by the order's number, needs the number to pay to. That of a transfer by
  // hand stands on the page that confirms it.
  const hasGuide = canPay && (isByHand ? isFromWaiting : isWaiting && Boolean(paymentNumber || qrCode));
  const canReturn = can_show_create_rma === true;
  return {
    /** Also shows what has been confirmed, until the money is there. */
    confirmTransfer: isByHand && (isTransferReported || (canPay && isWaiting)),
    readGuide: hasGuide,
    buyAgain: isSignedIn,
    return: canReturn,
    /** The actions that stand out. */
    isGuideMain: hasGuide && Boolean(qrCode),
    isBuyAgainMain: canReturn || order.status === ORDER_STATUS.Canceled,
  };
}
