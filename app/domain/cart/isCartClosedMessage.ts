/**
 * The back end sends this message if the cart has been ordered, merged or replaced, for example in another browser tab.
 */
export const isCartClosedMessage = (message = ""): boolean => message.includes("does not have an active cart");
