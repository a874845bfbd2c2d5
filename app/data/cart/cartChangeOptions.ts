import { getCart, getCartTotals } from "../../state/cart";

/** What every change to the cart waits for, and what shows the cart as it is then. */
export const cartChangeOptions = {
  unknownOutcome: "explain",
  queue: "cart",
  followUps: [getCart, getCartTotals],
} as const;
