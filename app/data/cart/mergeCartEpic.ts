import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import type { ProductRecord } from "../../domain/catalog/Product";
import { dispatch } from "../../gateway/dispatch";
import { isUnanswered } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { appEvents } from "../../platform/appEvents";
import { inOneWindow } from "../../platform/inOneWindow";
import { type CartMerge, getCart, getCartTotals, mergeCart } from "../../state/cart";
import { getWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { specialFlow } from "../flow";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";

const repository = CartRepository.create();

/** Brings what a guest had chosen into the member's cart. What can't be brought now waits for the next start. */
export const mergeCartEpic = specialFlow(
  mergeCart,
  async (guests, { wait }) => {
    const merge = inOneWindow("mergeCart", () => bringGoods(guests));
    const outcome = await wait(merge).then(mergeCart.success, mergeCart.failure);
    if ("error" in outcome) appEvents.emit("failure", getString("notMerged"));
    // Merged or not, the cart is the member's now.
    return [outcome, getCart(), getCartTotals()];
  },
  { queue: "cart" },
);

/**
 * The guest's cart is looked at before each try and after the last: merged again, it would double. What isn't there any
 * more was merged by another window or by a try whose answer got lost, or it was ordered.
 */
async function bringGoods({ cartId, ...member }: CartMerge, tries = 2, failure?: APIError): Promise<void> {
  const look = () => repository.getGuestCart(cartId);
  const cart = await look().catch(look).catch(nothingIfGone);
  if (cart?.items.length && cart.is_active !== false) {
    if (tries > 0) {
      const merge = repository.mergeCart({ ...member, cartId: String(cart.id) });
      return merge.then(forget, (error: APIError) => bringGoods({ cartId, ...member }, tries - 1, error));
    }
    if (!failure || isUnanswered(failure) || failure.status === 401) throw failure;
    await wishFor(cart);
    dispatch(getWishlist());
    appEvents.emit("failure", getString("mergedToWishlist"));
  }
  forget();

  function forget() {
    if (CartHelper.guestCartId() === cartId) CartHelper.setGuestCartId("");
  }
}

/** What the member's cart refuses for good doesn't get lost, nor does it come into the cart a second time later. */
async function wishFor({ items }: Cart): Promise<void> {
  const skus = items.map(
    ({ sku, extension_attributes }) => (extension_attributes.product as ProductRecord)?.sku || sku,
  );
  await Promise.all(
    skus.map((sku) =>
      WishlistRepository.create()
        .addItemToWishlist(sku)
        .catch((error: APIError) => {
          // Nobody can buy it any more.
          if (isUnanswered(error)) throw error;
        }),
    ),
  );
}

function nothingIfGone(error: APIError): Cart | undefined {
  if (error.status !== 404) throw error;
  return undefined;
}
