// What the cart tells outside services about the shopper's changes. Each is reported before the back end is asked.

import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { CurrencyCode } from "../../../config/orderConstants";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event, GAAction } from "../../../integrations/gtmNames";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

const SCREEN = "Cart Screen";

const categoryName = (line: ProductRecord) => ProductHelper.getCategoryNameById(String(line.category_id));

const reportPress = (action: string, label?: string) =>
  GTMGateway.sendNonEnhanceEcommItemEvent(GAEventCategory.CartPage, action, label, SCREEN);

function couponOf(cart: CartRecord) {
  const helper = new CartHelper(cart);
  return [helper.getCouponAmount(), helper.appliedCouponsText] as const;
}

function reportRemoved(line: ProductRecord, quantity: number, cart: CartRecord): void {
  const { gtmVariant, gtmDimension } = new CartItemHelper(line);
  GTMGateway.sendRemoveCartItemEvent(line, gtmVariant, gtmDimension, quantity, ...couponOf(cart));
  InsiderGateway.sendItemRemoveFromCart(line);
  AppsflyerGateway.sendRemoveFromCartEvent(line, categoryName(line));
}

export function reportRemoval(line: ProductRecord, cart: CartRecord): void {
  reportPress(GAEventAction.RemoveAllProduct, line.name);
  reportRemoved(line, line.qty ?? 0, cart);
}

/** One piece less counts as removed, any other change as added. */
export function reportQuantity(line: ProductRecord, quantity: number, cart: CartRecord): void {
  if (line.qty === quantity + 1) {
    reportPress("1", line.name);
    reportRemoved(line, 1, cart);
    return;
  }
  const { gtmVariant, gtmDimension } = new CartItemHelper(line);
  reportPress(GAEventAction.AddProductToCart, line.name);
  InsiderGateway.sendAddToCartEvent(line);
  AppsflyerGateway.sendAddToCartEvent(line, CurrencyCode.Indo, "Product", quantity);
  GTMGateway.sendEvent(
    Event.ADD_TO_CART,
    GTMHelper.createAddToCartParams(
      line,
      GAAction.ADD_TO_CART_ON_CART_ACTION,
      SCREEN,
      gtmVariant,
      gtmDimension,
      "1",
      ...couponOf(cart),
    ),
  );
}

export function reportCheckout(cart: CartRecord): void {
  const lines = CartHelper.getProductInCartItemList(cart.items);
  const total = cart.grand_total ?? 0;
  const joined = (read: (line: ProductRecord) => unknown) => lines.map(read).join(",");
  reportPress(GAEventAction.PaymentButtonClick, "Payment Button Successfully");
  GTMGateway.sendEvent(Event.BEGIN_CHECKOUT, GTMHelper.createBeginCheckoutParams(lines, total));
  AppsflyerGateway.sendCheckoutInitiated(
    joined(({ id }) => id),
    joined(categoryName),
    CurrencyCode.Indo,
    total,
    lines.length,
  );
}
