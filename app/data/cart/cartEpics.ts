import { getCart, getCartTotals, updateCartItem } from "../../state/cart.ts";
import { flow } from "../flow.ts";
import { CartRepository } from "./CartRepository.ts";

const reload = { followUps: [getCart, getCartTotals] };

export const cartEpics = {
  getCartEpic: flow(getCart, () => CartRepository.create().getCart()),
  updateCartItemEpic: flow(updateCartItem, (item) => CartRepository.create().updateCartItem(item), reload),
};
