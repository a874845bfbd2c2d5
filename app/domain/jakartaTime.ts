// The test runs this file directly in Node, which needs the file extension.
import { dayjs } from "./dayjs.ts";

const HOURS_AHEAD_OF_UTC = 7;

/** Ignores the time zone of the device, so that all shoppers see times in Western Indonesian Time (WIB). */
export function formatUtcInJakartaTime(text: string | undefined, pattern: string, { daysLater = 0 } = {}): string {
  // Calculate in UTC, because a local time can fall into the hour that is skipped when summer time begins.
  return formatTimeIfValid(parseUtc(text).add(HOURS_AHEAD_OF_UTC + 24 * daysLater, "hour"), pattern);
}

/** Formats a time that the back end already sends in Western Indonesian Time. */
export function reformatJakartaTime(text: string | undefined, pattern: string): string {
  return formatTimeIfValid(parseUtc(text), pattern);
}

export const getCurrentJakartaTime = () => dayjs.utc().add(HOURS_AHEAD_OF_UTC, "hour");

/** Replaces a missing text by `null`, because `dayjs` parses `undefined` as the current time. */
const parseUtc = (text: string | undefined) => dayjs.utc(text || null);

function formatTimeIfValid(time: ReturnType<typeof dayjs.utc>, pattern: string): string {
  return time.isValid() ? time.format(pattern) : "";
}
