import type { GuestCartMergeStatus } from "../../../data/cart/useGuestCartMerge";
import type { Cart } from "../../../domain/cart/Cart";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { formatRupiah } from "../../../domain/formatRupiah";
import { findShopSettings } from "../../../domain/store/findShopSettings";
import type { ShopConfig } from "../../../domain/store/storeRecords";
import type { SliceState } from "../../../state/ReducerHelper";

export type CartStatus = "filled" | "empty" | "loading" | "failed";

/** The screen shows the items of `totals`. `cart` contains the same items, but may be loaded earlier. */
export function getCartStatus(
  cart: SliceState<Partial<Cart>>,
  totals: SliceState<CartRecord>,
  guestCartMerge: GuestCartMergeStatus,
): CartStatus {
  const hasItems = ({ data }: SliceState<{ items?: readonly unknown[] }>) => Boolean(data?.items?.length);
  if (guestCartMerge === "pending") return "loading";
  if (hasItems(totals)) return "filled";
  if (!totals.data && !totals.error) return "loading";
  // The response with the totals will contain these items, too.
  if (totals.isFetching && hasItems(cart)) return "loading";
  if (guestCartMerge === "failed") return "failed";
  // Status 404 means that there is no cart: a guest hasn't added anything yet, or the cart was ordered.
  return totals.error && totals.error.status !== 404 ? "failed" : "empty";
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
