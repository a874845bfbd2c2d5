import { addTypedVoucher, isVoucherBlocked, listVouchersAppliedFirst, toggleVoucher } from "./voucherChoice";

const hemat = { code: "HEMAT", sort_order: 9 };
const ongkir = { code: "ONGKIR", sort_order: 10 };
const solo = { code: "SOLO", discard: true };
const offers = [hemat, ongkir, solo];

test("a voucher that stands alone takes the place of all others, and leaves them to the cart's own again", () => {
  expect(toggleVoucher(solo, ["HEMAT"], [])).toEqual(["SOLO"]);
  expect(offers.map((offer) => isVoucherBlocked(offer, offers, ["SOLO"]))).toEqual([true, true, false]);
  expect(toggleVoucher(solo, ["SOLO"], ["HEMAT"])).toEqual(["HEMAT"]);
  expect(toggleVoucher(hemat, ["hemat", "ONGKIR"], [])).toEqual(["ONGKIR"]);
});

test.each([
  ["joins the others", "ongkir", ["HEMAT"], ["HEMAT", "ONGKIR"]],
  ["is there already", "hemat", ["HEMAT"], ["HEMAT"]],
  ["stands alone", "SOLO", ["HEMAT"], ["SOLO"]],
  ["is kept out by one that stands alone", "HEMAT", ["SOLO"], undefined],
  ["isn't on offer", "KHUSUS", ["SOLO"], ["SOLO", "KHUSUS"]],
])("a typed code that %s", (_name, typed, chosen, expected) =>
  expect(addTypedVoucher(typed, offers, chosen)).toEqual(expected),
);

test("the cart's vouchers stand first, also one that isn't on offer", () => {
  expect(listVouchersAppliedFirst(offers, ["KHUSUS", "ongkir"]).map(({ code }) => code)).toEqual([
    "KHUSUS",
    "ONGKIR",
    "HEMAT",
    "SOLO",
  ]);
});
