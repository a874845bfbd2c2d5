import type { DatePickerProps } from "./DatePicker";

// In the phone's own time zone, an old date could shift by a day, so the date picker uses UTC.
export const PICKER_TIME_ZONE = "UTC";

const ANY_DATE = "2000-01-01";

/** Converts "2024-12-31" or "14:30". Without a text, returns the current date and time. */
export function toPickerDate(text: string | undefined): Date {
  if (text) return new Date(text.includes(":") ? `${ANY_DATE}T${text}:00Z` : `${text}T00:00:00Z`);
  const now = new Date();
  return new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate(), now.getHours(), now.getMinutes()));
}

export function formatPickerDate(date: Date, mode: DatePickerProps["mode"]): string {
  const [day = "", time = ""] = date.toISOString().split("T");
  return mode === "time" ? time.slice(0, "HH:mm".length) : day;
}
