import { ReducerHelper } from "../../../state/ReducerHelper";
import { getCartItems, getCartStatus, getFreeShippingProgress, parseRecommendationId } from "./cartRules";

const offer = {
  enable_free_shipping: 1,
  minimum_order_amount: 300_000,
  free_shipping_message: "Tambah %1 lagi, hanya %1",
  free_shipping_success_message: "Gratis ongkir",
};
const missing = (amount: string) => ({ isReached: false, message: `Tambah ${amount} lagi, hanya %1` });

test.each([
  ["is one rupiah away", offer, 299_999, missing("Rp 1")],
  ["is reached exactly", offer, 300_000, { isReached: true, message: "Gratis ongkir" }],
  ["is switched off", { ...offer, enable_free_shipping: 0 }, 400_000, undefined],
  ["is switched off by a missing switch", { ...offer, enable_free_shipping: undefined }, 400_000, undefined],
])("free delivery %s", (_name, extension_attributes, total, shown) => {
  const configs = [{ id: 2 }, { id: 1, extension_attributes }];
  expect(getFreeShippingProgress(configs, total)).toEqual(shown);
});

test.each([
  ["of nobody known is waited for", "pending", "loading"],
  ["of a member who had more as a guest, is not called empty", "incomplete", "failed"],
  ["of a known owner is empty", "ready", "empty"],
] as const)("a cart that the back end doesn't find, %s", (_name, owner, expected) => {
  const slice = ReducerHelper.baseReducer();
  const totals = { ...slice, data: undefined, error: { status: 404, message: "", code: 0 } };
  expect(getCartStatus({ ...slice, data: undefined }, totals, owner)).toBe(expected);
});

test("an entry of the totals takes over what the cart tells of the same line", () => {
  const totals = { items: [{ item_id: 0 }, { item_id: 7, name: "Blus", extension_attributes: { a: 1, b: 1 } }] };
  const lines = { items: [{ item_id: 7, name: "Lain", extension_attributes: { b: 2 }, product: { id: 1 } }] };
  expect(getCartItems(totals, lines)).toEqual([
    { item_id: 0 },
    { item_id: 7, name: "Blus", extension_attributes: { a: 1, b: 2 }, product: { id: 1 } },
  ]);
});

test.each([
  ["a paragraph", "<p>rec-1</p>", "rec-1"],
  ["nothing but tags", "<p><br/></p>", ""],
])("a recommendation's id in %s", (_name, text, id) => {
  expect(parseRecommendationId({ children: [{ children: [{ text: { text } }] }] })).toBe(id);
});
