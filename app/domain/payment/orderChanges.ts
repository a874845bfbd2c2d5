// Finds out whether the cart has changed since the checkout showed it.

import { getString } from "../../theme/getString";
import { CartHelper, type CartRecord } from "../cart/CartHelper";
import type { ProductRecord } from "../catalog/Product";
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

/** Names the items that the back end has too few of. */
export function getQuantityMessage({ items }: CartRecord): string {
  const itemsInStock = CartHelper.getItemsInStock(items);
  // `alert_qty` is empty or 0 if many are left. Then every item with a higher quantity than 1 can be the reason.
  const hasTooFewLeft = ({ qty = 0, alert_qty = "" }: ProductRecord) =>
    qty > (Number.parseInt(alert_qty, 10) || Number.POSITIVE_INFINITY);
  const hasSeveral = ({ qty = 0 }: ProductRecord) => qty > 1;
  const unavailableItems = [...CartHelper.getSoldOutItems(items), ...itemsInStock.filter(hasTooFewLeft)];
  const candidates = [unavailableItems, itemsInStock.filter(hasSeveral), itemsInStock];
  const affectedItems = candidates.find(({ length }) => length > 0) ?? [];
  return getString("cartQuantityNotAvailable", { names: affectedItems.map(({ name }) => name).join(", ") });
}

export const getAmountToPay = (totals?: Pick<CheckoutTotals, "grand_total" | "base_grand_total">) =>
  Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);
