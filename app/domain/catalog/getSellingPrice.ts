import { parseJakartaTime } from "../parseJakartaTime";
import { getAttributeValue } from "./getAttributeValue";
import type { ProductRecord } from "./Product";

const DAY_MS = 24 * 60 * 60 * 1000;

/** The back end writes the last day of a special price as its first second, such as "2026-12-30 00:00:00". */
const parseEndTime = (to: string) => parseJakartaTime(to) + (to.endsWith(" 00:00:00") ? DAY_MS : 0);

function isNowWithin(from: string, to: string): boolean {
  const now = Date.now();
  return (!from || parseJakartaTime(from) <= now) && (!to || parseEndTime(to) >= now);
}

/**
 * Returns the special price while it is valid, unless the usual price is lower. Returns `NaN` if the back end's price
 * isn't a number.
 */
export function getSellingPrice({ custom_attributes, extension_attributes }: ProductRecord): number {
  const attribute = (code: string) => getAttributeValue(custom_attributes, code);

  const usualPrice = Number(attribute("minimal_price") || extension_attributes?.final_price || 0);
  const specialPrice = attribute("special_price");
  const isSpecialPriceValid = isNowWithin(attribute("special_from_date"), attribute("special_to_date"));
  if (specialPrice === "" || !isSpecialPriceValid) return usualPrice;
  return usualPrice > 0 ? Math.min(usualPrice, Number(specialPrice)) : Number(specialPrice);
}
