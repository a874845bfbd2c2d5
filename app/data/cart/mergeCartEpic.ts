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

/** Brings what a guest had chosen into the member's cart. What trouble holds up stays the guest's until the next start. */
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
  // An open cart was never ordered. After the merge it is gone, which would look as if it had been ordered.
  if (cart) deleteSavedOrder({ cartId });
  const lines = cart?.items ?? [];
  const known = await restoreMerge(goods);
  // What is missing by now, another try or window has brought.
  let haveCome = !cart || CartHelper.guestCartId() !== cartId || Object.keys(known.before).length > lines.length;
  // A line whose answer got lost can be in both carts.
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

/** The guest's. What isn't there any more has been merged by another try or window, or ordered. */
async function findOpenGuestCart(cartId: string): Promise<Cart | undefined> {
  try {
    const cart = await repository.getGuestCart(cartId);
    return cart.is_active === false ? undefined : cart;
  } catch (error) {
    if ((error as APIError).status !== 404) throw error;
    // "No such route" is a 404 as well: only where members can have a cart is the guest's really gone.
    await repository.createCart();
    return undefined;
  }
}

/** A refusal is for good. In trouble, or after the end of the session, the goods stay where they are. */
const onlyIfRejected =
  <Answer>(goOn: () => Answer) =>
  (error: APIError) => {
    if (isOutcomeUnknown(error) || error.status === 401) throw error;
    return goOn();
  };

/**
 * One line that can't be bought has the whole cart refused. What the member's cart refuses of it goes to the wishlist. The
 * device remembers what was there before: after a lost answer the next try sees which lines have come.
 */
async function moveItemsOneByOne({ cartId, customerId }: CartMerge, known: SavedMerge): Promise<boolean> {
  const { sessionId: session } = SessionListener.getInstance();
  /** After a sign-out the requests mean another cart, and who has signed in again since may have chosen more. */
  const stayMember = () => {
    const isStill = SessionListener.getInstance().sessionId === session;
    if (!isStill || CustomerHelper.userId() !== String(customerId)) throw SIGNED_OUT;
  };
  const lines = (await findOpenGuestCart(cartId))?.items;
  if (!lines?.length) return true;
  // They go with the first line that leaves.
  const vouchers =
    known.vouchers ??
    (await repository.getGuestCartTotals(cartId).then(
      getVoucherCodes,
      onlyIfRejected(() => []),
    ));
  // It gives the member's own where there is one.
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
    // Since a former try the guest can have chosen more of the same.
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
 * The guest's vouchers are the newest choice, so they replace the member's. They are added one after the other, because the
 * back end refuses a whole set if one of its vouchers can't be used.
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

/** Of each line of the guest's cart, by its id, how much the member's had of the same. */
type QuantityByItemId = Partial<Record<string, number>>;

/** What was there before the first line has left the guest's cart. */
type SavedMerge = { before: QuantityByItemId; vouchers?: string[] };

/** What is remembered of another member, or of another guest's cart, tells nothing of these. */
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

/** What the wishlist refuses as well is sold no more. */
const moveToWishlist = ({ sku, extension_attributes }: CartItem) =>
  WishlistRepository.create()
    .addItemToWishlist((extension_attributes.product as ProductRecord)?.sku || sku)
    .catch(onlyIfRejected(() => {}));
