// Detects whether the cart has changed since the shopper saw it in the checkout.

import { getString } from "../../theme/getString";
import { CartHelper, type CartRecord } from "../cart/CartHelper";
import { formatRupiah } from "../formatRupiah";
import type { CheckoutTotals } from "./checkoutRecords";

/** Carts with the same products in stock and the same vouchers have the same fingerprint. */
export const getCartFingerprint = ({ items, coupon_applied }: CartRecord = {}) =>
  JSON.stringify([CartHelper.getItemsInStock(items).map(({ item_id, qty }) => [item_id, qty]), coupon_applied ?? []]);

export function getOrderChangeMessage({ items }: CartRecord, amount: number): string {
  const isSoldOut = CartHelper.getSoldOutItems(items).length > 0;
  if (CartHelper.getItemsInStock(items).length === 0) return getString(isSoldOut ? "allItemsSoldOut" : "cartEmptied");
  return getString(isSoldOut ? "orderItemSoldOut" : "orderTotalChanged", { amount: formatRupiah(amount) });
}

/** Returns whole rupiah. */
export const getAmountToPay = (totals?: Pick<CheckoutTotals, "grand_total" | "base_grand_total">) =>
  Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);
