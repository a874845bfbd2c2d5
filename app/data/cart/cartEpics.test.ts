import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { StorageGateway } from "../../gateway/StorageGateway";
import { appEvents } from "../../platform/appEvents";
import * as tabLock from "../../platform/tabLock";
import {
  addItemToCart,
  deleteItemFromCart,
  getCart,
  removeSoldOutItems,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectGetCart,
  selectUpdateCartItem,
  updateCartItem,
} from "../../state/cart";
import { applyLoyaltyPoint, setOrderProgress } from "../../state/checkout";
import { getProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { sendRequest } from "../sendRequest";
import {
  createErrorResponse,
  flushPendingWork,
  RawResponse,
  respondInTurn,
  type SentRequest,
  signInTestMember,
  testShop,
} from "../testShop";

const shirt = { sku: "S-1", qty: 1 };
const noActiveCart = createErrorResponse(404, "Pelanggan saat ini tidak memiliki keranjang aktif.");
const mine = "rest/V1/carts/mine";

test.each([
  ["creates a new cart once if the back end has closed the old one", [noActiveCart, { item_id: 9 }], { success: true }],
  [
    "shows an error if the new cart is closed, too",
    [noActiveCart, noActiveCart],
    { success: false, error: { status: 404 } },
  ],
])("%s", async (_name, responses, outcome) => {
  const { store, requests, sent } = testShop({
    [`POST ${mine}/items`]: respondInTurn(...responses),
    [`POST ${mine}`]: 42,
    "GET rest/V2/carts/mine": respondInTurn(noActiveCart, { id: 42, items: [] }),
    "GET rest/V2/carts/mine/totals": {},
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("7");
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();

  expect(sent().slice(0, 5)).toEqual([
    `POST ${mine}/items`,
    "GET rest/V2/carts/mine?on_cart=1",
    `POST ${mine}`,
    "GET rest/V2/carts/mine?on_cart=1",
    `POST ${mine}/items`,
  ]);
  expect(sent(/POST .*items/)).toHaveLength(2);
  expect(requests[4]?.body).toEqual({ cartItem: { ...shirt, quote_id: "42" } });
  expect(selectAddItemToCart(store.getState())).toMatchObject(outcome);
});

const outcomeUnknown = { success: false, error: { message: getString("changeOutcomeUnknown") } };
const itemPath = "rest/V1/guest-carts/g1/items/9";
const missingItem = { message: "The %1 Cart doesn't contain the %2 item.", parameters: ["42", 9] };
const itemIsMissing = new RawResponse(404, JSON.stringify(missingItem));

test.each([
  [
    "doesn't add a product twice",
    addItemToCart(shirt),
    "POST rest/V1/guest-carts/g1/items",
    [createErrorResponse(504)],
    outcomeUnknown,
    1,
  ],
  [
    "sends a quantity again",
    updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }),
    `PUT ${itemPath}`,
    [createErrorResponse(429), { item_id: 9 }],
    { success: true },
    2,
  ],
  [
    "accepts a removal if the item is gone at the second attempt",
    deleteItemFromCart(9),
    `DELETE ${itemPath}`,
    [createErrorResponse(504), itemIsMissing],
    { success: true },
    2,
  ],
  [
    "accepts a removal if another device has removed the item",
    deleteItemFromCart(9),
    `DELETE ${itemPath}`,
    [itemIsMissing],
    { success: true },
    1,
  ],
  [
    "shows that an item is gone if its quantity can't be changed",
    updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }),
    `PUT ${itemPath}`,
    [itemIsMissing],
    { success: false, error: { message: getString("cartItemGone") } },
    1,
  ],
  [
    "shows that the outcome of a removal is unknown after two attempts",
    deleteItemFromCart(9),
    `DELETE ${itemPath}`,
    [createErrorResponse(503)],
    outcomeUnknown,
    2,
  ],
  [
    "doesn't repeat a rejected removal",
    deleteItemFromCart(9),
    `DELETE ${itemPath}`,
    [createErrorResponse(400, "The item couldn't be removed from the quote.")],
    { success: false, error: { status: 400 } },
    1,
  ],
])("%s, and loads the cart again", async (_name, change, request, responses, outcome, requestCount) => {
  const { store, sent } = testShop({
    "GET rest/V2/guest-carts/g1": { id: 42, items: [] },
    [request]: respondInTurn(...responses),
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(change);
  await flushPendingWork();
  const slices = [selectAddItemToCart, selectUpdateCartItem, selectDeleteItemFromCart].map((select) =>
    select(store.getState()),
  );
  const changedSlice = slices.find(({ actionType }) => actionType);
  expect(changedSlice).toMatchObject(outcome);
  expect(sent(/POST|PUT|DELETE/)).toHaveLength(requestCount);
  const cartPath = "rest/V2/guest-carts/g1";
  expect(sent(/GET/)).toEqual([`GET ${cartPath}?on_cart=1`, `GET ${cartPath}/totals?on_cart=1`]);
});

test.each([
  ["the limit", { stock_item: { max_sale_qty: 1 } }, "Batas pembelian Rok: 1 buah."],
  ["that there is a limit if its value can't be loaded", createErrorResponse(503), getString("quantityTooHigh")],
])("after a quantity above the limit, shows %s", async (_name, stock, message) => {
  const { store } = testShop({
    [`PUT ${itemPath}`]: createErrorResponse(400, "The requested qty exceeds the maximum qty allowed in shopping cart"),
    "GET /rest/V1/stockStatuses/R-1": stock,
  });
  CartHelper.setGuestCartId("g1");
  CartHelper.setCart({ items: [{ item_id: 9, name: "Rok" }] } as Cart);
  store.dispatch(updateCartItem({ item_id: 9, sku: "R-1", qty: 2 }));
  await flushPendingWork();
  expect(selectUpdateCartItem(store.getState()).error).toMatchObject({ message });
});

test("doesn't repeat a change after a late response", async () => {
  const now = jest.spyOn(Date, "now");
  const timeOut = () => {
    now.mockReturnValue(Date.now() + 60_000);
    return createErrorResponse(504);
  };
  const { store, sent } = testShop({ [`PUT ${itemPath}`]: timeOut });
  CartHelper.setGuestCartId("g1");
  store.dispatch(updateCartItem({ item_id: 9, sku: "S-1", qty: 3 }));
  await flushPendingWork();
  expect(sent(/PUT/)).toHaveLength(1);
  expect(selectUpdateCartItem(store.getState())).toMatchObject(outcomeUnknown);
  now.mockRestore();
});

test.each([
  ["once after a 404", createErrorResponse(404, "No such entity."), setOrderProgress(), 1],
  ["once after an empty response", null, setOrderProgress(), 1],
  ["once after an empty list", [], setOrderProgress(), 1],
  ["never during the shopper's own order", createErrorResponse(404), setOrderProgress("ongoing"), 0],
  ["never before the new member's profile is loaded", createErrorResponse(404), getProfile(), 0],
  ["never after a failed request", createErrorResponse(503), setOrderProgress(), 0],
])("shows a message about a closed cart %s", async (_name, response, earlierAction, messageCount) => {
  const showMessage = jest.fn();
  const stopListening = appEvents.on("failure", showMessage);
  const { store } = testShop({
    "GET rest/V2/carts/mine": respondInTurn({ id: 42, items: [{ item_id: 9 }] }, response),
    "GET rest/V1/customers/me": new Promise(() => {}),
  });
  await signInTestMember();
  for (const action of [getCart(), earlierAction, getCart(), getCart()]) {
    store.dispatch(action);
    await flushPendingWork();
  }
  expect(showMessage).toHaveBeenCalledTimes(messageCount);
  stopListening();
});

test("delays changes while another browser tab orders the cart", async () => {
  let finishOrder = () => {};
  jest.spyOn(tabLock, "waitUntilUnlocked").mockReturnValueOnce(new Promise((resolve) => (finishOrder = resolve)));
  const { store, sent } = testShop({ [`DELETE ${mine}/loyalty/remove`]: true });
  CustomerHelper.setSignedIn(true);
  store.dispatch(applyLoyaltyPoint(false));
  await flushPendingWork();
  expect(sent()).toEqual([]);
  finishOrder();
  await flushPendingWork();
  expect(sent()).toHaveLength(1);
});

test("delays changes while the back end creates an order, even if the browser tab that sent it is gone", async () => {
  const { store, sent } = testShop({ [`DELETE ${mine}/loyalty/remove`]: true });
  const storage = new StorageGateway();
  const sentOrder = { state: "sent", cartId: "7", memberId: "", since: Date.now() };
  await storage.saveObject(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA, sentOrder);
  CustomerHelper.setSignedIn(true);
  store.dispatch(applyLoyaltyPoint(false));
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([]);
  await storage.clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toHaveLength(1);
});

test("adds the product to the member's cart if a guest signs in while a cart is being created", async () => {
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

test("adds two products of a new guest to the same cart", async () => {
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

const cartNotFound = createErrorResponse(404, "No such entity with %fieldName = %fieldValue");
const missingQuoteId = {
  message: '"%fieldName" is required. Enter and try again.',
  parameters: { fieldName: "quoteId" },
};
const notAvailable = createErrorResponse(400, "Product that you are trying to add is not available.");
const guestCart = { id: 42, items: [{ item_id: 9, qty: 1 }] };

test.each([
  ["replaces a guest's cart that was ordered", cartNotFound, { id: 42, is_active: false }, "g2"],
  ["replaces a guest's deleted cart", new RawResponse(400, JSON.stringify(missingQuoteId)), cartNotFound, "g2"],
  ["replaces a guest's deleted cart in a newer back end", notAvailable, cartNotFound, "g2"],
  [
    "replaces a guest's deleted cart if it can't be loaded at first",
    notAvailable,
    respondInTurn(createErrorResponse(503), cartNotFound),
    "g2",
  ],
  ["keeps a guest's cart if only the product is gone", cartNotFound, guestCart, "g1"],
  ["keeps a guest's cart if the product is sold out", notAvailable, guestCart, "g1"],
])("%s", async (_name, rejection, cartResponse, expectedCartId) => {
  const { store, sent } = testShop({
    "POST rest/V1/guest-carts": "g2",
    "GET rest/V2/guest-carts/g1": cartResponse,
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": rejection,
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  });
  CartHelper.setGuestCartId("g1");
  store.dispatch(addItemToCart(shirt));
  await jest.advanceTimersByTimeAsync(3000);
  expect(CartHelper.cartId()).toBe(expectedCartId);
  const isReplaced = expectedCartId === "g2";
  expect(selectAddItemToCart(store.getState()).success).toBe(isReplaced);
  expect(sent(/POST .*guest-carts$/)).toHaveLength(isReplaced ? 1 : 0);
});

test("keeps a guest's cart after a restart and after failed requests, until the back end has closed it", async () => {
  const cart = { id: 42, items: [{ item_id: 9, qty: 1 }] };
  const responses: Record<string, unknown> = {
    "POST rest/V1/guest-carts": respondInTurn("g1", "g2"),
    "GET rest/V2/guest-carts/g1": cart,
    "GET rest/V2/guest-carts/g2": { id: 43, items: [] },
    "POST rest/V1/guest-carts/g1/items": { item_id: 9 },
    "POST rest/V1/guest-carts/g2/items": { item_id: 10 },
  };
  const { store, sent } = testShop(responses);
  const loadItems = async () => {
    store.dispatch(getCart());
    await flushPendingWork();
    return selectGetCart(store.getState()).data?.items;
  };
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();

  MemoryGateway.clear();
  CustomerHelper.setSignedIn(false);
  expect(await loadItems()).toMatchObject([{ item_id: 9 }]);

  const noRoute = createErrorResponse(404, "No such route.");
  const cartClosed = createErrorResponse(404, "No such entity.");
  responses["GET rest/V2/guest-carts/g1"] = respondInTurn(noRoute, cart, cartClosed);
  expect(await loadItems()).toBeUndefined();
  expect(await loadItems()).toMatchObject([{ item_id: 9 }]);

  responses["POST rest/V1/guest-carts/g1/items"] = cartClosed;
  store.dispatch(addItemToCart(shirt));
  await flushPendingWork();
  expect(sent(/POST/).slice(-2)).toEqual(["POST rest/V1/guest-carts", "POST rest/V1/guest-carts/g2/items"]);
});

test("reaches the right total after removing several sold-out items", async () => {
  let cart = [7, 8, 9];
  let itemsInTotal = cart;
  // The back end reads the cart at the beginning of each request, and saves the total at the end.
  const removeItem = async ({ request }: SentRequest) => {
    const remainingItems = cart.filter((id) => !request.endsWith(`/${id}`));
    await flushPendingWork();
    cart = cart.filter((id) => remainingItems.includes(id));
    itemsInTotal = remainingItems;
    return true;
  };
  testShop({ [`DELETE ${itemPath}`]: removeItem, "DELETE rest/V1/guest-carts/g1/items/8": removeItem });
  CartHelper.setGuestCartId("g1");
  await sendRequest(removeSoldOutItems, [{ item_id: 8 }, { item_id: 9 }]);
  expect([cart, itemsInTotal]).toEqual([[7], [7]]);
});
