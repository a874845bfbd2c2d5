import { TokenType } from "../../config/storageKeys";
import type { CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { isCartClosed } from "../../domain/cart/isCartClosed";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { addItemToCart, getCart, getCartTotals, type NewCartItem } from "../../state/cart";
import { specialFlow, type Task } from "../flow";
import { addSurely } from "./addSurely";
import { CartRepository } from "./CartRepository";
import { readCart } from "./readCart";

export const addItemToCartEpic = specialFlow(
  addItemToCart,
  async (item, task) => {
    const { wait } = task;
    // Right after the start a member isn't known as one yet, and the product would lie in a cart of nobody's.
    if (await wait(new StorageGateway().get(TokenType.Customer))) await wait(CustomerHelper.checkSignedIn());
    return [addItemToCart.success(await addToCart(item, task)), getCart(), getCartTotals()];
  },
  // It waits for a cart that is on its way: in one of its own it would be lost.
  { queue: "cart" },
);

/** A cart that the back end has closed meanwhile is replaced, once. */
async function addToCart(item: NewCartItem, task: Task): Promise<CartItem | undefined> {
  const { wait } = task;
  const repository = CartRepository.create();
  const add = () => addSurely(() => repository.addItemToCart({ ...item, quote_id: CartHelper.cartId() }), task);

  const cartId = CartHelper.cartId();
  if (cartId) {
    try {
      return await add();
    } catch (error) {
      if (!(await isCartGone(error as APIError, wait))) throw error;
      if (CartHelper.cartId() === cartId) CartHelper.resetCart();
    }
  }
  if (!CartHelper.hasCart()) {
    const isMember = CustomerHelper.isSignedIn();
    const newId = await wait(repository.createCart());
    // Who has signed in meanwhile has another cart.
    if (CustomerHelper.isSignedIn() !== isMember) return addToCart(item, task);
    CartHelper.setCartId(newId);
    await readCart(wait);
  }
  return add();
}

/** Of a member's cart the answer says so. A guest's is read again: what is missing may as well be the product. */
async function isCartGone({ message, status }: APIError, wait: Task["wait"]): Promise<boolean> {
  if (isCartClosed(message)) return true;
  if (status !== 404 || CustomerHelper.isSignedIn()) return false;
  await readCart(wait).catch(() => {});
  return !CartHelper.hasCart();
}
