// Blocks of the flash sale. They are read by position: the back end marks their parts in no other way.

import type { PageNode } from "./CMSItem";

export type FlashSaleTimeSlot = { time: string; title: string };

/** Countdowns say how much is left when they are sent, so their end is kept instead. */
export type FlashSale = { timeSlots: FlashSaleTimeSlot[]; endsAt?: number };

const NONE: FlashSale = { timeSlots: [] };

function getCountdownEnd(text: PageNode | undefined, now: number): number | undefined {
  const seconds = text?.text?.children?.[0]?.countdown?.time_left ?? 0;
  return seconds > 0 ? now + seconds * 1000 : undefined;
}

/** The running turn and, when it is announced, the next one. */
export function parseFlashSale(block: PageNode | undefined, now: number): FlashSale {
  const parts = block?.children?.[0]?.children?.[0]?.children ?? [];
  const [current, countdown, next] = parts;
  if (!current?.children?.[0] || !countdown?.children || !next?.children) return NONE;
  const timeSlots = [current, ...(parts.length === 4 ? [next] : [])].map(({ children = [] }) => ({
    title: children[0]?.heading?.text ?? "",
    time: children[1]?.heading?.text ?? "",
  }));
  return { timeSlots, endsAt: getCountdownEnd(countdown.children[0], now) };
}

export const parseNextFlashSaleStart = (block: PageNode | undefined, now: number) =>
  getCountdownEnd(block?.children?.[0]?.children?.[0], now);

/** The sale of the home page, with the moment at which its answer came. */
export type FlashSaleRecord = PageNode & { arrivedAt?: number };

export type RunningSale = { title: string; timeLeft: number };

/** The device keeps the record, whose seconds were left when it came. */
export function getRunningSale(record: FlashSaleRecord | undefined, now: number): RunningSale | undefined {
  const { title = "", time_left = 0 } = record?.countdown?.countdown ?? {};
  const timeLeft = time_left - (now - (record?.arrivedAt ?? 0)) / 1000;
  // A clock that shows no second more has ended.
  return timeLeft >= 1 ? { title, timeLeft } : undefined;
}
