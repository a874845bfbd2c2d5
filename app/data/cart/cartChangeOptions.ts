import { getCart, getCartTotals } from "../../state/cart";

export const cartChangeOptions = {
  unknownOutcome: "explain",
  queue: "cart",
  followUps: [getCart, getCartTotals],
} as const;
