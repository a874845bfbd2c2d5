/**
 * The back end sends these messages, to members and to guests, if the cart has been ordered, merged or replaced, for
 * example in another browser tab.
 */
export const isCartClosedMessage = (message = ""): boolean =>
  /does not have an active cart|^No such entity with cartId = /.test(message);
