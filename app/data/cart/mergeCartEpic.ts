import type { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { SessionListener } from "../../domain/member/SessionListener";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { wasSentRecently } from "../../gateway/requestOutcome";
import { appEvents } from "../../platform/appEvents";
import { runExclusivelyAcrossTabs } from "../../platform/tabLock";
import { type CartMerge, mergeCart } from "../../state/cart";
import { getString } from "../../theme/getString";
import { deleteSavedOrder } from "../checkout/savedOrders";
import { clearCheckoutChoices, GUEST_ID, moveGuestChoicesToMember } from "../checkoutChoices";
import { createEpic } from "../createEpic";
import { pollUntil, retryIdempotent } from "../unknownOutcome";
import { CartRepository } from "./CartRepository";
import { cartChangeEpicOptions } from "./cartChangeEpicOptions";
import { deleteAttempt, findOrCreateAttempt, type MergeAttempt, sendMergeChange } from "./mergeAttempt";
import { moveItemsOneByOne } from "./moveItemsOneByOne";
import { getQuantity } from "./savedItems";

const repository = CartRepository.create();

/**
 * Moves a guest's items into the member's cart. If the back end doesn't respond, the items stay in the guest's cart, and
 * the cart screen or the next app launch tries again.
 */
export const mergeCartEpic = createEpic(
  mergeCart,
  (merge, { unlessCancelled }) => {
    const moving = runExclusivelyAcrossTabs("mergeCart", () => retryIdempotent(() => mergeGuestCart(merge)));
    return unlessCancelled(moving).catch((error) => {
      appEvents.emit("failure", getString("guestCartNotMerged"));
      throw error;
    });
  },
  {
    beforeSuccess: (isMerged) => (isMerged ? moveGuestChoicesToMember() : clearCheckoutChoices({ memberId: GUEST_ID })),
    ...cartChangeEpicOptions,
  },
);

/** Returns whether the member's cart has received any of the guest's items, now or in an earlier attempt. */
async function mergeGuestCart(merge: CartMerge): Promise<boolean> {
  const { cartId, customerId } = merge;
  const assertSameSession = createSessionCheck(customerId);
  const attempt = await findOrCreateAttempt(merge);
  const guestCart = await findUnmergedCart(attempt);
  // After a sign-out, the guest may be ordering this cart.
  assertSameSession();
  // If the guest's cart is closed, an earlier attempt has already merged it.
  const hasMovedItems = guestCart ? await moveItemsToMemberCart(merge, attempt, guestCart) : true;
  deleteAttempt();
  if (CartHelper.guestCartId() === cartId) CartHelper.setGuestCartId("");
  return hasMovedItems;
}

/**
 * The back end may still be processing the last change of an earlier attempt. If that change was sent again too early,
 * the items would be added twice, so this function waits some seconds for them to arrive.
 */
async function findUnmergedCart(attempt: MergeAttempt): Promise<Cart | undefined> {
  const { cartId, pendingSince } = attempt;
  if (!wasSentRecently(pendingSince)) return findOpenGuestCart(cartId);
  const checkCarts = async () => {
    const guestCart = await findOpenGuestCart(cartId);
    return { guestCart, isChangeDone: !guestCart || (await hasItemInBothCarts(guestCart, attempt)) };
  };
  const carts = await checkCarts();
  const latestCarts = carts.isChangeDone ? carts : await pollUntil(({ isChangeDone }) => isChangeDone, checkCarts);
  return latestCarts.guestCart;
}

/** If the items are moved one by one, each is added to the member's cart before it is deleted from the guest's. */
async function hasItemInBothCarts({ items }: Cart, { initialQuantities }: MergeAttempt): Promise<boolean> {
  if (!initialQuantities) return false;
  const memberCart = await repository.getCart();
  return items.some(({ item_id, sku, qty }) => {
    const initialQuantity = initialQuantities[item_id];
    return initialQuantity !== undefined && getQuantity(memberCart.items, sku) >= initialQuantity + qty;
  });
}

/** Returns undefined if the cart was already merged or ordered. */
async function findOpenGuestCart(cartId: string): Promise<Cart | undefined> {
  try {
    return await repository.getGuestCart(cartId);
  } catch (error) {
    if ((error as APIError).status !== 404) throw error;
    // The cart is gone, unless the back end rejects all cart requests at the moment.
    await assertCartRequestsWork();
    return undefined;
  }
}

/**
 * At times, the back end rejects all cart requests with status 404. Then this function throws an error, so that the
 * guest's cart isn't given up. It sends `createCart`, because the back end only creates a cart if the member has none.
 */
const assertCartRequestsWork = () => repository.createCart();

/**
 * Merges the whole cart at once if possible, and otherwise moves the items one by one. Returns whether any item was
 * moved, now or in an earlier attempt.
 */
async function moveItemsToMemberCart(merge: CartMerge, attempt: MergeAttempt, { id, items }: Cart): Promise<boolean> {
  // The merge closes the guest's cart. A saved order of that cart would then count as placed.
  deleteSavedOrder({ cartId: merge.cartId });
  const wereItemsMovedEarlier = hasAttemptMovedItems(attempt, items);
  if (items.length === 0) return wereItemsMovedEarlier;

  // If an earlier attempt has moved items one by one, the last one can be in both carts. Merging the whole cart would add
  // that item twice.
  const hasStartedMovingItems = attempt.vouchers !== undefined;
  if (!hasStartedMovingItems) {
    const isWholeCartMerged = await sendMergeChange(attempt, () => repository.mergeCart(id, merge));
    if (isWholeCartMerged) return true;
  }
  const assertSameSession = createSessionCheck(merge.customerId);
  const remainingItems = (await findOpenGuestCart(merge.cartId))?.items;
  // The whole cart was merged after all: the first request was slow, and only the repeated one was rejected.
  if (!remainingItems?.length) return true;
  const wereItemsMovedNow = await moveItemsOneByOne(remainingItems, attempt, assertSameSession);
  return wereItemsMovedNow || wereItemsMovedEarlier;
}

/** An attempt saves the id of each item before moving it, and deletes the item from the guest's cart afterwards. */
function hasAttemptMovedItems({ cartId, initialQuantities = {} }: MergeAttempt, remainingItems: CartItem[]): boolean {
  const isMergedInOtherTab = CartHelper.guestCartId() !== cartId;
  const remainingIds = remainingItems.map(({ item_id }) => String(item_id));
  return isMergedInOtherTab || Object.keys(initialQuantities).some((id) => !remainingIds.includes(id));
}

/**
 * The returned function throws an error if the member has signed out or in again. Otherwise the rest of the merge could
 * change another cart, or add items twice.
 */
function createSessionCheck(customerId: number): () => void {
  const { sessionId } = SessionListener.getInstance();
  return () => {
    const isSameSession = SessionListener.getInstance().sessionId === sessionId;
    if (!isSameSession || CustomerHelper.userId() !== String(customerId)) throw SIGNED_OUT_ERROR;
  };
}

const SIGNED_OUT_ERROR: APIError = { status: 401, message: "", code: null };
