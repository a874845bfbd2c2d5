import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { selectGetCart } from "../../state/cart";
import type { Task } from "../flow";
import { inTime } from "../inTime";
import { surely } from "../surely";
import { CartRepository } from "./CartRepository";
import { readCart } from "./readCart";

const repository = CartRepository.create();

/** Nobody waits longer for a product only because the cart is slow to read. */
const CART_MS = 3000;

/** Puts goods into the cart. */
export async function addSurely<Answer>(
  add: () => Promise<Answer>,
  { read, wait }: Pick<Task, "read" | "wait">,
): Promise<Answer | undefined> {
  // The change before this one has left another cart than the shop has read, as long as the new one is on its way.
  const before = read(selectGetCart).isFetching ? await wait(inTime(readCart(wait), CART_MS)) : CartHelper.cart();
  const hasCome = async () => {
    const now = await repository.getCart();
    return now.id === before?.id && piecesIn(now) > piecesIn(before);
  };
  return wait(surely(add, hasCome));
}

const piecesIn = ({ items }: Cart) => items.reduce((sum, { qty }) => sum + qty, 0);

export const lineNow = async (id: number) => (await repository.getCart()).items.find(({ item_id }) => item_id === id);

export const removeSurely = (id: number) =>
  surely(
    () => repository.deleteItemFromCart(id),
    async () => !(await lineNow(id)),
  );
