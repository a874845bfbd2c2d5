import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { isUnanswered } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { CartRepository } from "./CartRepository";

/**
 * Puts goods into the cart. When nobody answers, the cart tells whether they have come into it: who is told otherwise
 * adds them once more.
 */
export async function addSurely<Answer>(add: () => Promise<Answer>): Promise<Answer | undefined> {
  const before = CartHelper.cart();
  try {
    return await add();
  } catch (error) {
    const now = isUnanswered(error as APIError)
      ? await CartRepository.create()
          .getCart()
          .catch(() => null)
      : null;
    if (now && now.id === before?.id && piecesIn(now) > piecesIn(before)) return undefined;
    throw error;
  }
}

const piecesIn = ({ items }: Cart) => items.reduce((sum, { qty }) => sum + qty, 0);
