// What the back end remembers for as long as it runs.

import { type Cart, fillCart } from "./cart/carts.ts";
import { restock } from "./catalog/products.ts";
import type { Review } from "./catalog/reviews.ts";
import { type Member, openingMembers, openingMessages } from "./members/members.ts";
import { type Order, openingOrders, type Refund, type Return } from "./orders/orders.ts";

export type Shop = {
  members: Member[];
  /** Member ids by customer token. */
  tokens: Map<string, number>;
  carts: Cart[];
  orders: Order[];
  returns: Return[];
  refunds: Refund[];
  /** Those written since the start. */
  reviews: Review[];
  /** Ids of carts, lines, orders and the like; never given twice. */
  nextId: () => number;
};

export function openShop(): Shop {
  restock();
  let lastId = 5000;
  const shop: Shop = {
    members: openingMembers(),
    tokens: new Map(),
    carts: [],
    orders: [],
    returns: [],
    refunds: [],
    reviews: [],
    nextId: () => ++lastId,
  };
  const budi = shop.members.find(({ email }) => email === "budi@contoh.id");
  if (budi) {
    fillCart(shop, budi);
    openingOrders(shop, budi);
    openingMessages(budi, shop.orders);
  }
  return shop;
}
