import { MEMORY_GATEWAY } from "../config/storageKeys";
import { getSavedOrders, type SavedOrder, saveOrder } from "../data/checkout/savedOrders";
import { selectCheckoutChoices, updateCheckoutChoices } from "../data/checkoutChoices";
import { signOut } from "../data/signOut";
import { createErrorResponse, flushPendingWork, restartApp, signInTestMember, testShop } from "../data/testShop";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { StorageGateway } from "../gateway/StorageGateway";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { addItemToCart } from "../state/cart";
import { resumeSavedOrder } from "./resumeSavedOrder";

const { SELECTED_CHECKOUT_DATA, USER_ID } = MEMORY_GATEWAY;
const storage = new StorageGateway();

const placedOrder = { orderId: 77, guestEmail: "ani@contoh.id" };
const orderFields = { total: 165_000, paymentMethod: { code: "nobu_payment", title: "QRIS" } };
const memberOrder = { ...orderFields, cartId: "5", memberId: "57" };
const guestOrder = { ...orderFields, cartId: "g1", memberId: "", guestEmail: "ani@contoh.id" };
const closedCart = createErrorResponse(404);
const openCart = { id: 5, items: [] };
const respondSlowly = (response: unknown) => () => new Promise((resolve) => setTimeout(resolve, 7000, response));
const createOrderList = (grand_total: number) => ({ items: [{ entity_id: 91, grand_total }], total_count: 1 });
const orderListScreen = [Routes.OrderListing, { notice: "orderOutcomeUnknown" }];
const orderSearchScreen = [Routes.TrackOrders, { email: "ani@contoh.id", notice: "orderNumberInEmail" }];

const save = (order: Partial<SavedOrder>) =>
  saveOrder({ state: order.orderId === undefined ? "sent" : "placed", ...order });

type LaunchScenario = {
  savedOrder?: Partial<SavedOrder>;
  isGuest?: boolean;
  cart: unknown;
  orderList?: unknown;
  /** Whether the checkout choices are deleted, because their cart has been ordered. */
  deletesChoices?: boolean;
};

test.each<[string, LaunchScenario, navigation: unknown]>([
  ["no screen without a saved order", { cart: openCart }, undefined],
  ["no screen for an order without any number", { savedOrder: { state: "open" }, cart: openCart }, undefined],
  ["an order that isn't paid yet", { savedOrder: placedOrder, cart: openCart }, [Routes.CheckoutFinal, placedOrder]],
  [
    "no screen for an order that the shopper has closed",
    { savedOrder: { ...placedOrder, state: "closed" }, cart: openCart },
    undefined,
  ],
  [
    "an order whose response got lost, although the list of orders is slow",
    {
      savedOrder: memberOrder,
      cart: closedCart,
      orderList: respondSlowly(createOrderList(165_000)),
      deletesChoices: true,
    },
    [Routes.CheckoutFinal, { orderId: 91, total: 165_000 }],
  ],
  [
    "the list if the newest order has another total",
    { savedOrder: memberOrder, cart: closedCart, orderList: createOrderList(9), deletesChoices: true },
    orderListScreen,
  ],
  [
    "the order search for a guest's order",
    { savedOrder: guestOrder, cart: { id: 5, is_active: false }, isGuest: true, deletesChoices: true },
    orderSearchScreen,
  ],
  [
    "the order search for a guest who has signed in since",
    { savedOrder: guestOrder, cart: closedCart },
    orderSearchScreen,
  ],
  [
    "no screen if there is no order, because the cart is still open",
    { savedOrder: memberOrder, cart: openCart },
    undefined,
  ],
  [
    "no screen if a guest's cart is still open, although the member has another one",
    { savedOrder: guestOrder, cart: openCart },
    undefined,
  ],
  ["the list if the outcome is unknown", { savedOrder: memberOrder, cart: createErrorResponse(504) }, orderListScreen],
  [
    "no screen if the shopper already knows that the outcome is unknown",
    { savedOrder: { ...memberOrder, state: "unknown" }, cart: createErrorResponse(504) },
    undefined,
  ],
])(
  "opens at the next app launch: %s",
  async (_name, { savedOrder, isGuest = false, cart, orderList = {}, deletesChoices = false }, navigation) => {
    const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
    const isGuestOrder = savedOrder?.cartId === guestOrder.cartId;
    const { store } = testShop({
      "GET rest/V2/carts/mine": isGuestOrder ? { id: 6, items: [] } : cart,
      "GET rest/V2/guest-carts/g1": cart,
      "GET rest/V1/orders/mine": orderList,
    });
    CustomerHelper.setSignedIn(!isGuest);
    CustomerHelper.setUserId(isGuest ? "" : "57");
    CartHelper.setQuoteId(isGuestOrder ? "6" : "5");
    CartHelper.setGuestCartId("g1");
    await storage.clear(SELECTED_CHECKOUT_DATA);
    await flushPendingWork();
    if (savedOrder) save(savedOrder);
    jest.advanceTimersByTime(1);
    updateCheckoutChoices({ storeCode: "JKT02" });
    void resumeSavedOrder();
    await jest.advanceTimersByTimeAsync(30_000);
    expect([navigate.mock.lastCall]).toMatchObject([navigation]);
    expect(selectCheckoutChoices(store.getState())?.storeCode).toBe(deletesChoices ? undefined : "JKT02");
  },
);

