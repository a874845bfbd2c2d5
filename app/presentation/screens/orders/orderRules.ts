import { LABEL_ORDER, ORDER_STATUS } from "../../../config/orderConstants";
import { getProductPageId, isFreeItem } from "../../../domain/order/orderItems";
import type { Order, OrderItem, StatusGroup } from "../../../domain/order/orderRecords";
import { getPaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";

type OrderActionOptions = {
  /**
   * The label of a tab of the order list: the tab from which the shopper opened the order or, after a payment, the tab
   * that fits its result. Links pass a status code instead, such as "pending", which never equals a label.
   */
  activeStatus?: string;
  groups?: readonly StatusGroup[];
  isSignedIn: boolean;
};

/** The order list's name for the group of unpaid orders. Each of these orders has the same text as its label. */
const UNPAID_LABEL = LABEL_ORDER.MenungguPembayaran;

export function getOrderActions(order: Order, options: OrderActionOptions) {
  const { code, isTransferReported, isPaymentDue, canPayOnline, paymentNumber, qrCode } = getPaymentInstructions(order);
  // `isPaymentDue` is also true for orders under review and without a status. Only unpaid orders can be paid.
  const canPay = isPaymentDue && isListedAsUnpaid(order, options);
  const isBankTransfer = code === PAYMENT_METHOD_CODE.BANK_TRANSFER;
  const isOpenedFromUnpaidOrders = options.activeStatus === UNPAID_LABEL;
  // For a bank transfer, only shoppers who come from the unpaid orders get the guide. All others find the account number
  // on the screen where they confirm the transfer.
  const hasGuide = isBankTransfer ? isOpenedFromUnpaidOrders : Boolean(paymentNumber || qrCode);
  const hasPaymentGuide = canPay && hasGuide;
  const canRequestReturn = order.extension_attributes?.can_show_create_rma === true;
  return {
    canPayOnline,
    /** Also true after the transfer was reported, because the confirmation screen then shows the report. */
    canConfirmTransfer: isBankTransfer && (canPay || isTransferReported),
    hasPaymentGuide,
    canBuyAgain: options.isSignedIn,
    canRequestReturn,
    isPaymentGuidePrimary: hasPaymentGuide && Boolean(qrCode),
    isBuyAgainPrimary: canRequestReturn || order.status === ORDER_STATUS.Canceled,
  };
}

/** Whether the order list shows the order among the unpaid ones. */
function isListedAsUnpaid({ status, extension_attributes }: Order, { activeStatus, groups }: OrderActionOptions) {
  // The order may have been paid since the order list was loaded. Don't let the shopper pay it again.
  const unpaidStatuses = groups?.find((group) => group.status === UNPAID_LABEL)?.status_filter;
  if (status && unpaidStatuses && !unpaidStatuses.includes(status)) return false;
  const label = extension_attributes?.order_status_label ?? "";
  return activeStatus === UNPAID_LABEL || label.toLowerCase() === UNPAID_LABEL.toLowerCase();
}

const ARRIVED_STATUSES: (string | undefined)[] = [ORDER_STATUS.Complete, ORDER_STATUS.Delivered];

/** Only products that have arrived can be reviewed, and gifts can't. */
export const canReviewProduct = ({ status }: Order, item: OrderItem): boolean =>
  ARRIVED_STATUSES.includes(status) && !isFreeItem(item) && getProductPageId(item) !== undefined;
