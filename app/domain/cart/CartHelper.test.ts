import { MemoryGateway } from "../../gateway/MemoryGateway";
import { CustomerHelper } from "../member/CustomerHelper";
import { Cart } from "./Cart";
import { CartHelper, type CartRecord } from "./CartHelper";

beforeEach(() => MemoryGateway.clear());

describe("cartId", () => {
  test("returns the guest's cart until the cart is reset", () => {
    expect(CartHelper.hasCart()).toBe(false);
    CartHelper.setGuestCartId("g1");
    CartHelper.setQuoteId("42");
    expect(CartHelper.cartId()).toBe("g1");

    const cart = new Cart();
    CartHelper.setCart(cart);
    CartHelper.resetCart();
    expect(CartHelper.hasCart()).toBe(false);
    expect(CartHelper.cart()).toBe(cart);
  });

  test("returns the member's cart after signing in, as soon as it has been loaded", () => {
    CartHelper.setGuestCartId("g1");
    CustomerHelper.setSignedIn(true);
    expect(CartHelper.cartId()).toBe("");
    CartHelper.setQuoteId("42");
    expect(CartHelper.cartId()).toBe("42");
  });
});

const sections = [
  { items: [{ items: [{ item_id: 9, qty: 2 }] }, {}] },
  {},
  { items: [{ items: [{ item_id: 10, qty: 1 }] }] },
];

test("formats the amounts of the totals", () => {
  const totals = { original_subtotal: 400000, subtotal: 300000, discount_amount: -50000, grand_total: 240000.5 };
  expect(new CartHelper({ ...totals, shipping_discount_amount: 10000 })).toMatchObject({
    discountAmount: "Rp 50.000",
    totalDiscount: 100000,
    promoAmount: "Rp 100.000",
    finalAmount: "Rp 400.000",
    rawFinalAmount: 240001,
    totalPromoAmount: 50000,
    totalSaved: "Rp 60.000",
  });
  expect(new CartHelper({ original_subtotal: 0, base_grand_total: 329000 }).finalAmount).toBe("Rp 329.000");
  expect(new CartHelper({})).toMatchObject({ promoAmount: "Rp 0", platformFee: undefined, platformFeeValue: "" });
  expect(new CartHelper(new Cart())).toMatchObject({ platformFee: {}, platformFeeValue: "Rp 0" });
  expect(new CartHelper()).toMatchObject({ finalAmount: "", rawFinalAmount: 0 });
});

test.each<[string, CartRecord, string]>([
  ["sections of items", { discount_amount: -10000, items: sections }, "3334"],
  ["an empty cart", { discount_amount: -10000, items: [] }, "0"],
])("divides the discount by the number of products in %s", (_name, cart, amount) =>
  expect(new CartHelper(cart).getCouponAmount()).toBe(amount),
);

test("finds the applied vouchers and their total discount", () => {
  const cart = {
    coupon_applied: ["", "HEMAT10"],
    discount_detail: [
      { code: "HEMAT10", amount: 9999.5 },
      { code: "LAIN", amount: 5000 },
    ],
  };
  const helper = new CartHelper(cart);
  expect(helper.appliedCouponsText).toBe("HEMAT10");
  expect(helper.getVoucherAmount(cart)).toBe("Rp 10.000");
  expect(helper.getVoucherAmount()).toBe("Rp 0");
  expect(new CartHelper({ coupon_applied: [""] }).hasPromoDiscount()).toBe(false);
});

test("finds the vouchers of a product in JSON text with commas around it, and none in unreadable text", () => {
  const helper = new CartHelper();
  helper.convertToMap(',{"9":[{"coupon_code":"HEMAT10"}]},');
  expect(helper.getAppliedVoucherForProduct("9")).toEqual([{ coupon_code: "HEMAT10" }]);
  helper.convertToMap('{"9":');
  expect(helper.getAppliedVoucherForProduct("9")).toEqual([]);
});

test("lists the products of all sections in their order", () => {
  expect(CartHelper.getProductInCartItemList(sections).map((product) => product.item_id)).toEqual([9, 10]);
  expect(CartHelper.getProductInCartItemList()).toEqual([]);
});