test.each([
  ["from some hours ago", -5],
  ["with a future time, because the clock was changed", 5],
])("shows once that the outcome is unknown, without polling for an order %s", async (_name, hours) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const { sent } = testShop({ "GET rest/V2/carts/mine": createErrorResponse(504) });
  CustomerHelper.setSignedIn(true);
  CustomerHelper.setUserId("57");
  await storage.saveObject(SELECTED_CHECKOUT_DATA, {
    state: "sent",
    ...memberOrder,
    since: Date.now() + hours * 3_600_000,
  });
  await resumeSavedOrder();
  await resumeSavedOrder();
  expect(navigate.mock.calls).toEqual([orderListScreen]);
  expect(sent(/carts/)).toHaveLength(2);
});

test.each([
  ["opens the member's own order", 57, [Routes.CheckoutFinal, { orderId: 77 }]],
  ["doesn't open another member's order", 58, undefined],
])("at app launch, %s", async (_name, id, navigation) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  testShop({});
  await storage.clear(SELECTED_CHECKOUT_DATA);
  save({ ...memberOrder, orderId: 77 });
  // Before `checkSignedIn`, the application doesn't know the member's id.
  jest.spyOn(CustomerHelper, "checkSignedIn").mockImplementationOnce(async () => {
    CustomerHelper.setUserId(id);
    return true;
  });
  await resumeSavedOrder();
  expect([navigate.mock.lastCall]).toMatchObject([navigation]);
});

test.each([
  ["opens the member's own order", "57", [Routes.CheckoutFinal, { orderId: 77 }]],
  ["doesn't open another member's order", "58", undefined],
])("while the member's profile is loading slowly, %s", async (_name, savedId, navigation) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  testShop({});
  await storage.clear(SELECTED_CHECKOUT_DATA);
  await storage.saveString(USER_ID, savedId);
  save({ ...memberOrder, orderId: 77 });
  const checkSignedIn = jest.spyOn(CustomerHelper, "checkSignedIn").mockReturnValue(new Promise(() => {}));
  void resumeSavedOrder();
  await jest.advanceTimersByTimeAsync(2000);
  checkSignedIn.mockRestore();
  await storage.clear(USER_ID);
  expect([navigate.mock.lastCall]).toMatchObject([navigation]);
});

test("neither opens nor keeps an order if the member signs out while its number is being looked up", async () => {
  testShop({
    "GET rest/V2/carts/mine": closedCart,
    "GET rest/V1/orders/mine": respondSlowly(createOrderList(165_000)),
  });
  CustomerHelper.setSignedIn(true);
  CustomerHelper.setUserId("57");
  await storage.clear(SELECTED_CHECKOUT_DATA);
  save(memberOrder);
  void resumeSavedOrder();
  await jest.advanceTimersByTimeAsync(5000);
  signOut();
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(navigate).not.toHaveBeenCalled();
  expect(getSavedOrders()).toEqual([]);
});

test("opens no screen if another browser tab has received the order number meanwhile", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  testShop({});
  await storage.clear(SELECTED_CHECKOUT_DATA);
  save(memberOrder);
  jest.spyOn(CustomerHelper, "checkSignedIn").mockImplementationOnce(async () => {
    save({ ...memberOrder, orderId: 91 });
    return true;
  });
  await resumeSavedOrder();
  expect(navigate).not.toHaveBeenCalled();
});

test("adds a product to the next cart while an order is pending after a restart", async () => {
  const profile = Promise.withResolvers();
  let cart: unknown = openCart;
  const cartsWithProduct: unknown[] = [];
  testShop({
    "GET rest/V1/customers/me": profile.promise,
    "GET rest/V2/carts/mine": () => cart,
    "POST rest/V1/carts/mine": () => {
      cart = { id: 6, items: [] };
      return 6;
    },
    "POST rest/V1/carts/mine/items": () => cartsWithProduct.push(cart),
  });
  await signInTestMember();
  await storage.clear(SELECTED_CHECKOUT_DATA);
  save(memberOrder);
  const store = restartApp();
  void resumeSavedOrder();
  store.dispatch(addItemToCart({ sku: "S-1", qty: 1, product_option: {} }));
  await flushPendingWork();
  profile.resolve({ id: 57 });
  await jest.advanceTimersByTimeAsync(5000);
  cart = closedCart;
  await jest.advanceTimersByTimeAsync(25_000);
  expect(cartsWithProduct).toEqual([{ id: 6, items: [] }]);
});
