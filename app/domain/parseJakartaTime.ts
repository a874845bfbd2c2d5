/**
 * Parses a time in Western Indonesian Time, such as "2030-12-31 10:00:00", or a text that contains its time zone.
 * Returns `NaN` if the text isn't a time.
 */
export function parseJakartaTime(text: string): number {
  const [, date, time = "00:00:00"] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d:\d\d))?$/.exec(text.trim()) ?? [];
  // JavaScript engines disagree on how to parse a date and a time with a space between them, so write a "T" instead.
  return date ? Date.parse(`${date}T${time}+07:00`) : Date.parse(text);
}
