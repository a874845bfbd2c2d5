/**
 * Parses a time of the shop's back office, which writes Western Indonesian Time without a time zone. JavaScript engines
 * disagree on how to parse a date and time with a space between them. Returns `NaN` if the text isn't a time.
 */
export function parseJakartaTime(text: string): number {
  const [, date, time = "00:00:00"] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d:\d\d))?$/.exec(text.trim()) ?? [];
  return date ? Date.parse(`${date}T${time}+07:00`) : Date.parse(text);
}
