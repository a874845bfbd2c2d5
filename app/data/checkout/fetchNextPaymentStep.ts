import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { getPaymentInstructions } from "../../domain/payment/paymentInstructions";
import {
  getPaymentMethodDetails,
  isCardMethod,
  type ProviderMethodCode,
} from "../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE } from "../../domain/payment/paymentMethods";
import { isAllowedExternalUrl } from "../../platform/isAllowedExternalUrl";
import type { PayableOrder } from "../../routing/routeParams";
import { getOrderById } from "../../state/customer";
import { sendReadOnlyRequest } from "../sendRequest";
import { retryUntilAvailable } from "../unknownOutcome";
import { CheckoutRepository } from "./CheckoutRepository";

/**
 * `url` is the payment provider's page. `isFinished` means that the shopper has nothing left to do, but not that the
 * order is paid.
 */
export type PaymentStep = { url?: string; isFinished?: boolean };

type FetchPaymentStep = (orderId: OrderId, email?: string) => Promise<PaymentStep>;

const repository = CheckoutRepository.create();
const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;

const paymentStepFetchers: Record<ProviderMethodCode, FetchPaymentStep> = {
  async [CREDIT_CARD](orderId) {
    const { is_show3ds, redirect_url } = await repository.getPaymentInfo(orderId);
    if (is_show3ds) return { url: redirect_url };
    // If the bank needs no confirmation, the payment is finished. An empty response, however, says nothing about the
    // payment.
    const isResponseEmpty = is_show3ds === undefined && redirect_url === undefined;
    return { isFinished: !isResponseEmpty };
  },
  [DIRECT_DEBIT]: async (orderId) => ({ url: (await repository.getPaymentInfo(orderId)).redirect_url }),
  [KREDIVO]: async (orderId) => ({ url: await repository.getKredivoInfo(orderId) }),
  [ATOME]: async (orderId, email) => ({ url: await repository.getAtomeUrl(orderId, email) }),
  [SHOPEEPAY]: async (orderId, email) => ({ url: await repository.getShopeePayUrl(orderId, email) }),
  async [GO_PAY](orderId) {
    const { status, response, message } = await repository.getGoPayUrl(orderId);
    return status && response ? { url: response } : { isFinished: message === "settlement" };
  },
  async [OVO](orderId) {
    const { status, web_view_url } = await repository.checkOvoOrderStatus(orderId, OVO_SECURE_CALLBACK);
    // If `status` is false or missing, the member needn't enter a PIN, so the payment is finished.
    return status ? { url: web_view_url } : { isFinished: true };
  },
};

/**
 * The order already exists and must be paid, so this function repeats the request while the back end is unavailable.
 */
export async function fetchNextPaymentStep(order: PayableOrder): Promise<PaymentStep> {
  const { orderId, guestEmail } = order;
  const { code } = order.paymentMethod;
  const methodCode = isCardMethod({ code }) ? CREDIT_CARD : (code as ProviderMethodCode);
  const { url, isFinished } = await retryUntilAvailable(() => paymentStepFetchers[methodCode](orderId, guestEmail));
  const isValidUrl = typeof url === "string" && isAllowedExternalUrl(url, getPaymentMethodDetails(code).walletSchemes);
  return { url: isValidUrl ? url : undefined, isFinished };
}

/** Returns `false` if the order has been paid or cancelled meanwhile. */
export async function canStillPayOnline({ orderId, guestEmail }: PayableOrder): Promise<boolean> {
  const order = await retryUntilAvailable(() => sendReadOnlyRequest(getOrderById, orderId, guestEmail));
  return getPaymentInstructions(order).canPayOnline;
}
