import { getCart, getCartTotals } from "../../state/cart";

/** What every change to the cart waits for, and what shows the cart as it is then. */
export const cartChange = { change: "once", queue: "cart", followUps: [getCart, getCartTotals] } as const;
