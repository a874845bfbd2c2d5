import { attributeValue } from "./attributeValue";
import type { ProductRecord } from "./Product";

/**
 * A time of the shop's back office, which writes Western Indonesian Time without naming it. The text is taken apart here
 * because engines differ in reading a date and time with a blank between them. Not a number for any other text.
 */
function shopTime(text: string): number {
  const [, date, time = "00:00:00"] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d:\d\d))?$/.exec(text.trim()) ?? [];
  return date ? Date.parse(`${date}T${time}+07:00`) : Date.parse(text);
}

function isInForce(from: string, to: string, now: number): boolean {
  return (!from || shopTime(from) <= now) && (!to || shopTime(to) >= now);
}

/** What a shopper pays for one piece now. Not a number when the back end's price text isn't one. */
export function sellingPrice({ custom_attributes, extension_attributes }: ProductRecord, now = Date.now()): number {
  const read = (code: string) => attributeValue(custom_attributes, code);

  const usual = Number(read("minimal_price") || extension_attributes?.final_price || 0);
  const special = read("special_price");
  if (!special || !isInForce(read("special_from_date"), read("special_to_date"), now)) return usual;
  return usual > 0 && usual < Number(special) ? usual : Number(special);
}
