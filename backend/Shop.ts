// What the back end remembers for as long as it runs.

import { fillCart } from "./cart/carts.ts";
import { restock } from "./catalog/products.ts";
import { openingMembers, openingMessages } from "./members/members.ts";
import { openingOrders } from "./orders/openingOrders.ts";
import type { Shop } from "./records.ts";

export function openShop(): Shop {
  restock();
  let lastId = 5000;
  const shop: Shop = {
    members: openingMembers(),
    tokens: new Map(),
    codes: new Set(),
    registrations: new Map(),
    carts: [],
    orders: [],
    returns: [],
    refunds: [],
    reviews: [],
    brandCount: 0,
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
