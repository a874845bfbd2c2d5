/** Whether a message says that the cart was ordered, merged or given up meanwhile, as in another window. */
export const isCartClosedMessage = (message = ""): boolean => message.includes("does not have an active cart");
