import type { Member, Order, Shop } from "../records.ts";
import { day } from "../time.ts";

const rupiahPerPoint = 100;

export const convertPointsToRupiah = (points: number) => points * rupiahPerPoint;

export function applyPointChange(member: Member, points: number, time = Date.now()) {
  if (points === 0) return;
  member.points += points;
  member.pointChanges.unshift({ points, time });
}

/** Creates a history of changes that add up to `points`. */
export function seedPoints(member: Member, points: number) {
  const changes: [points: number, daysAgo: number][] = [
    [points - 800, 40],
    [1500, 24],
    [-1000, 12],
    [300, 3],
  ];
  for (const [change, daysAgo] of changes) applyPointChange(member, change, Date.now() - daysAgo * day);
}

function getUsedPoints({ extension_attributes }: Order) {
  const { tavo_point_used: rupiahPaidWithPoints } = extension_attributes;
  return Math.ceil(rupiahPaidWithPoints / rupiahPerPoint);
}

const findOrderMember = ({ members }: Shop, { customer_id }: Order) => members.find(({ id }) => id === customer_id);

export function deductUsedPoints(shop: Shop, order: Order) {
  const member = findOrderMember(shop, order);
  if (member) applyPointChange(member, -getUsedPoints(order));
}

export function refundUsedPoints(shop: Shop, order: Order) {
  const member = findOrderMember(shop, order);
  if (member) applyPointChange(member, getUsedPoints(order));
}

const unpaidOrReturnedStatuses = ["pending_payment", "payment_review", "canceled", "closed"];

/** This amount decides whether the member has a Red Card or a Diamond Card. */
export const getAmountSpent = ({ orders }: Shop, member: Member) =>
  orders
    .filter(({ customer_id, status }) => customer_id === member.id && !unpaidOrReturnedStatuses.includes(status))
    .reduce((sum, { grand_total }) => sum + grand_total, 0);
