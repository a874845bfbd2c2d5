// Finds out whether the cart has changed since the checkout showed it.

import { getString } from "../../theme/getString";
import { CartHelper, type CartRecord } from "../cart/CartHelper";
import { formatRupiah } from "../formatRupiah";
import type { CheckoutTotals } from "./checkoutRecords";

export function getCartFingerprint({ items, coupon_applied }: CartRecord = {}): string {
  const quantities = CartHelper.getItemsInStock(items).map(({ item_id, qty }) => [item_id, qty]);
  return JSON.stringify([quantities, coupon_applied ?? []]);
}

export function getOrderChangeMessage({ items }: CartRecord, amount: number): string {
  const hasSoldOutItems = CartHelper.getSoldOutItems(items).length > 0;
  const hasItemsInStock = CartHelper.getItemsInStock(items).length > 0;
  if (!hasItemsInStock) return getString(hasSoldOutItems ? "allItemsSoldOut" : "cartEmptied");
  return getString(hasSoldOutItems ? "orderItemSoldOut" : "orderTotalChanged", { amount: formatRupiah(amount) });
}

export const getAmountToPay = (totals?: Pick<CheckoutTotals, "grand_total" | "base_grand_total">) =>
  Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);
