import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import type { ProductRecord } from "../../domain/catalog/Product";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { SessionListener } from "../../domain/member/SessionListener";
import { dispatch } from "../../gateway/dispatch";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { mayBackEndStillBeProcessing, wasSentRecently } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { keepTypes, type RecordType } from "../../gateway/transformClass";
import { appEvents } from "../../platform/appEvents";
import { runExclusivelyAcrossTabs } from "../../platform/tabLock";
import { type CartMerge, mergeCart } from "../../state/cart";
import { getWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { deleteSavedOrder } from "../checkout/savedOrders";
import { clearCheckoutChoices, GUEST_ID, moveGuestChoicesToMember } from "../checkoutChoices";
import { CouponRepository } from "../coupon/CouponRepository";
import { createEpic } from "../createEpic";
import {
  explainUnknownOutcome,
  isAccepted,
  pollUntil,
  retryIdempotent,
  retryUntilAvailable,
  throwUnlessRejected,
} from "../unknownOutcome";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";
import { cartChangeEpicOptions } from "./cartChangeEpicOptions";
import { getQuantity } from "./savedItems";

const repository = CartRepository.create();
const storage = new StorageGateway();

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
  void storage.clear(MEMORY_GATEWAY.UNFINISHED_CART_MERGE);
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
    const isWholeCartMerged = await sendChange(attempt, () => repository.mergeCart(id, merge));
    if (isWholeCartMerged) return true;
  }
  const wereItemsMovedNow = await moveItemsOneByOne(attempt);
  return wereItemsMovedNow || wereItemsMovedEarlier;
}

/** An attempt saves the id of each item before moving it, and deletes the item from the guest's cart afterwards. */
function hasAttemptMovedItems({ cartId, initialQuantities = {} }: MergeAttempt, remainingItems: CartItem[]): boolean {
  const isMergedInOtherTab = CartHelper.guestCartId() !== cartId;
  const remainingIds = remainingItems.map(({ item_id }) => String(item_id));
  return isMergedInOtherTab || Object.keys(initialQuantities).some((id) => !remainingIds.includes(id));
}

/** Sends a change that adds items to the member's cart. Returns false if the back end rejects it. */
async function sendChange(attempt: MergeAttempt, change: () => Promise<unknown>): Promise<boolean> {
  const sentAt = Date.now();
  // Save the time before sending the change, because the application can end before the response comes.
  saveAttempt({ ...attempt, pendingSince: sentAt });
  let isPending = false;
  try {
    return await isAccepted(change());
  } catch (error) {
    isPending = mayBackEndStillBeProcessing(error as APIError, sentAt);
    throw error;
  } finally {
    if (!isPending) saveAttempt({ ...attempt, pendingSince: undefined });
  }
}

/**
 * The back end rejects the whole cart if one item can't be bought. This function therefore moves each item on its own,
 * and adds rejected items to the wishlist.
 */
async function moveItemsOneByOne(attempt: MergeAttempt): Promise<boolean> {
  const { cartId, customerId } = attempt;
  const assertSameSession = createSessionCheck(customerId);
  const guestItems = (await findOpenGuestCart(cartId))?.items;
  // The whole cart was merged after all: the first request was slow, and only the repeated one was rejected.
  if (!guestItems?.length) return true;
  // If the member already has a cart, the back end keeps it.
  await repository.createCart();
  const memberCart = await repository.getCart();
  assertSameSession();
  // The guest's cart loses its vouchers with its first item, so save them for another attempt.
  const vouchers = attempt.vouchers ?? (await fetchGuestVouchers(cartId));
  const initialQuantities = { ...attempt.initialQuantities };
  const startedAttempt = { ...attempt, initialQuantities, vouchers };
  const rejectedItems: CartItem[] = [];
  for (const item of guestItems) {
    assertSameSession();
    // An earlier attempt may already have moved this item. For all others, the member's latest cart counts.
    initialQuantities[item.item_id] ??= getQuantity(memberCart.items, item.sku);
    const isMoved = await addToMemberCart(item, memberCart, startedAttempt);
    if (isMoved) await repository.deleteGuestCartItem(cartId, item.item_id);
    else rejectedItems.push(item);
  }
  const hasMovedItems = rejectedItems.length < guestItems.length;
  if (hasMovedItems) await applyGuestVouchers(vouchers, assertSameSession);
  if (rejectedItems.length > 0) await moveToWishlist(rejectedItems, cartId);
  return hasMovedItems;
}

