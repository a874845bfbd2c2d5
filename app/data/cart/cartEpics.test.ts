import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import * as windows from "../../platform/inOneWindow";
import {
  addItemToCart,
  deleteItemFromCart,
  getCart,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectGetCart,
  selectUpdateCartItem,
  updateCartItem,
} from "../../state/cart";
import { applyLoyaltyPoint } from "../../state/checkout";
import { inTurn, refusal, type SentRequest, settled, testShop } from "../testShop";

const shirt = { sku: "S-1", qty: 1 };
const lostCart = refusal(404, "Current customer does not have an active cart.");
const mine = "rest/V1/carts/mine";

test.each([
  ["a lost cart is replaced once", [lostCart, { item_id: 9 }], { success: true }],
  ["a cart that stays lost is an error", [lostCart, lostCart], { success: false, error: { status: 404 } }],
])("%s", async (_name, answers, outcome) => {
  const { store, requests, sent } = testShop({
    [`POST ${mine}/items`]: inTurn(...answers),
    [`POST ${mine}`]: 42,
    "GET rest/V2/carts/mine": { id: 42, items: [] },
    "GET rest/V2/carts/mine/totals": {},
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("7");
  store.dispatch(addItemToCart(shirt));
  await settled();

  expect(sent().slice(0, 4)).toEqual([
    `POST ${mine}/items`,
    `POST ${mine}`,
    "GET rest/V2/carts/mine?on_cart=1",
    `POST ${mine}/items`,
  ]);
  expect(sent(/POST .*items/)).toHaveLength(2);
  expect(requests[3]?.body).toEqual({ cartItem: { ...shirt, quote_id: "42" } });
  expect(selectAddItemToCart(store.getState())).toMatchObject(outcome);
});

test.each([
  ["has come into the cart is there, and not called missing", refusal(504), 2, true],
  ["never arrived is told as not done", refusal(504), 1, false],
])("a product without an answer that %s", async (_name, answer, pieces, success) => {
  const inCart = (qty: number) => ({ id: 42, items: [{ item_id: 9, qty }] });
  const { store, sent } = testShop({
    "GET rest/V2/guest-carts/g1": inTurn(inCart(1), inCart(pieces)),
    "POST rest/V1/guest-carts/g1/items": answer,
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(getCart());
  await settled();
  store.dispatch(addItemToCart(shirt));
  await settled();
  expect(sent(/POST/)).toHaveLength(1);
  expect(selectAddItemToCart(store.getState()).success).toBe(success);
});

test.each([
  ["another product was added right before", [1], (add: () => void) => add(), [1, 2], false],
  ["a line was taken out right before", [1, 2], (_add: () => void, out: () => void) => out(), [2, 3], true],
])("where %s, a product without an answer is judged by that cart", async (_name, before, first, after, success) => {
  let lines = before;
  const cart = () => ({ id: 42, items: lines.map((item_id) => ({ item_id, qty: 1 })) });
  const { store } = testShop({
    "GET rest/V2/guest-carts/g1": cart,
    "DELETE rest/V1/guest-carts/g1/items/1": () => {
      lines = [2];
      return true;
    },
    "POST rest/V1/guest-carts/g1/items": ({ body }: SentRequest) => {
      lines = after;
      const { sku } = (body as { cartItem: { sku: string } }).cartItem;
      return sku === "LOST" ? refusal(504) : { item_id: 2 };
    },
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(getCart());
  await settled();
  first(
    () => store.dispatch(addItemToCart(shirt)),
    () => store.dispatch(deleteItemFromCart(1)),
  );
  store.dispatch(addItemToCart({ sku: "LOST", qty: 1 }));
  await settled();
  expect(selectAddItemToCart(store.getState()).success).toBe(success);
});

test.each([
  [
    "a quantity",
    "PUT",
    updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }),
    { item_id: 9, qty: 3 },
    selectUpdateCartItem,
  ],
  ["a removal", "DELETE", deleteItemFromCart(9), { item_id: 8, qty: 1 }, selectDeleteItemFromCart],
])("%s whose answer got lost is done when the cart shows it", async (_name, verb, change, line, select) => {
  let items = [line];
  const { store } = testShop({
    "GET rest/V2/guest-carts/g1": () => ({ id: 42, items }),
    [`${verb} rest/V1/guest-carts/g1/items/9`]: refusal(504),
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(change);
  await settled();
  expect(select(store.getState()).success).toBe(true);
  items = [{ item_id: 9, qty: 1 }];
  store.dispatch(change);
  await settled();
  expect(select(store.getState()).success).toBe(false);
});

test("nothing changes a cart that another window is ordering", async () => {
  let end = () => {};
  jest.spyOn(windows, "untilNoWindow").mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const { store, sent } = testShop({ [`DELETE ${mine}/loyalty/remove`]: true });
  CustomerHelper.setSignedIn(true);
  store.dispatch(applyLoyaltyPoint(false));
  await settled();
  expect(sent()).toEqual([]);
  end();
  await settled();
  expect(sent()).toHaveLength(1);
});

test("who signs in while the first cart is made finds the product in the member's", async () => {
  const { store, sent } = testShop({
    "POST rest/V1/guest-carts": () => {
      CustomerHelper.setSignedIn(true);
      return "g1";
    },
    [`POST ${mine}`]: 42,
    "GET rest/V2/carts/mine": { id: 42, items: [] },
    [`POST ${mine}/items`]: { item_id: 9 },
  });
  store.dispatch(addItemToCart(shirt));
  await settled();
  expect(sent(/POST/)).toEqual(["POST rest/V1/guest-carts", `POST ${mine}`, `POST ${mine}/items`]);
});

test("two items that a guest adds at once go into the same new cart", async () => {
  const { store, sent } = testShop({
    "POST rest/V1/guest-carts": "g1",
    "GET rest/V2/guest-carts/g1": { id: 42, items: [] },
    "POST rest/V1/guest-carts/g1/items": { item_id: 9 },
  });
  store.dispatch(addItemToCart(shirt));
  store.dispatch(addItemToCart({ sku: "S-2", qty: 1 }));
  await settled();

  expect(sent(/POST/)).toEqual([
    "POST rest/V1/guest-carts",
    "POST rest/V1/guest-carts/g1/items",
    "POST rest/V1/guest-carts/g1/items",
  ]);
});

test.each([
  ["is replaced when it was closed while the shop was open", refusal(404, "No such entity."), "g2"],
  ["stays when only the product is gone", { id: 42, items: [{ item_id: 9, qty: 1 }] }, "g1"],
])("a guest's cart %s", async (_name, former, inHand) => {
  const { store } = testShop({
    "POST rest/V1/guest-carts": "g2",
    "GET rest/V2/guest-carts/g1": former,
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": refusal(404, "The requested entity doesn't exist."),
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(addItemToCart(shirt));
  await settled();
  expect(CartHelper.cartId()).toBe(inHand);
  expect(selectAddItemToCart(store.getState()).success).toBe(inHand === "g2");
});

test("a guest who comes back has the same cart, and another once the back end has closed it", async () => {
  const answers: Record<string, unknown> = {
    "POST rest/V1/guest-carts": inTurn("g1", "g2"),
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 9, qty: 1 }] },
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": { item_id: 9 },
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  };
  const { store, sent } = testShop(answers);
  store.dispatch(addItemToCart(shirt));
  await settled();
  // The shop is closed and opened again.
  MemoryGateway.clear();
  CustomerHelper.setSignedIn(false);
  store.dispatch(getCart());
  await settled();
  expect(selectGetCart(store.getState()).data).toMatchObject({ id: 42, items: [{ item_id: 9 }] });

  answers["GET rest/V2/guest-carts/g1"] = refusal(404, "No such entity.");
  store.dispatch(getCart());
  await settled();
  store.dispatch(addItemToCart(shirt));
  await settled();
  expect(sent(/POST/).slice(-2)).toEqual(["POST rest/V1/guest-carts", "POST rest/V1/guest-carts/g2/items"]);
});
