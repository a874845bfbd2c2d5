// The back end doesn't label the parts of the flash sale's content block, so they are found by their position.

import type { PageNode } from "./CMSItem";

export type FlashSaleTimeSlot = { time: string; title: string };

export type FlashSale = { timeSlots: FlashSaleTimeSlot[]; endsAt?: number };

const NO_FLASH_SALE: FlashSale = { timeSlots: [] };

function getCountdownEnd(node: PageNode | undefined, now: number): number | undefined {
  const seconds = node?.text?.children?.[0]?.countdown?.time_left ?? 0;
  return seconds > 0 ? now + seconds * 1000 : undefined;
}

const toTimeSlot = ({ children = [] }: PageNode): FlashSaleTimeSlot => ({
  title: children[0]?.heading?.text ?? "",
  time: children[1]?.heading?.text ?? "",
});

/**
 * The content block contains, two levels deep, the parts `[currentSlot, countdown, nextSlot]`. If the next time slot
 * has been announced, a fourth part follows.
 */
export function parseFlashSale(block: PageNode | undefined, now: number): FlashSale {
  const parts = block?.children?.[0]?.children?.[0]?.children ?? [];
  const [currentSlot, countdown, nextSlot] = parts;
  if (!currentSlot?.children?.[0] || !countdown?.children || !nextSlot?.children) return NO_FLASH_SALE;
  const isNextSlotAnnounced = parts.length === 4;
  const slots = isNextSlotAnnounced ? [currentSlot, nextSlot] : [currentSlot];
  return { timeSlots: slots.map(toTimeSlot), endsAt: getCountdownEnd(countdown.children[0], now) };
}

export const parseNextFlashSaleStart = (block: PageNode | undefined, now: number) =>
  getCountdownEnd(block?.children?.[0]?.children?.[0], now);

/** The flash sale on the home page. `arrivedAt` is the time of the response. */
export type FlashSaleRecord = PageNode & { arrivedAt?: number };

export type RunningSale = { title: string; timeLeft: number };

/** Subtracts the time since the response, because the device may have stored the record for a while. */
export function getRunningFlashSale(record: FlashSaleRecord | undefined, now: number): RunningSale | undefined {
  const { title = "", time_left = 0 } = record?.countdown?.countdown ?? {};
  const secondsSinceResponse = (now - (record?.arrivedAt ?? 0)) / 1000;
  const timeLeft = time_left - secondsSinceResponse;
  // The countdown shows whole seconds, so the sale is over when less than one second is left.
  return timeLeft >= 1 ? { title, timeLeft } : undefined;
}
