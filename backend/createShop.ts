// All data is kept in memory, so each restart begins with the data that is created here.

import { seedCart } from "./cart/carts.ts";
import { resetStock } from "./catalog/products.ts";
import { createSeedMembers, seedNotifications } from "./members/members.ts";
import { seedOrders } from "./orders/seedOrders.ts";
import type { Shop } from "./records.ts";

export function createShop(): Shop {
  resetStock();
  let lastId = 5000;
  const seedMembers = createSeedMembers();
  const shop: Shop = {
    members: Object.values(seedMembers),
    memberIdsByToken: new Map(),
    sentOtps: new Set(),
    pendingRegistrations: new Map(),
    carts: [],
    orderedCarts: [],
    orders: [],
    returnRequests: [],
    refunds: [],
    reviews: [],
    minBrandCount: 0,
    nextId: () => ++lastId,
  };
  const { budi } = seedMembers;
  seedCart(shop, budi);
  seedOrders(shop, budi);
  seedNotifications(budi, shop.orders);
  return shop;
}
