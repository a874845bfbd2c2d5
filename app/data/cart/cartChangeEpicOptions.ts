import { getCart, getCartTotals } from "../../state/cart";

export const cartChangeEpicOptions = {
  unknownOutcome: "explain",
  queue: "cart",
  followUps: [getCart, getCartTotals],
} as const;
