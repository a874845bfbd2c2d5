import { CurrencyCode } from "../config/orderConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import type { CartRecord } from "../domain/cart/CartHelper";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper } from "../domain/catalog/ProductHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { socialEvents } from "../platform/socialEvents";
import type { SearchReport } from "./SearchReport";

const fb_currency = CurrencyCode.Indo;

let isEnabled: boolean | undefined;

/**
 * The back end can disable these events. The setting is only read at the first event, and then applies until the
 * application ends.
 */
function logEvent(name: string, valueToSum: number | undefined, parameters: Record<string, unknown>): void {
  isEnabled ??= MemoryGateway.get(MEMORY_GATEWAY.FACEBOOK_ENABLE)?.enable ?? true;
  if (isEnabled) socialEvents.log(`fb_mobile_${name}`, valueToSum, parameters);
}

const logProductEvent = (name: string, product: ProductRecord, fb_content_type: string) =>
  logEvent(name, getProductHelper(product).basePriceNumber, {
    fb_currency,
    fb_content_type,
    fb_content_id: product.sku,
  });

export const FacebookGateway = {
  sendAddToCartEvent: (product: ProductRecord): void => logProductEvent("add_to_cart", product, "product"),
  sendViewContentEvent: (product: ProductRecord): void => logProductEvent("content_view", product, "product_group"),

  sendInitiateCheckoutEvent: (cart: CartRecord): void =>
    logEvent("initiated_checkout", cart.base_grand_total, {
      fb_content_type: "Cart",
      fb_content_id: cart.id || 0,
      fb_num_items: cart.items_qty,
      fb_payment_info_available: 1,
      fb_currency,
    }),

  sendPurchaseEvent: (cart: CartRecord, skus: readonly string[]): void =>
    logEvent("purchase", cart.base_grand_total, {
      fb_num_items: cart.items_qty,
      fb_content_type: "product",
      fb_currency,
      fb_content_id: JSON.stringify(skus),
    }),

  sendSearchEvent: ({ keyword, isSuggestion, foundSkus }: SearchReport): void =>
    logEvent("search", undefined, {
      fb_content_type: "product_group",
      fb_search_string: keyword,
      fb_success: isSuggestion ? 1 : 0,
      fb_content_id: foundSkus ? JSON.stringify(foundSkus) : "",
    }),
};
