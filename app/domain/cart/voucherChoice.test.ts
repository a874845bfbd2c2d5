import {
  addTypedVoucher,
  applyVoucherChoice,
  isVoucherBlocked,
  listVouchersAppliedFirst,
  toggleVoucher,
} from "./voucherChoice";

const hemat = { code: "HEMAT", sort_order: 9 };
const ongkir = { code: "ONGKIR", sort_order: 10 };
const solo = { code: "SOLO", discard: true };
const offers = [hemat, ongkir, solo];

test("a voucher with `discard` replaces all others, and the cart's vouchers return when it is deselected", () => {
  expect(toggleVoucher(solo, ["HEMAT"], [])).toEqual(["SOLO"]);
  expect(offers.map((offer) => isVoucherBlocked(offer, offers, ["SOLO"]))).toEqual([true, true, false]);
  expect(toggleVoucher(solo, ["SOLO"], ["HEMAT"])).toEqual(["HEMAT"]);
});

test("deselects a voucher whose code was typed in lower case", () => {
  expect(toggleVoucher(hemat, ["hemat", "ONGKIR"], [])).toEqual(["ONGKIR"]);
});

test.each([
  ["can be combined with the others", "ongkir", ["HEMAT"], ["HEMAT", "ONGKIR"]],
  ["has already been chosen", "hemat", ["HEMAT"], ["HEMAT"]],
  ["can't be combined with others", "SOLO", ["HEMAT"], ["SOLO"]],
  ["is blocked by a voucher with `discard`", "HEMAT", ["SOLO"], undefined],
  ["isn't on offer", "KHUSUS", ["SOLO"], ["SOLO", "KHUSUS"]],
])("handles a typed code that %s", (_name, typed, chosen, expected) =>
  expect(addTypedVoucher(typed, offers, chosen)).toEqual(expected),
);

test("lists the cart's vouchers first, also if they aren't on offer", () => {
  expect(listVouchersAppliedFirst(offers, ["KHUSUS", "ongkir"]).map(({ code }) => code)).toEqual([
    "KHUSUS",
    "ONGKIR",
    "HEMAT",
    "SOLO",
  ]);
});

test("updates a choice if vouchers of the cart have ended or were added on another device", () => {
  const choice = { chosen: ["HABIS", "HEMAT", "ONGKIR"], previouslyApplied: ["habis", "HEMAT"] };
  expect(applyVoucherChoice(["hemat", "LAIN"], choice)).toEqual(["LAIN", "HEMAT", "ONGKIR"]);
});
