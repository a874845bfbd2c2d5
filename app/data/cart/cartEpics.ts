import { CartHelper } from "../../domain/cart/CartHelper";
import { createCart, deleteItemFromCart, getCart, getCartTotals, updateCartItem } from "../../state/cart";
import { createEpic, createMultiStepEpic } from "../createEpic";
import { addItemToCartEpic } from "./addItemToCartEpic";
import { addQuantityLimits } from "./addQuantityLimits";
import { CartRepository } from "./CartRepository";
import { cartChangeEpicOptions } from "./cartChangeEpicOptions";
import { loadCart } from "./loadCart";
import { mergeCartEpic } from "./mergeCartEpic";
import { removeItemWithRetry } from "./removeItemWithRetry";
import { removeSoldOutItemsEpic } from "./removeSoldOutItemsEpic";

const repository = CartRepository.create();

const replaceIfBusy = { whileBusy: "replace" } as const;

export const cartEpics = {
  getCartEpic: createMultiStepEpic(getCart, async (_, task) => [getCart.success(await loadCart(task))], replaceIfBusy),
  getCartTotalsEpic: createEpic(getCartTotals, repository.getCartTotals, replaceIfBusy),
  createCartEpic: createEpic(createCart, repository.createCart, {
    beforeSuccess: CartHelper.setCartId,
    ...cartChangeEpicOptions,
  }),
  addItemToCartEpic,
  updateCartItemEpic: createEpic(
    updateCartItem,
    (change) =>
      repository.updateCartItem({ ...change, quote_id: CartHelper.cartId() }).catch(async (error) => {
        const cartItem = CartHelper.cart()?.items.find(({ item_id }) => item_id === change.item_id);
        throw await addQuantityLimits(error, [{ ...cartItem, ...change }]);
      }),
    { ...cartChangeEpicOptions, unknownOutcome: "retry" },
  ),
  deleteItemFromCartEpic: createEpic(
    deleteItemFromCart,
    (id) => removeItemWithRetry(() => repository.deleteItemFromCart(id)),
    cartChangeEpicOptions,
  ),
  removeSoldOutItemsEpic,
  mergeCartEpic,
};
