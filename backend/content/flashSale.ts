// The flash sale runs in turns of some hours, so that one always runs and the next is near.

const hour = 3_600_000;
const slotDuration = 6 * hour;

/** Turns begin at 0, 6, 12 and 18 o'clock Western Indonesian Time. */
const jakartaOffset = 7 * hour;

export function getFlashSaleTimeSlot(now = Date.now()) {
  const start = Math.floor((now + jakartaOffset) / slotDuration) * slotDuration - jakartaOffset;
  return { start, end: start + slotDuration, nextStart: start + slotDuration };
}

export const formatClockTime = (time: number) => new Date(time + jakartaOffset).toISOString().slice(11, 16);
