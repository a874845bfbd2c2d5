import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { dispatch } from "../../gateway/dispatch";
import { getCartTotals } from "../../state/cart";
import * as checkout from "../../state/checkout";
import { getCartSuggestionCoupons } from "../../state/coupon";
import { createEpic, createMultiStepEpic } from "../createEpic";
import { retryUntilAvailable } from "../unknownOutcome";
import { CheckoutRepository } from "./CheckoutRepository";
import { orderCartEpic } from "./orderCartEpic";
import { waitForPointsRemoval } from "./pointsRemoval";
import { prepareDeliveryEpic, saveDeliveryEpic } from "./prepareDeliveryEpic";

const repository = CheckoutRepository.create();

const cartQueue = { queue: "cart" } as const;

export const checkoutEpics = {
  getPaymentMethodsEpic: createEpic(checkout.getPaymentMethods, () => {
    // Don't wait for the wallets, because their balances can take long.
    if (CustomerHelper.isSignedIn()) dispatch(checkout.getPayAccount());
    return repository.getPaymentMethods();
  }),
  // Ignore older responses, because they can still contain a wallet that the member has unlinked since.
  getPayAccountEpic: createEpic(checkout.getPayAccount, repository.getPayAccount, { whileBusy: "replace" }),
  // Reload the totals and the vouchers, because they can depend on the payment method.
  setPaymentInformationEpic: createEpic(
    checkout.setPaymentInformation,
    (method) => repository.setPaymentInformation({ cart_id: CartHelper.cartId(), method }),
    { ...cartQueue, unknownOutcome: "retry", followUps: [getCartTotals, getCartSuggestionCoupons] },
  ),
  // In the cart's queue, this request waits until an earlier checkout has saved its payment method.
  getUserSavedPaymentMethodEpic: createEpic(
    checkout.getUserSavedPaymentMethod,
    repository.getUserSavedPaymentMethod,
    cartQueue,
  ),
  getKredivoPaymentOptionsEpic: createEpic(checkout.getKredivoPaymentOptions, repository.getKredivoPaymentOptions),
  calculateTotalsInformationEpic: createEpic(
    checkout.calculateTotalsInformation,
    repository.calculateTotalsInformation,
    cartQueue,
  ),
  estimateShippingMethodsEpic: createEpic(checkout.estimateShippingMethods, repository.estimateShippingMethods),
  updateShippingInformationEpic: createEpic(
    checkout.updateShippingInformation,
    repository.updateShippingInformation,
    cartQueue,
  ),
  prepareDeliveryEpic,
  saveDeliveryEpic,
  updateBillingAddressEpic: createEpic(checkout.updateBillingAddress, repository.updateBillingAddress, cartQueue),
  // Without the latest list, the shopper could choose a store that no longer has all products.
  getPickupStoresEpic: createEpic(checkout.getPickupStores, () => retryUntilAvailable(repository.getPickupStores)),
  updateClickConnectShippingMethodEpic: createEpic(
    checkout.updateClickConnectShippingMethod,
    repository.updateClickConnectShippingMethod,
    cartQueue,
  ),
  getCardTokenEpic: createEpic(checkout.getCardToken, (card) => repository.getCardToken(card)),
  applyLoyaltyPointEpic: createEpic(
    checkout.applyLoyaltyPoint,
    async (isUsed, { unlessCancelled }) => {
      // Otherwise, the earlier removal could also remove these points.
      if (isUsed) await unlessCancelled(waitForPointsRemoval());
      return repository.applyLoyaltyPoint(isUsed);
    },
    { ...cartQueue, unknownOutcome: "retry" },
  ),
  orderCartEpic,
  sendOvoNotificationEpic: createEpic(checkout.sendOvoNotification, repository.sendOvoNotification),
  getKredivoDetailEpic: createEpic(checkout.getKredivoDetail, repository.getKredivoDetail),
  getAtomeDetailEpic: createEpic(checkout.getAtomeDetail, (productId) =>
    repository.getAtomeDetail(productId, Number(CustomerHelper.userId())),
  ),
  placeOrderEpic: createEpic(checkout.placeOrder, repository.placeOrder),
  // `placeOrder` starts both this epic and the previous one.
  getAtomeUrlEpic: createMultiStepEpic(checkout.placeOrder, async ({ orderId = "", email }, { unlessCancelled }) => {
    const { success, failure } = checkout.getAtomeUrl;
    return [await unlessCancelled(repository.getAtomeUrl(orderId, email).then(success, failure))];
  }),
};
