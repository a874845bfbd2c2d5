// What a shopper has seen of an order before paying it: what the back end makes of it must be the same.

import { getString } from "../../theme/getString";
import { CartHelper, type CartRecord } from "../cart/CartHelper";
import { formatRupiah } from "../formatRupiah";
import type { CheckoutTotals } from "./checkoutRecords";

/** Tells one content of a cart from another: the goods that can be ordered, and vouchers. */
export const getCartFingerprint = ({ items, coupon_applied }: CartRecord = {}) =>
  JSON.stringify([CartHelper.getItemsInStock(items).map(({ item_id, qty }) => [item_id, qty]), coupon_applied ?? []]);

/** What has become of an order since the shopper has seen it. */
export function getOrderChangeMessage({ items }: CartRecord, amount: number): string {
  const isSoldOut = CartHelper.getSoldOutItems(items).length > 0;
  if (CartHelper.getItemsInStock(items).length === 0) return getString(isSoldOut ? "allItemsSoldOut" : "cartEmptied");
  return getString(isSoldOut ? "orderItemSoldOut" : "orderTotalChanged", { amount: formatRupiah(amount) });
}

/** In whole rupiah. */
export const getAmountToPay = (totals?: Pick<CheckoutTotals, "grand_total" | "base_grand_total">) =>
  Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);
