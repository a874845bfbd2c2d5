import { ReducerHelper } from "../../../state/ReducerHelper";
import { getCartStatus, getFreeShippingProgress, parseRecommendationId } from "./cartRules";

const offer = {
  enable_free_shipping: 1,
  minimum_order_amount: 300_000,
  free_shipping_message: "Tambah %1 lagi, hanya %1",
  free_shipping_success_message: "Gratis ongkir",
};
// Only the first "%1" stands for the missing amount.
const missing = (amount: string) => ({ isReached: false, message: `Tambah ${amount} lagi, hanya %1` });

test.each([
  ["is one rupiah away", offer, 299_999, missing("Rp 1")],
  ["is reached exactly", offer, 300_000, { isReached: true, message: "Gratis ongkir" }],
  ["isn't offered if it is switched off", { ...offer, enable_free_shipping: 0 }, 400_000, undefined],
  ["isn't offered if the setting is missing", { ...offer, enable_free_shipping: undefined }, 400_000, undefined],
])("free delivery %s", (_name, extension_attributes, total, shown) => {
  const configs = [{ id: 2 }, { id: 1, extension_attributes }];
  expect(getFreeShippingProgress(configs, total)).toEqual(shown);
});

test.each([
  ["is still loading while its owner is unknown", "pending", "loading"],
  ["has failed to load while items that a member added as a guest are missing", "failed", "failed"],
  ["is empty if its owner is known and no items are missing", "done", "empty"],
] as const)("a cart that the back end doesn't find %s", (_name, merge, expected) => {
  const slice = ReducerHelper.baseReducer();
  const totals = { ...slice, data: undefined, error: { status: 404, message: "", code: 0 } };
  expect(getCartStatus({ ...slice, data: undefined }, totals, merge)).toBe(expected);
});

test.each([
  ["a paragraph", "<p>rec-1</p>", "rec-1"],
  ["a paragraph without text", "<p><br/></p>", ""],
])("reads the id of a recommendation from %s", (_name, text, id) => {
  expect(parseRecommendationId({ children: [{ children: [{ text: { text } }] }] })).toBe(id);
});
