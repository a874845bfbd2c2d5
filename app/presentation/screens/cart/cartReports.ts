import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event, GAAction } from "../../../integrations/gtmNames";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

const SCREEN_NAME = "Cart Screen";

const getCategoryName = (item: ProductRecord) => ProductHelper.getCategoryNameById(String(item.category_id));

const reportCartTap = (action: string, label?: string) =>
  GTMGateway.sendNonEnhanceEcommItemEvent({ category: GAEventCategory.CartPage, action, label, screen: SCREEN_NAME });

function createCouponReport(cart: CartRecord) {
  const helper = new CartHelper(cart);
  return { couponAmount: helper.getCouponAmount(), coupon: helper.appliedCouponsText };
}

function reportRemovedQuantity(item: ProductRecord, quantity: number, cart: CartRecord): void {
  GTMGateway.sendRemoveCartItemEvent(item, quantity, createCouponReport(cart));
  InsiderGateway.sendItemRemoveFromCart(item);
  AppsflyerGateway.sendRemoveFromCartEvent(item, getCategoryName(item));
}

export function reportItemRemoval(item: ProductRecord, cart: CartRecord): void {
  reportCartTap(GAEventAction.RemoveAllProduct, item.name);
  reportRemovedQuantity(item, item.qty ?? 0, cart);
  // The marketing service expects this event even if other items remain. `useCartScreen` reports those afterwards.
  InsiderGateway.sendCartClear();
}

export function reportQuantityChange(item: ProductRecord, newQuantity: number, cart: CartRecord): void {
  const removedQuantity = (item.qty ?? 0) - newQuantity;
  if (removedQuantity > 0) {
    // The name of this action is the removed quantity, such as "2".
    reportCartTap(String(removedQuantity), item.name);
    reportRemovedQuantity(item, removedQuantity, cart);
  } else {
    reportAddedItem(item, newQuantity, cart);
  }
}

/** `AppsflyerGateway` reports the item's new quantity, but `GTMGateway` always reports one added item. */
function reportAddedItem(item: ProductRecord, newQuantity: number, cart: CartRecord): void {
  const { gtmVariant: size, gtmDimension: color } = new CartItemHelper(item);
  reportCartTap(GAEventAction.AddProductToCart, item.name);
  InsiderGateway.sendAddToCartEvent(item);
  AppsflyerGateway.sendAddToCartEvent(item, "Product", newQuantity);
  const params = GTMHelper.createAddToCartParams({
    product: item,
    location: GAAction.ADD_TO_CART_ON_CART_ACTION,
    screenName: SCREEN_NAME,
    size,
    color,
    ...createCouponReport(cart),
  });
  GTMGateway.sendEvent(Event.ADD_TO_CART, params);
}

export function reportCheckoutStart(cart: CartRecord): void {
  const items = CartHelper.getProductInCartItemList(cart.items);
  const total = cart.grand_total ?? 0;
  const joinValues = (read: (item: ProductRecord) => unknown) => items.map(read).join(",");
  reportCartTap(GAEventAction.PaymentButtonClick, "Payment Button Successfully");
  GTMGateway.sendEvent(Event.BEGIN_CHECKOUT, GTMHelper.createBeginCheckoutParams(items, total));
  AppsflyerGateway.sendCheckoutInitiated({
    productIds: joinValues(({ id }) => id),
    categoryNames: joinValues(getCategoryName),
    total,
    itemCount: items.length,
  });
}
