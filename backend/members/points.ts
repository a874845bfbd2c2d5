// The loyalty programme's account of each member: what came and went, and what it is worth.

import type { Member, Order, Shop } from "../records.ts";

const day = 86_400_000;
const rupiahOfAPoint = 100;

export const worthOf = (points: number) => points * rupiahOfAPoint;

export function changePoints(member: Member, points: number, time = Date.now()) {
  if (points === 0) return;
  member.points += points;
  member.pointChanges.unshift({ points, time });
}

/** How a member who has been here for a while came to so many points. */
export function openingPoints(member: Member, points: number) {
  const changes: [points: number, daysAgo: number][] = [
    [points - 800, 40],
    [1500, 24],
    [-1000, 12],
    [300, 3],
  ];
  for (const [change, daysAgo] of changes) changePoints(member, change, Date.now() - daysAgo * day);
}

const pointsIn = ({ extension_attributes }: Order) => Math.ceil(extension_attributes.tavo_point_used / rupiahOfAPoint);

const payerOf = ({ members }: Shop, { customer_id }: Order) => members.find(({ id }) => id === customer_id);

export function takePoints(shop: Shop, order: Order) {
  const member = payerOf(shop, order);
  if (member) changePoints(member, -pointsIn(order));
}

export function returnPoints(shop: Shop, order: Order) {
  const member = payerOf(shop, order);
  if (member) changePoints(member, pointsIn(order));
}

const unpaid = ["pending_payment", "payment_review", "canceled", "closed"];

/** What counts for the card's tier. */
export const spentBy = ({ orders }: Shop, member: Member) =>
  orders
    .filter(({ customer_id, status }) => customer_id === member.id && !unpaid.includes(status))
    .reduce((sum, { grand_total }) => sum + grand_total, 0);
