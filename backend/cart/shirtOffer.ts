// The offer "buy 3 T-shirts, save 15%". It needs no voucher: the cart applies it automatically.

import { shirtOfferTitle } from "../catalog/productKinds.ts";
import type { CartItem } from "../records.ts";

const requiredQuantity = 3;
const discountRate = 0.15;

const isInOffer = ({ product }: CartItem) => product.promo === shirtOfferTitle;

const getTotalQuantity = (items: CartItem[]) => items.reduce((sum, { qty }) => sum + qty, 0);

export function getShirtDiscounts(items: CartItem[]) {
  const own = items.filter(isInOffer);
  if (getTotalQuantity(own) < requiredQuantity) return [];
  const price = own.reduce((sum, { product, qty }) => sum + product.finalPrice * qty, 0);
  return [{ rule_id: 90, code: "", title: shirtOfferTitle, amount: Math.round(price * discountRate), shipping: 0 }];
}

/** The cart page shows the T-shirts in a section of their own, which says how many are missing for the discount. */
export function splitByShirtOffer(items: CartItem[]) {
  const own = items.filter(isInOffer);
  const missing = requiredQuantity - getTotalQuantity(own);
  return {
    own,
    others: items.filter((item) => !isInOffer(item)),
    complete_title: missing > 0 ? "" : `${shirtOfferTitle}: sudah dipakai`,
    suggest_title: missing > 0 ? `Tambah ${missing} kaus lagi, hemat 15%` : "",
    category_linked: own[0]?.product.subcategoryIds.at(-1) ?? 0,
  };
}