/** Ignores a full storage. */
const saveAttempt = (attempt: MergeAttempt): void =>
  void storage.saveObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, attempt).catch(() => {});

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

async function fetchGuestVouchers(cartId: string): Promise<string[]> {
  try {
    return new CartHelper(await repository.getGuestCartTotals(cartId)).appliedCoupons;
  } catch (error) {
    throwUnlessRejected(error);
    return [];
  }
}

/** Returns whether the item is in the member's cart now. */
async function addToMemberCart(item: CartItem, memberCart: Cart, attempt: MergeAttempt): Promise<boolean> {
  const { item_id, sku, qty } = item;
  const initialQuantity = attempt.initialQuantities?.[item_id] ?? 0;
  // An earlier attempt may have moved a part of the quantity, so only add the rest.
  const movedQuantity = Math.max(0, getQuantity(memberCart.items, sku) - initialQuantity);
  const missingQuantity = qty - movedQuantity;
  if (missingQuantity <= 0) return true;
  const quote_id = memberCart.id;
  return sendChange(attempt, () => repository.addItemToCart({ sku, qty: missingQuantity, quote_id }));
}

/**
 * Replaces the member's vouchers with the guest's, because the guest's are newer. Adds one voucher at a time: if a
 * single one can't be used, the back end rejects the whole request.
 */
async function applyGuestVouchers(codes: string[], assertSameSession: () => void): Promise<void> {
  let appliedCodes: string[] = [];
  for (const code of codes) {
    assertSameSession();
    const nextCodes = [...appliedCodes, code];
    try {
      const apply = () => CouponRepository.create().addCouponToCart(nextCodes.join(","));
      await explainUnknownOutcome(retryUntilAvailable(apply));
      appliedCodes = nextCodes;
    } catch (error) {
      appEvents.emit("failure", (error as APIError).message);
    }
  }
}

async function moveToWishlist(items: CartItem[], guestCartId: string): Promise<void> {
  await Promise.all(items.map(addToWishlist));
  dispatch(getWishlist());
  const names = items.map(({ name }) => name).join(", ");
  appEvents.emit("failure", getString("itemsMovedToWishlist", { names }));
  await Promise.all(items.map(({ item_id }) => repository.deleteGuestCartItem(guestCartId, item_id)));
}

/** A rejection means that the product is sold out or no longer sold, so ignore it. */
const addToWishlist = ({ sku, extension_attributes }: CartItem) =>
  WishlistRepository.create()
    .addItemToWishlist((extension_attributes.product as ProductRecord)?.sku || sku)
    .catch(throwUnlessRejected);

const mergeAttemptRecord = {
  cartId: "",
  customerId: 0,
  /**
   * How many of each product the member's cart contained before the guest's item was added to it. For example, `17: 2`
   * belongs to the guest's item 17.
   */
  initialQuantities: keepTypes<Partial<Record<string, number>>>(),
  vouchers: [""],
  /** When the last change was sent, if the back end may still be processing it. */
  pendingSince: 0,
};

type MergeAttempt = RecordType<typeof mergeAttemptRecord> & Pick<CartMerge, "cartId" | "customerId">;

/** Returns the saved attempt if it was interrupted. A new attempt has no quantities and vouchers yet. */
async function findOrCreateAttempt({ cartId, customerId }: CartMerge): Promise<MergeAttempt> {
  const saved = await storage.getObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, mergeAttemptRecord);
  const isSameMerge = saved?.cartId === cartId && saved.customerId === customerId;
  return { ...(isSameMerge && saved), cartId, customerId };
}
