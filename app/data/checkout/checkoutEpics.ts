import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getCartTotals } from "../../state/cart";
import * as checkout from "../../state/checkout";
import { getCartSuggestionCoupons } from "../../state/coupon";
import { flow, specialFlow } from "../flow";
import { CheckoutRepository } from "./CheckoutRepository";
import { inTurn } from "./inTurn";
import { paymentMethodsOfCart } from "./paymentMethodsOfCart";
import { prepareDeliveryEpic } from "./prepareDeliveryEpic";

const repository = CheckoutRepository.create();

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
    (choice) => inTurn(() => repository.setPaymentInformation(choice)),
    { followUps: [getCartTotals, getCartSuggestionCoupons] },
  ),
  // A checkout that was left can still be saving its choice.
  getUserSavedPaymentMethodEpic: flow(checkout.getUserSavedPaymentMethod, (cartId) =>
    inTurn(() => repository.getUserSavedPaymentMethod(cartId)),
  ),
  getKredivoPaymentOptionsEpic: flow(checkout.getKredivoPaymentOptions, () => repository.getKredivoPaymentOptions()),
  // An older sum under a newer address would be wrong.
  calculateTotalsInformationEpic: flow(checkout.calculateTotalsInformation, repository.calculateTotalsInformation, {
    policy: "latest-wins",
  }),
  estimateShippingMethodsEpic: flow(checkout.estimateShippingMethods, repository.estimateShippingMethods),
  updateShippingInformationEpic: flow(checkout.updateShippingInformation, repository.updateShippingInformation, {
    policy: "queued",
  }),
  prepareDeliveryEpic,
  updateBillingAddressEpic: flow(checkout.updateBillingAddress, repository.updateBillingAddress),
  getPickupStoresEpic: flow(checkout.getPickupStores, repository.getPickupStores),
  updateClickConnectShippingMethodEpic: flow(
    checkout.updateClickConnectShippingMethod,
    repository.updateClickConnectShippingMethod,
  ),
  getCardTokenEpic: flow(checkout.getCardToken, (card) => repository.getCardToken(card)),
  applyLoyaltyPointEpic: flow(checkout.applyLoyaltyPoint, (isUsed) =>
    inTurn(() => repository.applyLoyaltyPoint(isUsed)),
  ),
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
