import { CartHelper } from "../../domain/cart/CartHelper";
import { createCart, deleteItemFromCart, getCart, getCartTotals, updateCartItem } from "../../state/cart";
import { flow, specialFlow } from "../flow";
import { surely } from "../surely";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { lineNow, removeSurely } from "./addSurely";
import { CartRepository } from "./CartRepository";
import { mergeCartEpic } from "./mergeCartEpic";
import { readCart } from "./readCart";
import { removeSoldOutLinesEpic } from "./removeSoldOutLinesEpic";

const repository = CartRepository.create();

const latest = { policy: "latest-wins" } as const;
const change = { queue: "cart", followUps: [getCart, getCartTotals] } as const;

export const cartEpics = {
  getCartEpic: specialFlow(getCart, async (_, { wait }) => [getCart.success(await readCart(wait))], latest),
  getCartTotalsEpic: flow(getCartTotals, repository.getCartTotals, latest),
  createCartEpic: flow(createCart, repository.createCart, { before: CartHelper.setCartId, ...change }),
  addItemToCartEpic,
  updateCartItemEpic: flow(
    updateCartItem,
    (line) =>
      surely(
        () => repository.updateCartItem(line),
        async () => (await lineNow(line.item_id))?.qty === line.qty,
      ),
    change,
  ),
  deleteItemFromCartEpic: flow(deleteItemFromCart, removeSurely, change),
  removeSoldOutLinesEpic,
  mergeCartEpic,
};
