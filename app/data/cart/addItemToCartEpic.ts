import { TokenType } from "../../config/storageKeys";
import type { CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { addItemToCart, type NewCartItem } from "../../state/cart";
import { createEpic, type EpicTask } from "../createEpic";
import { retryUntilAvailable } from "../unknownOutcome";
import { CartRepository } from "./CartRepository";
import { addToCartEpicOptions } from "./cartChangeEpicOptions";
import { loadCart } from "./loadCart";

const repository = CartRepository.create();

export const addItemToCartEpic = createEpic(
  addItemToCart,
  async (item, task) => {
    // If there is a token, wait until it is known whether the shopper is a member. Otherwise, a member's product could
    // go into a guest's cart.
    const token = await task.unlessCancelled(new StorageGateway().get(TokenType.Customer));
    if (token) await task.unlessCancelled(CustomerHelper.checkSignedIn());
    return addToCart(item, task);
  },
  // The cart's queue sends one request after the other. Without it, a shopper who quickly adds two products could get
  // two carts.
  addToCartEpicOptions,
);

/** If the back end has closed the cart, adds the item to a new one. */
async function addToCart(item: NewCartItem, task: EpicTask): Promise<CartItem> {
  const add = () => task.unlessCancelled(repository.addItemToCart({ ...item, quote_id: CartHelper.cartId() }));
  const cartId = CartHelper.cartId();
  if (cartId) {
    try {
      return await add();
    } catch (error) {
      if (!(await isCartGone(error as APIError, task))) throw error;
    }
  }
  await ensureOtherCart(cartId, task);
  return add();
}

const NO_CART = "";

/** Creates a cart, unless the shopper has got one meanwhile. `closedCartId` is the id of the old cart, or `NO_CART`. */
async function ensureOtherCart(closedCartId: string, task: EpicTask): Promise<void> {
  // A sign-in or another browser tab can have provided another cart meanwhile.
  if (CartHelper.cartId() !== closedCartId) return;
  const isMember = CustomerHelper.isSignedIn();
  const newCartId = await task.unlessCancelled(repository.createCart());
  // If the guest has signed in meanwhile, the member can't use this new cart. Start again, without the guest's old cart.
  if (CustomerHelper.isSignedIn() !== isMember) return ensureOtherCart(NO_CART, task);
  CartHelper.setCartId(newCartId);
  await loadCart(task);
}

/**
 * Loads the cart to find out, because the error doesn't show whether the cart or the product is gone. The status and the
 * message of this error depend on the version and the language of the back end.
 */
async function isCartGone({ status }: APIError, task: EpicTask): Promise<boolean> {
  if (status !== 400 && status !== 404) return false;
  const cart = retryUntilAvailable(repository.getCart);
  return task.unlessCancelled(cart).then(
    () => false,
    (error: APIError) => error.status === 404,
  );
}
