import { MEMORY_GATEWAY } from "../config/storageKeys";
import type { CartRecord } from "../domain/cart/CartHelper";
import type { ProductRecord } from "../domain/catalog/Product";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { socialEvents } from "../platform/socialEvents";

let isEnabled: boolean | undefined;

/**
 * The back end can disable these events. The setting is only read at the first event, and then applies until the
 * application ends.
 */
function logEvent(name: string, valueToSum: number | undefined, parameters: Record<string, unknown>): void {
  isEnabled ??= MemoryGateway.get(MEMORY_GATEWAY.FACEBOOK_ENABLE)?.enable ?? true;
  if (isEnabled) socialEvents.log(`fb_mobile_${name}`, valueToSum, parameters);
}

const createProductEventSender =
  (name: string) =>
  ({ price, sku }: ProductRecord, fb_currency: string, fb_content_type: string): void =>
    logEvent(name, price, { fb_currency, fb_content_type, fb_content_id: sku });

export const FacebookGateway = {
  sendAddToCartEvent: createProductEventSender("add_to_cart"),
  sendViewContentEvent: createProductEventSender("content_view"),

  sendInitiateCheckoutEvent: (cart: CartRecord, fb_currency: string, fb_content_type: string): void =>
    logEvent("initiated_checkout", cart.base_grand_total, {
      fb_content_type,
      fb_content_id: cart.id || 0,
      fb_num_items: cart.items_qty,
      fb_payment_info_available: 1,
      fb_currency,
    }),

  sendPurchaseEvent: (cart: CartRecord, fb_currency: string, fb_content_type: string, fb_content_id = ""): void =>
    logEvent("purchase", cart.base_grand_total, {
      fb_num_items: cart.items_qty,
      fb_content_type,
      fb_currency,
      fb_content_id,
    }),

  /** `isSuccess` means that the shopper has chosen a suggestion. */
  sendSearchEvent: (fb_content_type: string, text: string, isSuccess: boolean, fb_content_id = ""): void =>
    logEvent("search", undefined, {
      fb_content_type,
      fb_search_string: text,
      fb_success: isSuccess ? 1 : 0,
      fb_content_id,
    }),
};
