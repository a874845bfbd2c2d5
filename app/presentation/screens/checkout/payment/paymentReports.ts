import { CurrencyCode } from "../../../../config/orderConstants";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { PAYMENT_TYPE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { FacebookGateway } from "../../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { GTMHelper } from "../../../../integrations/GTMHelper";
import { Event } from "../../../../integrations/gtmNames";
import type { CheckoutState } from "../useCheckout";

export function reportPayButtonTap({ cartTotals, amount, store, type }: CheckoutState, method?: PaymentMethod): void {
  const deliveryType = type === PAYMENT_TYPE.HOME_DELIVERY ? "Kurir" : type;
  const params = GTMHelper.createAddShippingInfoParams(
    CartHelper.getProductInCartItemList(cartTotals?.items),
    amount,
    CustomerHelper.isSignedIn(),
    store?.name,
    deliveryType,
    method?.title,
  );
  GTMGateway.sendEvent(Event.ADD_SHIPPING_INFO, params);
}

/** Called before the order is sent, so failed orders are reported too. Payments with a saved card aren't reported. */
export function reportPurchaseToFacebook({ cartTotals }: CheckoutState, method: PaymentMethod): void {
  if (!cartTotals || method.additionalData?.savedCard) return;
  const skus = (CartHelper.cart()?.items ?? []).map(({ sku }) => sku);
  FacebookGateway.sendPurchaseEvent(cartTotals, CurrencyCode.Indo, "product", JSON.stringify(skus));
}
