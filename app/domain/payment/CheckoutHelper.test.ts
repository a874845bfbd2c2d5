import { CheckoutHelper } from "./CheckoutHelper";

const voucher = (coupon_code: string, coupon_value: number) => JSON.stringify({ coupon_code, coupon_value });

const totals = {
  grand_total: 254999.5,
  base_grand_total: 255000,
  base_subtotal: 300000,
  discount_amount: -60000,
  shipping_amount: 15000,
  shipping_discount_amount: 10000,
  coupon_code: "HEMAT,ONGKIR",
  items: [
    { qty: 2, price: 150000, product: { price: 200000 } },
    { qty: 1, price: 90000, extension_attributes: { stock_status: false } },
    { qty: 1, price: 50000 },
  ],
  total_segments: [
    { code: "amasty_coupon_amount", value: [voucher("HEMAT", 20000), "no voucher", voucher("Ongkir murah", 5000)] },
    { code: "tavo_point_amount", value: 40000 },
  ],
  extension_attributes: {
    discount_detail: [
      { code: "HEMAT", amount: 20000.2 },
      { code: "OTHER", amount: 7 },
    ],
    applied_rule_values: `,{"9":[${voucher("HEMAT", 20000)}]},`,
    coupon_list: [{ code: "ONGKIR", title: "Ongkir murah" }],
    platform_fee_details: { value: 5000, label: "Biaya layanan" },
  },
};

test("formats the amounts of a checkout", () => {
  expect(new CheckoutHelper(totals)).toMatchObject({
    normalPrice: 450000,
    totalDiscount: 150000,
    totalBasePrice: "Rp 300.000",
    finalAmount: "Rp 255.000",
    rawFinalAmount: 255000,
    totalPromoAmount: 50000,
    totalPromo: "Rp 50.000",
    totalSaved: "Rp 60.000",
    discountShipping: "Rp 10.000",
    finalShippingFee: "Rp 5.000",
    tavoRewardAmount: "Rp 40.000",
    platformFeeValue: "Rp 5.000",
    platformFeeDesc: "",
  });
});

test("finds the applied vouchers, and skips unreadable ones", () => {
  expect(new CheckoutHelper(totals)).toMatchObject({
    completedCoupons: ["HEMAT", "ONGKIR"],
    appliedCouponsText: "HEMAT,Ongkir murah",
    appliedSpecificCoupon: ["ONGKIR"],
    appliedCouponMap: { 9: [{ coupon_code: "HEMAT", coupon_value: 20000 }] },
  });
});

test("calculates how much vouchers and points reduce the total", () => {
  const checkout = new CheckoutHelper(totals);
  expect(checkout.getTotalCouponAmount()).toBe(25000);
  expect(checkout.getCouponAmount()).toBe("15000");
  expect(checkout.getVoucherAmount(totals)).toBe("Rp 20.001");
  const withoutVouchers = { coupon_code: "", extension_attributes: { discount_detail: [{ amount: 7000 }] } };
  expect(checkout.getVoucherAmount(withoutVouchers)).toBe("Rp 0");
  expect(checkout.hasPromoDiscount()).toBe(true);
  expect(checkout.hasTavoPointApplied()).toBe(true);
});

test.each([
  ["missing totals", undefined],
  ["totals without vouchers, points or items", { total_segments: [{ code: "amasty_coupon_amount", value: null }] }],
])("has empty values for %s", (_name, record) => {
  const checkout = new CheckoutHelper(record);
  expect(checkout).toMatchObject({ ruleAmount: [], appliedCouponsText: "", appliedCouponMap: {}, rawFinalAmount: 0 });
  expect(checkout.hasTavoPointApplied()).toBe(false);
  expect(checkout.getCouponAmount()).toBe("0");
});
