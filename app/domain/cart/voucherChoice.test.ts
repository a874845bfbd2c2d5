import { canFollow, isShutOut, sortedVouchers, toggledVoucher } from "./voucherChoice";

const hemat = { code: "HEMAT", sort_order: 9 };
const ongkir = { code: "ONGKIR", sort_order: 10 };
const solo = { code: "SOLO", discard: true };
const offers = [hemat, ongkir, solo];

test("a voucher that stands alone takes the place of all others, and leaves them to the cart's own again", () => {
  expect(toggledVoucher(solo, ["HEMAT"], [])).toEqual(["SOLO"]);
  expect(offers.map((offer) => isShutOut(offer, offers, ["SOLO"]))).toEqual([true, true, false]);
  expect(toggledVoucher(solo, ["SOLO"], ["HEMAT"])).toEqual(["HEMAT"]);
  expect(toggledVoucher(hemat, ["hemat", "ONGKIR"], [])).toEqual(["ONGKIR"]);
});

test.each([
  ["ONGKIR", ["HEMAT"], false],
  ["HEMAT", ["ONGKIR"], true],
  ["ONGKIR", [], true],
  ["LAIN", ["HEMAT"], true],
])("the typed %s after %j: %s", (typed, chosen, expected) => expect(canFollow(typed, offers, chosen)).toBe(expected));

test("the cart's vouchers stand first", () => {
  expect(sortedVouchers(offers, ["ONGKIR"]).map(({ code }) => code)).toEqual(["ONGKIR", "HEMAT", "SOLO"]);
});
