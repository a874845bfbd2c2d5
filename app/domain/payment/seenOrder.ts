// What a shopper has seen of an order before paying it: what the back end makes of it must be the same.

import { getString } from "../../theme/getString";
import { CartHelper, type CartRecord } from "../cart/CartHelper";
import { rupiah } from "../rupiah";
import type { CheckoutTotals } from "./checkoutRecords";

/** Tells one content of a cart from another: the goods that can be ordered, and vouchers. */
export const cartMark = ({ items, coupon_applied }: CartRecord = {}) =>
  JSON.stringify([CartHelper.linesInStock(items).map(({ item_id, qty }) => [item_id, qty]), coupon_applied ?? []]);

/** What has become of an order since the shopper has seen it. */
export function newsOf({ items }: CartRecord, amount: number): string {
  const isSoldOut = CartHelper.soldOutLines(items).length > 0;
  if (CartHelper.linesInStock(items).length === 0) return getString(isSoldOut ? "allSoldOut" : "cartEmptied");
  return getString(isSoldOut ? "orderSoldOut" : "orderChanged", { amount: rupiah(amount) });
}

/** In whole rupiah. */
export const amountToPay = (totals?: Pick<CheckoutTotals, "grand_total" | "base_grand_total">) =>
  Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);
