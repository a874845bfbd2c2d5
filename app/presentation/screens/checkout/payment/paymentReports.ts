import { CartHelper } from "../../../../domain/cart/CartHelper";
import { PAYMENT_TYPE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { FacebookGateway } from "../../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { GTMHelper } from "../../../../integrations/GTMHelper";
import { Event } from "../../../../integrations/gtmNames";
import type { CheckoutState } from "../useCheckout";

export function reportPayButtonTap({ cart, amount, store, type }: CheckoutState, method?: PaymentMethod): void {
  const params = GTMHelper.createAddShippingInfoParams({
    cartItems: CartHelper.getProductInCartItemList(cart?.items),
    total: amount,
    storeName: store?.name,
    shippingMethod: type === PAYMENT_TYPE.HOME_DELIVERY ? "Kurir" : type,
    paymentTitle: method?.title,
  });
  GTMGateway.sendEvent(Event.ADD_SHIPPING_INFO, params);
}

/** Called before the order is sent, so failed orders are reported too. Payments with a saved card aren't reported. */
export function reportPurchaseToFacebook({ cart }: CheckoutState, method: PaymentMethod): void {
  if (!cart || method.additionalData?.savedCard) return;
  const skus = (CartHelper.cart()?.items ?? []).map(({ sku }) => sku);
  FacebookGateway.sendPurchaseEvent(cart, skus);
}
