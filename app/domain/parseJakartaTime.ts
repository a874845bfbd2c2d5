/**
 * A time of the shop's back office, which writes Western Indonesian Time without naming it. The text is taken apart here
 * because engines differ in reading a date and time with a blank between them. Not a number for any other text.
 */
export function parseJakartaTime(text: string): number {
  const [, date, time = "00:00:00"] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d:\d\d))?$/.exec(text.trim()) ?? [];
  return date ? Date.parse(`${date}T${time}+07:00`) : Date.parse(text);
}
