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
import { unchecked } from "../../gateway/transformClass";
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
import { cartChangeOptions } from "./cartChangeOptions";

const repository = CartRepository.create();
const storage = new StorageGateway();

/**
 * Moves a guest's items into the member's cart. Without a response, they stay in the guest's cart until the next app
 * launch.
 */
export const mergeCartEpic = createEpic(
  mergeCart,
  (guests, { unlessCancelled }) =>
    unlessCancelled(runExclusivelyAcrossTabs("mergeCart", () => retryIdempotent(() => moveGuestItems(guests)))).catch(
      (error) => {
        appEvents.emit("failure", getString("guestCartNotMerged"));
        throw error;
      },
    ),
  { beforeSuccess: moveGuestChoicesToMember, ...cartChangeOptions },
);

async function moveGuestItems(goods: CartMerge): Promise<boolean> {
  const { cartId, ...member } = goods;
  const cart = await findOpenGuestCart(cartId);
  // An open cart was never ordered. After the merge, the missing cart would look like an order.
  if (cart) deleteSavedOrder({ cartId });
  const lines = cart?.items ?? [];
  const known = await restoreMerge(goods);
  // An earlier attempt or another browser tab has moved the items that are missing by now.
  let haveCome = !cart || CartHelper.guestCartId() !== cartId || Object.keys(known.before).length > lines.length;
  // An item can be in both carts if the response to an earlier attempt got lost.
  if (lines.some(({ item_id }) => item_id in known.before))
    haveCome = (await moveItemsOneByOne(goods, known)) || haveCome;
  else if (cart && lines.length > 0) {
    const merge = repository.mergeCart({ ...member, cartId: String(cart.id) }).then(() => true);
    haveCome = await merge.catch(onlyIfRejected(() => moveItemsOneByOne(goods, known)));
  }
  void storage.clear(MEMORY_GATEWAY.MERGED_LINES);
  if (CartHelper.guestCartId() === cartId) CartHelper.setGuestCartId("");
  return haveCome;
}

/** Returns undefined if the cart was already merged or ordered. */
async function findOpenGuestCart(cartId: string): Promise<Cart | undefined> {
  try {
    const cart = await repository.getGuestCart(cartId);
    return cart.is_active === false ? undefined : cart;
  } catch (error) {
    if ((error as APIError).status !== 404) throw error;
    // The back end also sends a 404 while its cart routes are missing. If it can create a cart, the guest's cart is
    // really gone.
    await repository.createCart();
    return undefined;
  }
}

/**
 * Continues with the fallback only if the back end has rejected the request. If the outcome is unknown or the session
 * has expired, the items stay in the guest's cart.
 */
const onlyIfRejected =
  <Answer>(goOn: () => Answer) =>
  (error: APIError) => {
    if (isOutcomeUnknown(error) || error.status === 401) throw error;
    return goOn();
  };

/**
 * The back end rejects a whole cart if a single item can't be bought. Such items go to the wishlist. The device saves
 * the member's quantities, so that an attempt after a lost response knows which items were already moved.
 */
async function moveItemsOneByOne({ cartId, customerId }: CartMerge, known: SavedMerge): Promise<boolean> {
  const { sessionId: session } = SessionListener.getInstance();
  /**
   * After a sign-out, the requests would change another cart. After another sign-in, the member may have added more
   * items.
   */
  const stayMember = () => {
    const isStill = SessionListener.getInstance().sessionId === session;
    if (!isStill || CustomerHelper.userId() !== String(customerId)) throw SIGNED_OUT;
  };
  const lines = (await findOpenGuestCart(cartId))?.items;
  if (!lines?.length) return true;
  // The guest's cart loses its vouchers when the first item is removed.
  const vouchers =
    known.vouchers ??
    (await repository.getGuestCartTotals(cartId).then(
      getVoucherCodes,
      onlyIfRejected(() => []),
    ));
  // Returns the member's cart if there already is one.
  await repository.createCart();
  const { id, items } = await repository.getCart();
  stayMember();
  const pieces = (sku: string) => items.reduce((sum, line) => sum + (line.sku === sku ? line.qty : 0), 0);
  const now = Object.fromEntries(lines.map(({ item_id, sku }) => [item_id, pieces(sku)]));
  const before: QuantityByItemId = { ...now, ...known.before };
  void storage.saveObject(MEMORY_GATEWAY.MERGED_LINES, { cartId, customerId, before, vouchers }).catch(() => {});

  const leave = ({ item_id }: CartItem) => repository.deleteGuestCartItem(cartId, item_id);
  const refused: CartItem[] = [];
  for (const line of lines) {
    const { item_id, sku, qty } = line;
    stayMember();
    // The guest may have added more of the same product since an earlier attempt.
    const missing = qty - Math.max(0, pieces(sku) - (before[item_id] ?? 0));
    const add = () => repository.addItemToCart({ sku, qty: missing, quote_id: id }).then(() => true);
    if (missing <= 0 || (await add().catch(onlyIfRejected(() => false)))) await leave(line);
    else refused.push(line);
  }
  const haveCome = refused.length < lines.length;
  if (haveCome) await applyGuestVouchers(vouchers, stayMember);
  if (refused.length === 0) return true;
  await Promise.all(refused.map(moveToWishlist));
  dispatch(getWishlist());
  const names = refused.map(({ name }) => name).join(", ");
  appEvents.emit("failure", getString("itemsMovedToWishlist", { names }));
  await Promise.all(refused.map(leave));
  return haveCome;
}

const getVoucherCodes = (cart: Cart) => new CartHelper(cart).appliedCoupons;

/**
 * The guest's vouchers are the latest choice, so they replace the member's. The back end rejects a whole set if one
 * voucher can't be used, so they are added one by one.
 */
async function applyGuestVouchers(codes: string[], assertStillSignedIn: () => void): Promise<void> {
  let applied: string[] = [];
  for (const code of codes) {
    assertStillSignedIn();
    const next = [...applied, code];
    await retryIdempotent(() => CouponRepository.create().addCouponToCart(next.join(","))).then(
      () => {
        applied = next;
      },
      ({ message }: APIError) => appEvents.emit("failure", message),
    );
  }
}

/** How many of the same product the member's cart contained, by the item id in the guest's cart. */
type QuantityByItemId = Partial<Record<string, number>>;

/** The state before the first item was moved. */
type SavedMerge = { before: QuantityByItemId; vouchers?: string[] };

/** Ignores what was saved for another member or another guest's cart. */
async function restoreMerge({ cartId, customerId }: CartMerge): Promise<SavedMerge> {
  const merged = await storage.getObject(MEMORY_GATEWAY.MERGED_LINES, {
    cartId: "",
    customerId: 0,
    before: unchecked<QuantityByItemId>(),
    vouchers: [""],
  });
  if (merged?.cartId !== cartId || merged.customerId !== customerId) return { before: {} };
  return { before: merged.before ?? {}, vouchers: merged.vouchers };
}

const SIGNED_OUT: APIError = { status: 401, message: "", code: null };

/** A product that the wishlist rejects, too, is no longer sold. */
const moveToWishlist = ({ sku, extension_attributes }: CartItem) =>
  WishlistRepository.create()
    .addItemToWishlist((extension_attributes.product as ProductRecord)?.sku || sku)
    .catch(onlyIfRejected(() => {}));
