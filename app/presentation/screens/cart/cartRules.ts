import type { CartItem, CartSection } from "../../../domain/cart/Cart";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { formatRupiah } from "../../../domain/formatRupiah";
import { findShopSettings } from "../../../domain/store/findShopSettings";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import type { SliceState } from "../../../state/ReducerHelper";

export type CartStatus = "filled" | "empty" | "loading" | "failed";

type CartItemWithProduct = Partial<CartItem> & { product?: unknown; parent_product?: unknown };

/**
 * The totals contain either sections, which are returned unchanged, or single cart items, which get their product from
 * `cart`.
 */
export function getCartItems(totals?: CartRecord | null, cart?: CartRecord | null): CartSection[] {
  const cartItems = new Map<unknown, CartItemWithProduct>(cart?.items?.map((item) => [item.item_id, item]));
  return (totals?.items ?? []).map((entry) => {
    const cartItem = cartItems.get(entry.item_id);
    if (!cartItem) return entry;
    const extension_attributes = { ...entry.extension_attributes, ...cartItem.extension_attributes };
    return { ...entry, extension_attributes, product: cartItem.product, parent_product: cartItem.parent_product };
  });
}

/**
 * "pending": the owner of the cart isn't known yet. "incomplete": items that a member added as a guest are still
 * missing.
 */
export type CartReadiness = "ready" | "pending" | "incomplete";

export function getCartStatus(
  cart: SliceState<CartRecord>,
  totals: SliceState<CartRecord>,
  readiness: CartReadiness,
): CartStatus {
  if (readiness === "pending") return "loading";
  const status = getCartStatusFromSlices(cart, totals);
  // Don't show an incomplete cart as empty, because the missing items are still in the guest's cart.
  return status === "empty" && readiness === "incomplete" ? "failed" : status;
}

function getCartStatusFromSlices(cart: SliceState<CartRecord>, totals: SliceState<CartRecord>): CartStatus {
  // Status 404 means that there is no cart: a guest hasn't added anything yet, or the cart was ordered.
  if (totals.error?.status === 404) return "empty";
  if (totals.data?.items?.length) return "filled";
  if (totals.error) return "failed";
  if (!totals.data) return "loading";
  const hasCartItems = (cart.data?.items?.length ?? 0) > 0;
  return totals.isFetching && hasCartItems ? "loading" : "empty";
}

export type FreeShippingProgress = { isReached: boolean; message: string };

export function getFreeShippingProgress(
  configs: ShopConfig[] | null | undefined,
  total: number,
): FreeShippingProgress | undefined {
  const offer = findShopSettings(configs);
  if (!offer || Number(offer.enable_free_shipping ?? 0) === 0) return undefined;
  const missing = Number(offer.minimum_order_amount ?? 0) - total;
  if (missing <= 0) return { isReached: true, message: String(offer.free_shipping_success_message ?? "") };
  return { isReached: false, message: String(offer.free_shipping_message ?? "").replace("%1", formatRupiah(missing)) };
}

/** The content block contains only the recommendation's id, in an HTML paragraph. */
export const parseRecommendationId = (block?: PageNode): string =>
  getNestedText(block)
    .replace(/<[^>]*>/g, "")
    .trim();
