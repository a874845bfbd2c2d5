// A flash sale is always running. Its time slots start at 0:00, 6:00, 12:00 and 18:00 Western Indonesian Time.

const hour = 3_600_000;
const slotDuration = 6 * hour;
const jakartaOffset = 7 * hour;

export function getCurrentFlashSaleTimeSlot(now = Date.now()) {
  const jakartaTime = now + jakartaOffset;
  const start = Math.floor(jakartaTime / slotDuration) * slotDuration - jakartaOffset;
  const end = start + slotDuration;
  return { start, end, nextStart: end };
}

export const formatClockTime = (time: number) => new Date(time + jakartaOffset).toISOString().slice(11, 16);
