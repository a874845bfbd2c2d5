import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { getCart, getCartTotals, resetCartTotal } from "../../state/cart";

export const cartChangeEpicOptions = {
  unknownOutcome: "explain",
  queue: "cart",
  followUps: [getCart, getCartTotals],
} as const;

export const addToCartEpicOptions = {
  ...cartChangeEpicOptions,
  /** Otherwise, an empty cart would still look empty until it has been loaded again. */
  beforeSuccess() {
    if (!CartHelper.cart()?.items?.length) dispatch(resetCartTotal());
  },
} as const;
