import { CartHelper } from "../../domain/cart/CartHelper";
import { createCart, deleteItemFromCart, getCart, getCartTotals, updateCartItem } from "../../state/cart";
import { flow, specialFlow } from "../flow";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { CartRepository } from "./CartRepository";
import { cartChange } from "./cartChange";
import { mergeCartEpic } from "./mergeCartEpic";
import { readCart } from "./readCart";
import { removeSoldOutLinesEpic } from "./removeSoldOutLinesEpic";
import { takeOut } from "./takeOut";

const repository = CartRepository.create();

const latest = { policy: "latest-wins" } as const;

export const cartEpics = {
  getCartEpic: specialFlow(getCart, async (_, task) => [getCart.success(await readCart(task))], latest),
  getCartTotalsEpic: flow(getCartTotals, repository.getCartTotals, latest),
  createCartEpic: flow(createCart, repository.createCart, { before: CartHelper.setCartId, ...cartChange }),
  addItemToCartEpic,
  updateCartItemEpic: flow(updateCartItem, repository.updateCartItem, { ...cartChange, change: "again" }),
  deleteItemFromCartEpic: flow(
    deleteItemFromCart,
    (id) => takeOut(() => repository.deleteItemFromCart(id)),
    cartChange,
  ),
  removeSoldOutLinesEpic,
  mergeCartEpic,
};
