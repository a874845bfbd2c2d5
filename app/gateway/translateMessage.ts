import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";

/** Messages that the back end only has in English, without the full stop at the end. */
const TRANSLATIONS: [message: RegExp, key: StringKey][] = [
  [/^The requested qty\.? is not available$/, "quantityNotAvailable"],
  [/^Not enough items for sale$/, "quantityNotAvailable"],
  [/^Only \S+ of \S+ available$/, "quantityNotAvailable"],
  [/^The requested qty exceeds the maximum qty allowed in shopping cart$/, "quantityTooHigh"],
  [/^The most you may purchase is \S+$/, "quantityTooHigh"],
  [/^Please correct the quantity for some products$/, "quantityTooHigh"],
  [/^There are no source items with the in stock status$/, "productSoldOut"],
  [/^(This product is|Some of the products are) out of stock$/, "productSoldOut"],
  // The voucher's code comes first, and stays.
  [/coupon exceeds usage limit$/, "voucherUsedUp"],
  [/^The coupon code isn't valid\. Verify the code and try again$/, "voucherInvalid"],
  [/^A server error stopped your order from being placed\. Please try to place your order again$/, "orderNotPlaced"],
  [/^The shipping method can't be set for an empty cart\. Add an item to cart and try again$/, "cartEmptied"],
  // The back end never translates this text, but can put it into a longer message in another language.
  [/^.* Name is not valid!.*$/, "nameNotAccepted"],
  [/^API rate limit exceeded$/, "requestFailed"],
  [/^Service Unavailable$/, "requestFailed"],
];

/** If several items or fields have problems, the back end sends one message per line. Repeated ones are left out. */
export const translateMessage = (message: string): string =>
  [...new Set(message.split("\n").map(translateLine))].join("\n");

function translateLine(line: string): string {
  const text = line.trim().replace(/\.$/, "");
  const translation = TRANSLATIONS.find(([message]) => message.test(text));
  if (!translation) return line;
  const [message, key] = translation;
  return text.replace(message, getString(key));
}
