import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { StorageGateway } from "../../gateway/StorageGateway";
import { appEvents } from "../../platform/appEvents";
import * as windows from "../../platform/tabLock";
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
import { applyLoyaltyPoint, setOrderProgress } from "../../state/checkout";
import { getProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { errorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../testShop";

const shirt = { sku: "S-1", qty: 1 };
const lostCart = errorResponse(404, "Current customer does not have an active cart.");
const mine = "rest/V1/carts/mine";

test.each([
  ["a lost cart is replaced once", [lostCart, { item_id: 9 }], { success: true }],
  ["a cart that stays lost is an error", [lostCart, lostCart], { success: false, error: { status: 404 } }],
])("%s", async (_name, answers, outcome) => {
  const { store, requests, sent } = testShop({
    [`POST ${mine}/items`]: respondInTurn(...answers),
    [`POST ${mine}`]: 42,
    "GET rest/V2/carts/mine": { id: 42, items: [] },
    "GET rest/V2/carts/mine/totals": {},
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("7");
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();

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

const outcomeUnknown = { success: false, error: { message: getString("changeOutcomeUnknown") } };
const line = "guest-carts/g1/items/9";

test.each([
  [
    "a product is not sent twice",
    addItemToCart(shirt),
    "POST guest-carts/g1/items",
    [errorResponse(504)],
    outcomeUnknown,
    1,
  ],
  [
    "a quantity is sent once more",
    updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }),
    `PUT ${line}`,
    [errorResponse(429), { item_id: 9 }],
    { success: true },
    2,
  ],
  [
    "a removal whose answer got lost is done when the line is gone",
    deleteItemFromCart(9),
    `DELETE ${line}`,
    [errorResponse(504), errorResponse(404)],
    { success: true },
    2,
  ],
  [
    "a removal that was never answered stays in doubt",
    deleteItemFromCart(9),
    `DELETE ${line}`,
    [errorResponse(503)],
    outcomeUnknown,
    2,
  ],
  [
    "a refusal is one",
    deleteItemFromCart(9),
    `DELETE ${line}`,
    [errorResponse(404, "Sudah tidak ada.")],
    { success: false, error: { status: 404 } },
    1,
  ],
])(
  "without an answer %s, and the cart shows what is in it now",
  async (_name, change, name, answers, outcome, times) => {
    const { store, sent } = testShop({
      "GET rest/V2/guest-carts/g1": { id: 42, items: [] },
      [name.replace(" ", " rest/V1/")]: respondInTurn(...answers),
    });
    CartHelper.setGuestCartId("g1");
    store.dispatch(change);
    await flushPendingWork();
    const slices = [selectAddItemToCart, selectUpdateCartItem, selectDeleteItemFromCart].map((select) =>
      select(store.getState()),
    );
    expect(slices.find(({ actionType }) => actionType)).toMatchObject(outcome);
    expect([sent(/POST|PUT|DELETE/).length, sent(/GET/).length]).toEqual([times, 2]);
  },
);

test("what was held up for long is not sent once more", async () => {
  const now = jest.spyOn(Date, "now");
  const timeOut = () => {
    now.mockReturnValue(Date.now() + 60_000);
    return errorResponse(504);
  };
  const { store, sent } = testShop({ [`PUT rest/V1/${line}`]: timeOut });
  CartHelper.setGuestCartId("g1");
  store.dispatch(updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }));
  await flushPendingWork();
  expect(sent(/PUT/)).toHaveLength(1);
  expect(selectUpdateCartItem(store.getState())).toMatchObject(outcomeUnknown);
  now.mockRestore();
});

test.each([
  ["by a 404 is told as closed, once", errorResponse(404, "No such entity."), setOrderProgress(), 1],
  ["by nothing is told as closed, once", null, setOrderProgress(), 1],
  ["by an empty list is told as closed, once", [], setOrderProgress(), 1],
  ["by a 404 under an own order needs no word", errorResponse(404), setOrderProgress("ongoing"), 0],
  ["by a 404 before the new member is known needs no word", errorResponse(404), getProfile(), 0],
  ["by trouble is still there", errorResponse(503), setOrderProgress(), 0],
])("a filled cart that is answered %s", async (_name, answer, before, told) => {
  const report = jest.fn();
  const stop = appEvents.on("failure", report);
  const { store } = testShop({
    "GET rest/V2/carts/mine": respondInTurn({ id: 42, items: [{ item_id: 9 }] }, answer),
    "GET rest/V1/customers/me": new Promise(() => {}),
  });
  await signInTestMember();
  for (const action of [getCart(), before, getCart(), getCart()]) {
    store.dispatch(action);
    await flushPendingWork();
  }
  expect(report).toHaveBeenCalledTimes(told);
  stop();
});

test("nothing changes a cart that another window is ordering", async () => {
  let end = () => {};
  jest.spyOn(windows, "waitForOtherTabs").mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const { store, sent } = testShop({ [`DELETE ${mine}/loyalty/remove`]: true });
  CustomerHelper.setSignedIn(true);
  store.dispatch(applyLoyaltyPoint(false));
  await flushPendingWork();
  expect(sent()).toEqual([]);
  end();
  await flushPendingWork();
  expect(sent()).toHaveLength(1);
});

test("nothing changes a cart whose order is at work, though the window that has sent it is gone", async () => {
  const { store, sent } = testShop({ [`DELETE ${mine}/loyalty/remove`]: true });
  const storage = new StorageGateway();
  await storage.saveObject(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA, { cartId: "7", memberId: "", since: Date.now() });
  CustomerHelper.setSignedIn(true);
  store.dispatch(applyLoyaltyPoint(false));
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([]);
  await storage.clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  await jest.advanceTimersByTimeAsync(1000);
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
  await flushPendingWork();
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
  await flushPendingWork();

  expect(sent(/POST/)).toEqual([
    "POST rest/V1/guest-carts",
    "POST rest/V1/guest-carts/g1/items",
    "POST rest/V1/guest-carts/g1/items",
  ]);
});

test.each([
  ["is replaced when it was closed while the shop was open", errorResponse(404, "No such entity."), "g2"],
  ["stays when only the product is gone", { id: 42, items: [{ item_id: 9, qty: 1 }] }, "g1"],
])("a guest's cart %s", async (_name, former, inHand) => {
  const { store } = testShop({
    "POST rest/V1/guest-carts": "g2",
    "GET rest/V2/guest-carts/g1": former,
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": errorResponse(404, "The requested entity doesn't exist."),
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();
  expect(CartHelper.cartId()).toBe(inHand);
  expect(selectAddItemToCart(store.getState()).success).toBe(inHand === "g2");
});

test("a guest who comes back has the same cart, also after a failure of the back end, and another once it is closed", async () => {
  const answers: Record<string, unknown> = {
    "POST rest/V1/guest-carts": respondInTurn("g1", "g2"),
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 9, qty: 1 }] },
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": { item_id: 9 },
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  };
  const { store, sent } = testShop(answers);
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();
  // The application is closed and opened again.
  MemoryGateway.clear();
  CustomerHelper.setSignedIn(false);
  store.dispatch(getCart());
  await flushPendingWork();
  expect(selectGetCart(store.getState()).data).toMatchObject({ id: 42, items: [{ item_id: 9 }] });

  const cart = answers["GET rest/V2/guest-carts/g1"];
  answers["GET rest/V2/guest-carts/g1"] = respondInTurn(
    errorResponse(404, "No such route."),
    cart,
    errorResponse(404, "No such entity."),
  );
  for (const items of [undefined, [{ item_id: 9 }]]) {
    store.dispatch(getCart());
    await flushPendingWork();
    expect(selectGetCart(store.getState()).data?.items).toEqual(items && [expect.objectContaining(items[0])]);
  }
  answers["POST rest/V1/guest-carts/g1/items"] = errorResponse(404, "No such entity.");
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();
  expect(sent(/POST/).slice(-2)).toEqual(["POST rest/V1/guest-carts", "POST rest/V1/guest-carts/g2/items"]);
});
