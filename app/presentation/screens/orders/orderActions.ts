import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import { METHOD_PAYMENT } from "../../../config/paymentConstants";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { paymentGuideOf } from "../../../domain/payment/paymentGuide";
import { paymentStateOf } from "../../../domain/payment/paymentState";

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
  const isAwaited = paymentStateOf(order.status) === "waiting";
  // The list that the shopper came from may be old: who reads how to pay a paid order pays it twice.
  const unpaid = order.status && groups?.find(({ status }) => status === WAITING)?.status_filter;
  const canPay = isAwaited && (!unpaid || unpaid.includes(order.status ?? ""));

  const isFromWaiting = activeStatus === WAITING;
  const isWaiting = isFromWaiting || order_status_label.toLowerCase() === WAITING.toLowerCase();
  const helper = new OrderHelper(order);
  const canConfirm = (canPay && isWaiting) || (isAwaited && helper.isPaymentConfirmation() !== undefined);
  // Also who comes by a link, or as a guest by the order's number, needs the number to pay to. That of a transfer by
  // hand stands on the page that confirms it.
  const way = paymentGuideOf(order);
  const guide = canPay && (isFromWaiting || (isWaiting && way !== METHOD_PAYMENT.BankTransfer)) ? way : undefined;
  const canReturn = can_show_create_rma === true;
  return {
    /** Also shows what has been confirmed, until the money is there. */
    confirmTransfer: order.payment?.method === METHOD_PAYMENT.BankTransfer && canConfirm,
    guide,
    buyAgain: isSignedIn,
    return: canReturn,
    /** The actions that stand out. */
    isGuideMain: guide !== undefined && Boolean(helper.getNobuQRCode()),
    isBuyAgainMain: canReturn || order.status === ORDER_STATUS.Canceled,
  };
}
