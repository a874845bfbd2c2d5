import { CartHelper } from "../../domain/cart/CartHelper";
import {
  awaitCartChanges,
  createCart,
  deleteItemFromCart,
  getCart,
  getCartTotals,
  mergeCart,
  updateCartItem,
} from "../../state/cart";
import { flow, specialFlow } from "../flow";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { CartRepository } from "./CartRepository";
import { readCart } from "./readCart";
import { removeSoldOutLinesEpic } from "./removeSoldOutLinesEpic";

const repository = CartRepository.create();

const latest = { policy: "latest-wins" } as const;
const change = { queue: "cart", followUps: [getCart, getCartTotals] } as const;

export const cartEpics = {
  getCartEpic: specialFlow(getCart, async (_, { wait }) => [getCart.success(await readCart(wait))], latest),
  getCartTotalsEpic: flow(getCartTotals, repository.getCartTotals, latest),
  createCartEpic: flow(createCart, repository.createCart, { before: CartHelper.setGuestCartId, ...change }),
  addItemToCartEpic,
  updateCartItemEpic: flow(updateCartItem, repository.updateCartItem, change),
  deleteItemFromCartEpic: flow(deleteItemFromCart, repository.deleteItemFromCart, change),
  removeSoldOutLinesEpic,
  // Merged or not, the cart is the member's now.
  mergeCartEpic: specialFlow(
    mergeCart,
    async (carts, { wait }) => {
      const outcome = await wait(repository.mergeCart(carts)).then(mergeCart.success, mergeCart.failure);
      return [outcome, getCart(), getCartTotals()];
    },
    { queue: "cart" },
  ),
  awaitCartChangesEpic: flow(awaitCartChanges, async () => {}, { queue: "cart" }),
};
