import { CartHelper } from "../../domain/cart/CartHelper";
import { appEvents } from "../../platform/appEvents";
import { createCart, deleteItemFromCart, getCart, getCartTotals, mergeCart, updateCartItem } from "../../state/cart";
import { flow, specialFlow } from "../flow";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { CartRepository } from "./CartRepository";
import { readCart } from "./readCart";
import { removeSoldOutLinesEpic } from "./removeSoldOutLinesEpic";

const repository = CartRepository.create();

const latest = { policy: "latest-wins" } as const;
const change = { queue: "cart", followUps: [getCart, getCartTotals] } as const;

const NOT_MERGED = "Barang yang kamu pilih sebelum masuk akun belum bisa dipindahkan ke keranjang ini.";

export const cartEpics = {
  getCartEpic: specialFlow(getCart, async (_, { wait }) => [getCart.success(await readCart(wait))], latest),
  getCartTotalsEpic: flow(getCartTotals, repository.getCartTotals, latest),
  createCartEpic: flow(createCart, repository.createCart, { before: CartHelper.setGuestCartId, ...change }),
  addItemToCartEpic,
  updateCartItemEpic: flow(updateCartItem, repository.updateCartItem, change),
  deleteItemFromCartEpic: flow(deleteItemFromCart, repository.deleteItemFromCart, change),
  removeSoldOutLinesEpic,
  // Merged or not, the cart is the member's now. What the guest had is worth a second try.
  mergeCartEpic: specialFlow(
    mergeCart,
    async (carts, { wait }) => {
      const merge = () => wait(repository.mergeCart(carts));
      const outcome = await merge().catch(merge).then(mergeCart.success, mergeCart.failure);
      if ("error" in outcome) appEvents.emit("failure", NOT_MERGED);
      return [outcome, getCart(), getCartTotals()];
    },
    { queue: "cart" },
  ),
};
