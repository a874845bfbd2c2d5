import { TokenType } from "../../config/storageKeys";
import type { CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { isCartClosedMessage } from "../../domain/cart/isCartClosedMessage";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { addItemToCart, type NewCartItem } from "../../state/cart";
import { createEpic, type EpicTask } from "../createEpic";
import { CartRepository } from "./CartRepository";
import { cartChangeOptions } from "./cartChangeOptions";
import { loadCart } from "./loadCart";

const repository = CartRepository.create();

export const addItemToCartEpic = createEpic(
  addItemToCart,
  async (item, task) => {
    // Right after the start a member isn't known as one yet, and the product would lie in a cart of nobody's.
    if (await task.unlessCancelled(new StorageGateway().get(TokenType.Customer)))
      await task.unlessCancelled(CustomerHelper.checkSignedIn());
    return addToCart(item, task);
  },
  // It waits for a cart that is on its way: in one of its own it would be lost.
  cartChangeOptions,
);

/** A cart that the back end has closed meanwhile is replaced, once. Until then the device remembers it. */
async function addToCart(item: NewCartItem, task: EpicTask): Promise<CartItem> {
  const { unlessCancelled } = task;
  const add = () => unlessCancelled(repository.addItemToCart({ ...item, quote_id: CartHelper.cartId() }));

  const cartId = CartHelper.cartId();
  if (cartId) {
    try {
      return await add();
    } catch (error) {
      if (!(await isCartGone(error as APIError, task))) throw error;
    }
  }
  if (CartHelper.cartId() === cartId) {
    const isMember = CustomerHelper.isSignedIn();
    const newId = await unlessCancelled(repository.createCart());
    // Who has signed in meanwhile has another cart.
    if (CustomerHelper.isSignedIn() !== isMember) return addToCart(item, task);
    CartHelper.setCartId(newId);
    await loadCart(task);
  }
  return add();
}

/** Of a member's cart the answer says so. A guest's is read again: what is missing may as well be the product. */
async function isCartGone({ message, status }: APIError, task: EpicTask): Promise<boolean> {
  if (isCartClosedMessage(message)) return true;
  if (status !== 404 || CustomerHelper.isSignedIn()) return false;
  return loadCart(task).then(
    () => false,
    (error: APIError) => error.status === 404,
  );
}
