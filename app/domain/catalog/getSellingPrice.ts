import { parseJakartaTime } from "../parseJakartaTime";
import { getAttributeValue } from "./getAttributeValue";
import type { ProductRecord } from "./Product";

function isWithinPeriod(from: string, to: string, now: number): boolean {
  return (!from || parseJakartaTime(from) <= now) && (!to || parseJakartaTime(to) >= now);
}

/** Returns `NaN` if the back end's price isn't a number. */
export function getSellingPrice({ custom_attributes, extension_attributes }: ProductRecord, now = Date.now()): number {
  const read = (code: string) => getAttributeValue(custom_attributes, code);

  const usualPrice = Number(read("minimal_price") || extension_attributes?.final_price || 0);
  const hasSpecialPrice =
    read("special_price") !== "" && isWithinPeriod(read("special_from_date"), read("special_to_date"), now);
  if (!hasSpecialPrice) return usualPrice;

  const specialPrice = Number(read("special_price"));
  const isUsualPriceLower = usualPrice > 0 && usualPrice < specialPrice;
  return isUsualPriceLower ? usualPrice : specialPrice;
}
