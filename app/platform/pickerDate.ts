import type { DatePickerProps } from "./DatePicker";

// Phones' wheels turn moments. Here they turn in this zone alone: counted through the phone's own, a day can become the
// one before it, since the application's engine takes today's offset for old dates, and the wheels take that of the day.
export const PICKER_TIME_ZONE = "UTC";

const ANY_DATE = "2000-01-01";

/** The moment at which the wheels show a day or a time, or else what the phone's clock shows now. */
export function toPickerDate(text: string | undefined): Date {
  const now = new Date();
  if (!text) return new Date(now.getTime() - now.getTimezoneOffset() * 60_000);
  return new Date(text.includes(":") ? `${ANY_DATE}T${text}:00Z` : `${text}T00:00:00Z`);
}

/** What the wheels show. */
export const formatPickerDate = (moment: Date, mode: DatePickerProps["mode"]): string =>
  mode === "time" ? moment.toISOString().slice(11, 16) : moment.toISOString().slice(0, 10);
