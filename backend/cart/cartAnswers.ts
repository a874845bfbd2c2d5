import { type Answer, type Answers, fieldsOf, numberOf, Refusal, signedIn } from "../answer.ts";
import { addItem, bringLine, cartOf, checkQuantity, lineOf, newCart } from "./carts.ts";
import { cartRecord, cartTotals, lineRecord, sumUp } from "./totals.ts";
import { redeem, vouchers } from "./vouchers.ts";

const readCart: Answer = (call) => cartRecord(cartOf(call));
const readTotals: Answer = (call) => cartTotals(cartOf(call), call.origin, call.member);

const addToCart: Answer = (call) => {
  const cart = cartOf(call);
  return lineRecord(cart, addItem(cart, fieldsOf(call.body.cartItem), call.shop));
};

const updateLine: Answer = (call) => {
  const cart = cartOf(call);
  const line = lineOf(cart, call.params.itemId);
  const qty = numberOf(fieldsOf(call.body.cartItem).qty);
  checkQuantity({ ...line, qty });
  line.qty = qty;
  return lineRecord(cart, line);
};

const removeLine: Answer = (call) => {
  const cart = cartOf(call);
  const line = lineOf(cart, call.params.itemId);
  cart.lines = cart.lines.filter((other) => other !== line);
  return true;
};

const applyCoupons: Answer = (call) => {
  const cart = cartOf(call);
  const { subtotal } = sumUp(cart);
  cart.coupons = redeem((call.params.code ?? "").split(",").filter(Boolean), subtotal).map(({ code }) => code);
  return cart.coupons.join(",");
};

const removeCoupons: Answer = (call) => {
  cartOf(call).coupons = [];
  return true;
};

const suggestCoupons: Answer = (call) => {
  const { subtotal } = sumUp(cartOf(call));
  return vouchers
    .filter(({ minimum }) => subtotal >= minimum)
    .map(({ code, title, description, alone }, place) => ({
      code,
      title,
      description,
      sort_order: place + 1,
      discard: alone ?? false,
    }));
};

export const cartAnswers = {
  CreateCartMine: (call) => {
    const { id } = signedIn(call);
    return (call.shop.carts.find(({ memberId }) => memberId === id) ?? newCart(call.shop, id)).id;
  },
  CreateGuestCart: ({ shop }) => newCart(shop).guestId,
  GetCartMine: readCart,
  GetGuestCart: readCart,
  GetCartMineTotals: readTotals,
  GetGuestCartTotals: readTotals,
  AddItemToCartMine: addToCart,
  AddItemToGuestCart: addToCart,
  UpdateCartMineItem: updateLine,
  UpdateGuestCartItem: updateLine,
  DeleteItemFromCartMine: removeLine,
  DeleteItemFromGuestCart: removeLine,

  /** Moves the guest's items into the member's cart. The guest's vouchers are the newest choice and replace the member's. */
  MergeCart: (call) => {
    const member = signedIn(call);
    const { shop } = call;
    const guest = shop.carts.find(({ id, memberId }) => id === numberOf(call.params.cartId) && memberId === undefined);
    if (!guest) throw new Refusal(404, "Keranjang tidak ditemukan.");
    const own = shop.carts.find(({ memberId }) => memberId === member.id) ?? newCart(shop, member.id);
    for (const line of guest.lines) bringLine(own, line, shop);
    if (guest.coupons.length > 0) own.coupons = guest.coupons;
    shop.carts = shop.carts.filter((cart) => cart !== guest);
    return true;
  },

  AddCouponToCartMine: applyCoupons,
  AddCouponToGuestCart: applyCoupons,
  DeleteCouponFromCartMine: removeCoupons,
  DeleteCouponFromGuestCart: removeCoupons,
  GetCartSuggestionCouponsMine: suggestCoupons,
  GetGuestCartSuggestionCoupons: suggestCoupons,

  ApplyLoyaltyPoint: (call) => {
    cartOf(call).usesPoints = true;
    return true;
  },
  RemoveLoyaltyPoint: ({ shop, member }) => {
    const cart = member && shop.carts.find(({ memberId }) => memberId === member.id);
    if (cart) cart.usesPoints = false;
    return true;
  },
} satisfies Answers;
