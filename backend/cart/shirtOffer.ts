// The offer "buy 3 T-shirts, save 15%". It needs no voucher: the cart applies it automatically.

import { shirtOfferTitle } from "../catalog/productKinds.ts";
import type { CartItem } from "../records.ts";
import { getTotalQuantity } from "./carts.ts";

const requiredQuantity = 3;
const discountRate = 0.15;

export const isInShirtOffer = ({ product }: CartItem) => product.promo === shirtOfferTitle;

export function getShirtOfferDiscounts(items: CartItem[]) {
  const shirts = items.filter(isInShirtOffer);
  if (getTotalQuantity(shirts) < requiredQuantity) return [];
  const subtotal = shirts.reduce((sum, { product, qty }) => sum + product.finalPrice * qty, 0);
  const amount = Math.round(subtotal * discountRate);
  return [{ rule_id: 90, code: "", title: shirtOfferTitle, amount, shipping: 0 }];
}

/** The cart screen shows the T-shirts in a section of their own, and says how many more the discount needs. */
export function describeShirtOfferInCart(shirts: CartItem[]) {
  const missingQuantity = requiredQuantity - getTotalQuantity(shirts);
  return {
    is_bundle: true,
    complete_title: missingQuantity > 0 ? "" : `${shirtOfferTitle}: sudah dipakai`,
    suggest_title: missingQuantity > 0 ? `Tambah ${missingQuantity} kaus lagi, hemat 15%` : "",
    category_linked: shirts[0]?.product.subcategoryIds.at(-1) ?? 0,
  };
}
