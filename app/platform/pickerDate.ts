import type { DatePickerProps } from "./DatePicker";

// In the phone's own time zone, an old date could shift by a day, so the date picker uses UTC.
export const PICKER_TIME_ZONE = "UTC";

const ANY_DATE = "2000-01-01";

export function toPickerDate(text: string | undefined): Date {
  if (!text) {
    const now = new Date();
    const offsetMs = now.getTimezoneOffset() * 60_000;
    const localTimeAsUtc = now.getTime() - offsetMs;
    return new Date(localTimeAsUtc);
  }
  const isTime = text.includes(":");
  return new Date(isTime ? `${ANY_DATE}T${text}:00Z` : `${text}T00:00:00Z`);
}

export function formatPickerDate(date: Date, mode: DatePickerProps["mode"]): string {
  const [day = "", time = ""] = date.toISOString().split("T");
  return mode === "time" ? time.slice(0, "HH:mm".length) : day;
}
