import type { Cart, CartItem } from "../../domain/cart/Cart";
import { createCartItem } from "../../domain/cart/createCartItem";
import type { ProductRecord } from "../../domain/catalog/Product";
import { hasOptions, preselectSingleOptions } from "../../domain/catalog/productOptions";
import { dispatch } from "../../gateway/dispatch";
import { appEvents } from "../../platform/appEvents";
import type { NewCartItem } from "../../state/cart";
import { getWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { ProductRepository } from "../product/ProductRepository";
import { retryUntilAvailable, throwUnlessRejected } from "../unknownOutcome";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";
import { applyGuestVouchers, fetchGuestVouchers } from "./guestVouchers";
import { type MergeAttempt, sendMergeChange } from "./mergeAttempt";
import { getQuantity } from "./savedItems";

const repository = CartRepository.create();

/**
 * The back end rejects the whole cart if one item can't be bought. This function therefore moves each item on its own,
 * and adds rejected items to the wishlist. Returns whether any item was moved.
 */
export async function moveItemsOneByOne(
  guestItems: CartItem[],
  attempt: MergeAttempt,
  assertSameSession: () => void,
): Promise<boolean> {
  const { cartId } = attempt;
  // Load the options of all items at the same time, because each failed request is repeated for some seconds.
  const itemsToMove = await Promise.all(guestItems.map(async (item) => ({ item, newItem: await toNewCartItem(item) })));
  assertSameSession();
  // If the member already has a cart, the back end keeps it.
  await repository.createCart();
  const memberCart = await repository.getCart();
  assertSameSession();
  // The guest's cart loses its vouchers with its first item, so save them for another attempt.
  const vouchers = attempt.vouchers ?? (await fetchGuestVouchers(cartId));
  let currentAttempt: MergeAttempt = { ...attempt, vouchers };
  const rejectedItems: CartItem[] = [];
  for (const { item, newItem } of itemsToMove) {
    assertSameSession();
    currentAttempt = addInitialQuantity(currentAttempt, item, memberCart);
    const isMoved = await addToMemberCart({ item, newItem, memberCart, attempt: currentAttempt });
    if (isMoved) await repository.deleteGuestCartItem(cartId, item.item_id);
    else rejectedItems.push(item);
  }
  const hasMovedItems = rejectedItems.length < guestItems.length;
  if (hasMovedItems) await applyGuestVouchers(vouchers, assertSameSession);
  if (rejectedItems.length > 0) await moveToWishlist(rejectedItems, cartId);
  return hasMovedItems;
}

function addInitialQuantity(attempt: MergeAttempt, { item_id, sku }: CartItem, memberCart: Cart): MergeAttempt {
  // An earlier attempt may already have moved this item. For all others, the member's latest cart counts.
  const initialQuantity = attempt.initialQuantities?.[item_id] ?? getQuantity(memberCart.items, sku);
  return { ...attempt, initialQuantities: { ...attempt.initialQuantities, [item_id]: initialQuantity } };
}

/**
 * The back end also accepts the SKU of a variant, but then the item has no size, no colour and no page. So if the options
 * can be found, the new item names the product and these options, as on the product page.
 */
async function toNewCartItem({ sku, extension_attributes }: CartItem): Promise<NewCartItem> {
  const product = extension_attributes.product as ProductRecord | undefined;
  if (!product?.sku || !hasOptions(product)) return { sku, qty: 1 };
  const { sku: productSku } = product;
  const loadVariants = () => ProductRepository.create().getChildrenProducts(productSku);
  const variants = await retryUntilAvailable(loadVariants).catch(() => []);
  const variantsWithSku = variants.filter((variant) => variant.sku === sku);
  const options = preselectSingleOptions(product, variantsWithSku);
  return options.color || options.size ? createCartItem(product, options) : { sku, qty: 1 };
}

type ItemToMove = { item: CartItem; newItem: NewCartItem; memberCart: Cart; attempt: MergeAttempt };

/** Returns whether the item is in the member's cart now. */
async function addToMemberCart({ item, newItem, memberCart, attempt }: ItemToMove): Promise<boolean> {
  const { item_id, sku, qty } = item;
  const initialQuantity = attempt.initialQuantities?.[item_id] ?? 0;
  // An earlier attempt may have moved a part of the quantity, so only add the rest.
  const movedQuantity = Math.max(0, getQuantity(memberCart.items, sku) - initialQuantity);
  const missingQuantity = qty - movedQuantity;
  if (missingQuantity <= 0) return true;
  const quote_id = memberCart.id;
  return sendMergeChange(attempt, () => repository.addItemToCart({ ...newItem, qty: missingQuantity, quote_id }));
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
