import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import type { ProductRecord } from "../../domain/catalog/Product";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { SessionListener } from "../../domain/member/SessionListener";
import { dispatch } from "../../gateway/dispatch";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { keepUnconverted } from "../../gateway/transformClass";
import { appEvents } from "../../platform/appEvents";
import { runExclusivelyAcrossTabs } from "../../platform/tabLock";
import { type CartMerge, mergeCart } from "../../state/cart";
import { getWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { deleteSavedOrder } from "../checkout/savedOrders";
import { moveGuestChoicesToMember } from "../checkoutChoices";
import { CouponRepository } from "../coupon/CouponRepository";
import { createEpic } from "../createEpic";
import { retryIdempotent } from "../unknownOutcome";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";
import { cartChangeEpicOptions } from "./cartChangeEpicOptions";
import { getQuantity } from "./savedItems";

const repository = CartRepository.create();
const storage = new StorageGateway();

/**
 * Moves a guest's items into the member's cart. If the back end doesn't respond, the items stay in the guest's cart
 * until the next app launch.
 */
export const mergeCartEpic = createEpic(
  mergeCart,
  (merge, { unlessCancelled }) => {
    const moving = runExclusivelyAcrossTabs("mergeCart", () => retryIdempotent(() => moveGuestItems(merge)));
    return unlessCancelled(moving).catch((error) => {
      appEvents.emit("failure", getString("guestCartNotMerged"));
      throw error;
    });
  },
  { beforeSuccess: (isCartMerged) => moveGuestChoicesToMember({ isCartMerged }), ...cartChangeEpicOptions },
);

/** Returns whether the member's cart has received any of the guest's items, now or in an earlier attempt. */
async function moveGuestItems(merge: CartMerge): Promise<boolean> {
  const { cartId } = merge;
  const guestCart = await findOpenGuestCart(cartId);
  // An open cart was never ordered, so delete its saved order now. The merge closes the cart, and a closed cart would
  // count as ordered.
  if (guestCart) deleteSavedOrder({ cartId });
  const hasMovedItems = await moveItemsToMemberCart(merge, guestCart, await restoreMergeState(merge));
  void storage.clear(MEMORY_GATEWAY.UNFINISHED_CART_MERGE);
  if (CartHelper.guestCartId() === cartId) CartHelper.setGuestCartId("");
  return hasMovedItems;
}

/** Returns undefined if the cart was already merged or ordered. */
async function findOpenGuestCart(cartId: string): Promise<Cart | undefined> {
  try {
    const cart = await repository.getGuestCart(cartId);
    return cart.is_active === false ? undefined : cart;
  } catch (error) {
    if ((error as APIError).status !== 404) throw error;
    // The back end also responds with 404 if all its cart routes are unavailable. Creating the member's cart then fails
    // too, and stops the merge. If the member already has a cart, this request changes nothing.
    await repository.createCart();
    return undefined;
  }
}

async function moveItemsToMemberCart(
  merge: CartMerge,
  guestCart: Cart | undefined,
  state: MergeState,
): Promise<boolean> {
  const wasMergedEarlier = !guestCart;
  if (wasMergedEarlier) return true;
  const { items } = guestCart;
  const isMergedInOtherTab = CartHelper.guestCartId() !== merge.cartId;
  const hasFewerItemsThanBefore = items.length < Object.keys(state.initialQuantities).length;
  const wereItemsMovedEarlier = isMergedInOtherTab || hasFewerItemsThanBefore;
  if (items.length === 0) return wereItemsMovedEarlier;

  // After a lost response, an item can be in both carts. Merging the whole cart would add the item twice.
  const canBeInBothCarts = items.some(({ item_id }) => item_id in state.initialQuantities);
  if (canBeInBothCarts) return (await moveItemsOneByOne(merge, state)) || wereItemsMovedEarlier;
  return repository.mergeCart({ ...merge, cartId: String(guestCart.id) }).then(
    () => true,
    handleOnlyRejections(() => moveItemsOneByOne(merge, state)),
  );
}

/**
 * Handles rejections by the back end. After a missing response or an expired session, the merge stops instead, so that
 * it can be repeated later.
 */
const handleOnlyRejections =
  <Result>(handleRejection: () => Result) =>
  (error: APIError) => {
    if (isOutcomeUnknown(error) || error.status === 401) throw error;
    return handleRejection();
  };

/**
 * The back end rejects the whole cart if one item can't be bought. This function therefore moves each item on its own,
 * and adds rejected items to the wishlist.
 */
async function moveItemsOneByOne(merge: CartMerge, state: MergeState): Promise<boolean> {
  const { cartId, customerId } = merge;
  const assertSameSession = createSessionCheck(customerId);
  const guestItems = (await findOpenGuestCart(cartId))?.items;
  if (!guestItems?.length) return true;
  // Load the vouchers first, because the guest's cart loses them when the first item is removed.
  const vouchers = state.vouchers ?? (await fetchGuestVouchers(cartId));
  // The back end only creates a cart if the member has none.
  await repository.createCart();
  const memberCart = await repository.getCart();
  assertSameSession();

  const currentQuantities = guestItems.map(({ item_id, sku }) => [item_id, getQuantity(memberCart.items, sku)]);
  const initialQuantities: MemberQuantities = { ...Object.fromEntries(currentQuantities), ...state.initialQuantities };
  // If a response gets lost, the next attempt finds out from these quantities which items were already moved.
  void storage
    .saveObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, { cartId, customerId, before: initialQuantities, vouchers })
    .catch(() => {});

  const rejectedItems: CartItem[] = [];
  for (const item of guestItems) {
    assertSameSession();
    const isMoved = await addToMemberCart(item, memberCart, initialQuantities[item.item_id]);
    if (isMoved) await repository.deleteGuestCartItem(cartId, item.item_id);
    else rejectedItems.push(item);
  }
  const hasMovedItems = rejectedItems.length < guestItems.length;
  if (hasMovedItems) await applyGuestVouchers(vouchers, assertSameSession);
  if (rejectedItems.length > 0) await moveToWishlist(rejectedItems, cartId);
  return hasMovedItems;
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

const fetchGuestVouchers = (cartId: string): Promise<string[]> =>
  repository.getGuestCartTotals(cartId).then(
    (totals) => new CartHelper(totals).appliedCoupons,
    handleOnlyRejections(() => []),
  );

async function addToMemberCart({ sku, qty }: CartItem, memberCart: Cart, initialQuantity = 0): Promise<boolean> {
  // An earlier attempt may have moved a part of the quantity, so only add the rest.
  const movedQuantity = Math.max(0, getQuantity(memberCart.items, sku) - initialQuantity);
  const missingQuantity = qty - movedQuantity;
  if (missingQuantity <= 0) return true;
  return repository.addItemToCart({ sku, qty: missingQuantity, quote_id: memberCart.id }).then(
    () => true,
    handleOnlyRejections(() => false),
  );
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
      await retryIdempotent(() => CouponRepository.create().addCouponToCart(nextCodes.join(",")));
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

/** A rejection means that the product is no longer sold, so ignore it. */
const addToWishlist = ({ sku, extension_attributes }: CartItem) =>
  WishlistRepository.create()
    .addItemToWishlist((extension_attributes.product as ProductRecord)?.sku || sku)
    .catch(handleOnlyRejections(() => {}));

/**
 * The keys are item ids of the guest's cart. The values are the quantities of the same products in the member's cart.
 */
type MemberQuantities = Partial<Record<string, number>>;

/** The member's quantities and the guest's vouchers before the first item was moved. */
type MergeState = { initialQuantities: MemberQuantities; vouchers?: string[] };

async function restoreMergeState({ cartId, customerId }: CartMerge): Promise<MergeState> {
  const saved = await storage.getObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, {
    cartId: "",
    customerId: 0,
    before: keepUnconverted<MemberQuantities>(),
    vouchers: [""],
  });
  if (saved?.cartId !== cartId || saved.customerId !== customerId) return { initialQuantities: {} };
  return { initialQuantities: saved.before ?? {}, vouchers: saved.vouchers };
}
