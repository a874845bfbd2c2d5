import type { StringKey } from "../theme/appString";
import { getString } from "../theme/getString";

/** What the back end's message means, for code that reacts to it. */
export type ErrorReason = StringKey | "cartLocked" | "internalError" | "noRoute" | "unauthorized" | "unknownAccount";

/**
 * All messages of the back end that the application recognizes, without the full stop at the end. Check them after an
 * update of the server. `text` replaces the message, because the back end only has it in English. The key of this text is
 * also the reason of the error. Messages without a `text` have a `reason` of their own.
 */
const MESSAGES: readonly [message: RegExp, text?: StringKey, reason?: ErrorReason][] = [
  // After an unexpected error, the back end only sends the number of its error report.
  [/Report ID: webapi-/, undefined, "internalError"],
  [/^The requested qty\.? is not available$/, "quantityNotAvailable"],
  [/^Not enough items for sale$/, "quantityNotAvailable"],
  [/^Only \S+ of \S+ available$/, "quantityNotAvailable"],
  [/^The requested qty exceeds the maximum qty allowed in shopping cart$/, "quantityTooHigh"],
  [/^The most you may purchase is \S+$/, "quantityTooHigh"],
  [/^Please correct the quantity for some products$/, "quantityTooHigh"],
  [/^There are no source items with the in stock status$/, "productSoldOut"],
  [/^(This product is|Some of the products are) out of stock$/, "productSoldOut"],
  [/^The requested sku is not assigned to given stock$/, "productSoldOut"],
  [/^Cannot add product without stock to wishlist$/, "productSoldOut"],
  [/^The quote couldn't be saved$/, "productNoLongerSold"],
  [/^The product that was requested doesn't exist\. Verify the product and try again$/, "productNoLongerSold"],
  [/^Can't check requested quantity for products without Source Items support$/, "productNoLongerSold"],
  [/^Product that you are trying to add is not available$/, "productOrOptionUnavailable"],
  [/^You need to choose options for your item$/, "productOrOptionUnavailable"],
  [/^The \S+ Cart doesn't contain the \S+ item$/, "cartItemGone"],
  [/^The \S+ Cart doesn't contain products$/, "cartEmptied"],
  // Guests get this message if they order an empty cart.
  [/^Some of the products are disabled$/, "cartEmptied"],
  // The voucher's code comes first, and stays.
  [/coupon exceeds usage limit$/, "voucherUsedUp"],
  [/^The coupon code isn't valid\. Verify the code and try again$/, "voucherInvalid"],
  [/^A server error stopped your order from being placed\. Please try to place your order again$/, "orderNotPlaced"],
  [/^An error occurred on the server\. Please try to place the order again$/, "orderNotPlaced"],
  [/^The shipping method can't be set for an empty cart\. Add an item to cart and try again$/, "cartEmptied"],
  // The back end never translates this text, but can put it into a longer message in another language.
  [/^.* Name is not valid!.*$/, "nameNotAccepted"],
  [
    /^The account sign-in was incorrect or your account is disabled temporarily\. Please wait and try again later$/,
    "signInRejected",
  ],
  [/^(Invalid login or password|The account is locked)$/, "signInRejected"],
  [/^The password doesn't match this account\. Verify the password and try again$/, "oldPasswordWrong"],
  [/^A customer with the same email address already exists in an associated website$/, "emailTaken"],
  [/^API rate limit exceeded$/, "requestFailed"],
  [/^Service Unavailable$/, "requestFailed"],

  // After a lost connection, browsers and phones can repeat a request while the first one is still in progress.
  [/^The cart is locked for processing\. Please try again later$/, undefined, "cartLocked"],
  // Guests get this error if they request member data.
  [/^The consumer isn't authorized to access %resources$/, undefined, "unauthorized"],
  // A social account doesn't belong to a member yet.
  [/^(Failed the social login|Account does not exist)$/, undefined, "unknownAccount"],
  // The back end or a gateway also sends these messages for existing routes, for example while a new version is being
  // installed.
  [/^Request does not match any route$/, undefined, "noRoute"],
  [/^Permintaan tidak cocok dengan rute apapun$/, undefined, "noRoute"],
  [/^no Route matched with those values$/, undefined, "noRoute"],
  // Members and guests get these messages if the cart was ordered, merged, replaced or deleted. Translated messages
  // contain the same names of fields. Only alerts show the text `cartClosed` instead.
  [/does not have an active cart|cartId|quoteId/, undefined, "cartClosed"],
];

/** If a shopper repeats an order, this text comes before the reason why a product can't be added to the cart. */
const REORDER_PREFIX = /^Could not add the product with SKU .* to the shopping cart: /;

const removePrefixAndFullStop = (message: string) => message.trim().replace(REORDER_PREFIX, "").replace(/\.$/, "");

function findMessage(text: string) {
  const [message, key, reason = key] = MESSAGES.find(([pattern]) => pattern.test(removePrefixAndFullStop(text))) ?? [];
  return { message, key, reason };
}

export const findReason = (text: string): ErrorReason | undefined => findMessage(text).reason;

export type MessageLine = { text: string; reason?: ErrorReason };

/** If several items or fields have problems, the back end sends one message per line. Repeated ones are left out. */
export function translateMessage(message: string): MessageLine[] {
  const lines = message.split("\n").map(translateLine);
  return [...new Map(lines.map((line) => [line.text, line])).values()];
}

function translateLine(line: string): MessageLine {
  const { message, key, reason } = findMessage(line);
  return { text: message && key ? removePrefixAndFullStop(line).replace(message, getString(key)) : line, reason };
}
