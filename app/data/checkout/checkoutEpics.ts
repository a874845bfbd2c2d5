import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getCartTotals } from "../../state/cart";
import * as checkout from "../../state/checkout";
import { getCartSuggestionCoupons } from "../../state/coupon";
import { flow, specialFlow } from "../flow";
import { CheckoutRepository } from "./CheckoutRepository";
import { orderCartEpic } from "./orderCartEpic";
import { paymentMethodsOfCart } from "./paymentMethodsOfCart";
import { prepareDeliveryEpic, saveDeliveryEpic } from "./prepareDeliveryEpic";

const repository = CheckoutRepository.create();

/** Address, store, points and the way to pay change the same sum as the goods. */
const ofCart = { queue: "cart" } as const;

export const checkoutEpics = {
  getPaymentMethodsEpic: specialFlow(checkout.getPaymentMethods, async (_nothing, { wait }) => {
    const { methods, account } = await wait(paymentMethodsOfCart());
    return [checkout.getPaymentMethods.success(methods), ...(account ? [checkout.getPayAccount.success(account)] : [])];
  }),
  // An older answer can still name a wallet that has been taken off since.
  getPayAccountEpic: flow(checkout.getPayAccount, repository.getPayAccount, { policy: "latest-wins" }),
  // Prices and vouchers can depend on the way to pay.
  setPaymentInformationEpic: flow(
    checkout.setPaymentInformation,
    (method) => repository.setPaymentInformation({ cart_id: CartHelper.cartId(), method }),
    { ...ofCart, change: "again", followUps: [getCartTotals, getCartSuggestionCoupons] },
  ),
  // A checkout that was left can still be saving its choice.
  getUserSavedPaymentMethodEpic: flow(checkout.getUserSavedPaymentMethod, repository.getUserSavedPaymentMethod, ofCart),
  getKredivoPaymentOptionsEpic: flow(checkout.getKredivoPaymentOptions, () => repository.getKredivoPaymentOptions()),
  calculateTotalsInformationEpic: flow(
    checkout.calculateTotalsInformation,
    repository.calculateTotalsInformation,
    ofCart,
  ),
  estimateShippingMethodsEpic: flow(checkout.estimateShippingMethods, repository.estimateShippingMethods),
  updateShippingInformationEpic: flow(checkout.updateShippingInformation, repository.updateShippingInformation, ofCart),
  prepareDeliveryEpic,
  saveDeliveryEpic,
  updateBillingAddressEpic: flow(checkout.updateBillingAddress, repository.updateBillingAddress, ofCart),
  getPickupStoresEpic: flow(checkout.getPickupStores, repository.getPickupStores),
  updateClickConnectShippingMethodEpic: flow(
    checkout.updateClickConnectShippingMethod,
    repository.updateClickConnectShippingMethod,
    ofCart,
  ),
  getCardTokenEpic: flow(checkout.getCardToken, (card) => repository.getCardToken(card)),
  applyLoyaltyPointEpic: flow(checkout.applyLoyaltyPoint, (isUsed) => repository.applyLoyaltyPoint(isUsed), {
    ...ofCart,
    change: "again",
  }),
  orderCartEpic,
  sendOvoNotificationEpic: flow(checkout.sendOvoNotification, repository.sendOvoNotification),
  getKredivoDetailEpic: flow(checkout.getKredivoDetail, repository.getKredivoDetail),
  getAtomeDetailEpic: flow(checkout.getAtomeDetail, (productId) =>
    repository.getAtomeDetail(productId, Number(CustomerHelper.userId())),
  ),
  placeOrderEpic: flow(checkout.placeOrder, repository.placeOrder),
  getAtomeUrlEpic: specialFlow(checkout.placeOrder, async ({ orderId = "", email }, { wait }) => {
    const { success, failure } = checkout.getAtomeUrl;
    return [await wait(repository.getAtomeUrl(orderId, email).then(success, failure))];
  }),
};
