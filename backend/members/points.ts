// The loyalty programme's account of each member: what came and went, and what it is worth.

import type { Member, Order, Shop } from "../records.ts";

const day = 86_400_000;
const rupiahPerPoint = 100;

export const convertPointsToRupiah = (points: number) => points * rupiahPerPoint;

export function changePoints(member: Member, points: number, time = Date.now()) {
  if (points === 0) return;
  member.points += points;
  member.pointChanges.unshift({ points, time });
}

/** How a member who has been here for a while came to so many points. */
export function seedPoints(member: Member, points: number) {
  const changes: [points: number, daysAgo: number][] = [
    [points - 800, 40],
    [1500, 24],
    [-1000, 12],
    [300, 3],
  ];
  for (const [change, daysAgo] of changes) changePoints(member, change, Date.now() - daysAgo * day);
}

const getUsedPoints = ({ extension_attributes }: Order) =>
  Math.ceil(extension_attributes.tavo_point_used / rupiahPerPoint);

const findOrderMember = ({ members }: Shop, { customer_id }: Order) => members.find(({ id }) => id === customer_id);

export function deductUsedPoints(shop: Shop, order: Order) {
  const member = findOrderMember(shop, order);
  if (member) changePoints(member, -getUsedPoints(order));
}

export function refundUsedPoints(shop: Shop, order: Order) {
  const member = findOrderMember(shop, order);
  if (member) changePoints(member, getUsedPoints(order));
}

const uncountedStatuses = ["pending_payment", "payment_review", "canceled", "closed"];

/** What counts for the card's tier. */
export const getAmountSpent = ({ orders }: Shop, member: Member) =>
  orders
    .filter(({ customer_id, status }) => customer_id === member.id && !uncountedStatuses.includes(status))
    .reduce((sum, { grand_total }) => sum + grand_total, 0);
