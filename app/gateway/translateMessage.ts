import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";

/** Messages that the back end only has in English, without the full stop at the end. */
const TRANSLATIONS = new Map<string, StringKey>([
  ["The requested qty is not available", "quantityNotAvailable"],
  ["There are no source items with the in stock status", "productSoldOut"],
  ["The coupon code isn't valid. Verify the code and try again", "voucherInvalid"],
  ["A server error stopped your order from being placed. Please try to place your order again", "orderNotPlaced"],
  ["The shipping method can't be set for an empty cart. Add an item to cart and try again", "cartEmptied"],
  ["API rate limit exceeded", "requestFailed"],
  ["Service Unavailable", "requestFailed"],
]);

/** If several items of a cart have problems, the back end sends one message per line. */
export const translateMessage = (message: string): string => message.split("\n").map(translateLine).join("\n");

function translateLine(line: string): string {
  const key = TRANSLATIONS.get(line.trim().replace(/\.$/, ""));
  return key ? getString(key) : line;
}
