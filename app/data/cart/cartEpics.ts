import { CartHelper } from "../../domain/cart/CartHelper";
import { createCart, deleteItemFromCart, getCart, getCartTotals, mergeCart, updateCartItem } from "../../state/cart";
import { flow, specialFlow } from "../flow";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { CartRepository } from "./CartRepository";
import { readCart } from "./readCart";

const repository = CartRepository.create();

const reload = [getCart, getCartTotals];

export const cartEpics = {
  getCartEpic: specialFlow(getCart, async (_, { wait }) => [getCart.success(await readCart(wait))]),
  getCartTotalsEpic: flow(getCartTotals, repository.getCartTotals),
  createCartEpic: flow(createCart, repository.createCart, { before: CartHelper.setGuestCartId, followUps: reload }),
  addItemToCartEpic,
  updateCartItemEpic: flow(updateCartItem, repository.updateCartItem, { followUps: reload }),
  deleteItemFromCartEpic: flow(deleteItemFromCart, repository.deleteItemFromCart, { followUps: reload }),
  // Merged or not, the cart is the member's now.
  mergeCartEpic: specialFlow(mergeCart, async (carts, { wait }) => {
    const outcome = await wait(repository.mergeCart(carts)).then(mergeCart.success, mergeCart.failure);
    return [outcome, getCart(), getCartTotals()];
  }),
};
