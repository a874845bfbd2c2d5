import { getCart, getCartTotals } from "../../state/cart";

/** For the epics of all requests that change the cart. */
export const cartChangeOptions = {
  unknownOutcome: "explain",
  queue: "cart",
  followUps: [getCart, getCartTotals],
} as const;
