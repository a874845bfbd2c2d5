import { type Handler, type Handlers, RequestError, requireMember, toJsonObject, toNumber } from "../handler.ts";
import {
  addItemToCart,
  addItemUpToStock,
  assertQuantityAvailable,
  createCart,
  findGuestCart,
  getCart,
  getCartItem,
  getCartOfChangedItem,
  getOrCreateMemberCart,
} from "./carts.ts";
import { buildCartTotals, calculateTotals, toCartItemRecord, toCartRecord } from "./totals.ts";
import { publicVouchers, requireValidVouchers } from "./vouchers.ts";

const getCartRecord: Handler = (request) => toCartRecord(getCart(request));

/** Only this request still finds a cart after its order. */
const getGuestCartRecord: Handler = (request) => {
  const cart = findGuestCart(request);
  if (!cart || !request.shop.orderedCarts.includes(cart)) return getCartRecord(request);
  const { items: _items, ...record } = toCartRecord(cart);
  return { ...record, is_active: false };
};

const getCartTotals: Handler = (request) => buildCartTotals(getCart(request), request.origin, request.member);

const addToCart: Handler = (request) => {
  const cart = getCartOfChangedItem(request);
  return toCartItemRecord(cart, addItemToCart(cart, toJsonObject(request.body.cartItem), request.shop));
};

const updateCartItem: Handler = (request) => {
  const cart = getCartOfChangedItem(request);
  const item = getCartItem(cart, request.params.itemId);
  const qty = toNumber(toJsonObject(request.body.cartItem).qty);
  assertQuantityAvailable({ ...item, qty });
  item.qty = qty;
  return toCartItemRecord(cart, item);
};

const removeCartItem: Handler = (request) => {
  const cart = getCart(request);
  const item = getCartItem(cart, request.params.itemId);
  cart.items = cart.items.filter((other) => other !== item);
  return true;
};

const removeCoupons: Handler = (request) => {
  const cart = getCart(request);
  if (cart.items.length === 0) {
    throw new RequestError(404, 'The "%1" Cart doesn\'t contain products.', [String(cart.id)]);
  }
  cart.coupons = [];
  return true;
};

const applyCoupons: Handler = (request) => {
  // The real back end saves the cart before it checks the codes, so a rejected code also removes the old vouchers.
  removeCoupons(request);
  const cart = getCart(request);
  const codes = (request.params.code ?? "").split(",").filter(Boolean);
  cart.coupons = requireValidVouchers(codes, calculateTotals(cart).subtotal).map(({ code }) => code);
  return true;
};

const suggestCoupons: Handler = (request) => {
  const { subtotal } = calculateTotals(getCart(request));
  return publicVouchers
    .filter(({ minimum }) => subtotal >= minimum)
    .map(({ code, title, description, isExclusive }, index) => ({
      code,
      title,
      description,
      sort_order: index + 1,
      discard: isExclusive ?? false,
    }));
};

export const cartHandlers = {
  CreateCartMine: (request) => getOrCreateMemberCart(request.shop, requireMember(request)).id,
  CreateGuestCart: ({ shop }) => createCart(shop).guestCartId,
  GetCartMine: getCartRecord,
  GetGuestCart: getGuestCartRecord,
  GetCartMineTotals: getCartTotals,
  GetGuestCartTotals: getCartTotals,
  AddItemToCartMine: addToCart,
  AddItemToGuestCart: addToCart,
  UpdateCartMineItem: updateCartItem,
  UpdateGuestCartItem: updateCartItem,
  DeleteItemFromCartMine: removeCartItem,
  DeleteItemFromGuestCart: removeCartItem,

  MergeCart: (request) => {
    const member = requireMember(request);
    const { shop } = request;
    const cartId = toNumber(request.params.cartId);
    const guestCart = shop.carts.find(({ id, memberId }) => id === cartId && memberId === undefined);
    if (!guestCart) throw new RequestError(404, "Keranjang tidak ditemukan.");
    const memberCart = getOrCreateMemberCart(shop, member);
    for (const item of guestCart.items) addItemUpToStock(memberCart, item, shop);
    // Replace the member's vouchers, because the guest's vouchers were chosen last.
    if (guestCart.coupons.length > 0) memberCart.coupons = guestCart.coupons;
    shop.carts = shop.carts.filter((cart) => cart !== guestCart);
    return true;
  },

  AddCouponToCartMine: applyCoupons,
  AddCouponToGuestCart: applyCoupons,
  DeleteCouponFromCartMine: removeCoupons,
  DeleteCouponFromGuestCart: removeCoupons,
  GetCartSuggestionCouponsMine: suggestCoupons,
  GetGuestCartSuggestionCoupons: suggestCoupons,

  ApplyLoyaltyPoint: (request) => {
    getCart(request).usesPoints = true;
    return true;
  },
  /** The application also sends this request for guests, who have no points. */
  RemoveLoyaltyPoint: ({ shop, member }) => {
    const cart = member && shop.carts.find(({ memberId }) => memberId === member.id);
    if (cart) cart.usesPoints = false;
    return true;
  },
} satisfies Handlers;
