// T-shirts are cheaper by the set: the one offer that the cart works out by itself.

import { shirtOffer } from "../catalog/goods.ts";
import type { Line } from "../records.ts";

const wanted = 3;
const share = 0.15;

const takesPart = ({ product }: Line) => product.promo === shirtOffer;

const count = (lines: Line[]) => lines.reduce((sum, { qty }) => sum + qty, 0);

export function setDiscount(lines: Line[]) {
  const own = lines.filter(takesPart);
  if (count(own) < wanted) return [];
  const price = own.reduce((sum, { product, qty }) => sum + product.finalPrice * qty, 0);
  return [{ rule_id: 90, code: "", title: shirtOffer, amount: Math.round(price * share), shipping: 0 }];
}

/** The cart page shows the set apart, with what is still missing and where to find it. */
export function setsOf(lines: Line[]) {
  const own = lines.filter(takesPart);
  const missing = wanted - count(own);
  return {
    own,
    others: lines.filter((line) => !takesPart(line)),
    complete_title: missing > 0 ? "" : `${shirtOffer}: sudah dipakai`,
    suggest_title: missing > 0 ? `Tambah ${missing} kaus lagi, hemat 15%` : "",
    category_linked: own[0]?.product.shelves.at(-1) ?? 0,
  };
}
