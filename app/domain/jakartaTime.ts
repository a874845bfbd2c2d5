// With its ending, so that Node runs this file as it is: the test starts it in other time zones.
import { dayjs } from "./dayjs.ts";

const HOURS_AHEAD_OF_UTC = 7;

/**
 * A time of the back end, which writes UTC, in Western Indonesian Time. Order and payment times show it on every device,
 * also in Bali and Papua: a shopper who reads a later hour there pays too late. The sum stays in UTC because a time
 * that is first made local can fall into the hour that a device's zone skips in spring.
 */
export function formatUtcInJakartaTime(text: string | undefined, pattern: string, daysLater = 0): string {
  return formatIfValid(dayjs.utc(text || null).add(HOURS_AHEAD_OF_UTC + 24 * daysLater, "hour"), pattern);
}

/** A time that the back end has written in Western Indonesian Time already. */
export function formatJakartaTime(text: string | undefined, pattern: string): string {
  return formatIfValid(dayjs.utc(text || null), pattern);
}

/** What clocks in western Indonesia show at this moment. */
export const getCurrentJakartaTime = () => dayjs.utc().add(HOURS_AHEAD_OF_UTC, "hour");

function formatIfValid(time: ReturnType<typeof dayjs.utc>, pattern: string): string {
  return time.isValid() ? time.format(pattern) : "";
}
