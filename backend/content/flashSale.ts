// A flash sale is always running. Its time slots start at 0:00, 6:00, 12:00 and 18:00 Western Indonesian Time.

import { formatInJakartaTime, hour, jakartaOffset } from "../time.ts";

const slotDuration = 6 * hour;

export function getCurrentFlashSaleTimeSlot() {
  const jakartaTime = Date.now() + jakartaOffset;
  const start = Math.floor(jakartaTime / slotDuration) * slotDuration - jakartaOffset;
  return { start, end: start + slotDuration };
}

export const formatClockTime = (time: number) => formatInJakartaTime(time).slice(11, 16);
