import { MEMORY_GATEWAY } from "../config/storageKeys";
import { wasPaidRecently } from "../data/checkout/recentPayments";
import { deleteSavedOrder, findSavedOrder, saveOrder } from "../data/checkout/savedOrders";
import { createErrorResponse, flushPendingWork, respondInTurn, type SentRequest, testShop } from "../data/testShop";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { PushHelper } from "./PushHelper";

const { SELECTED_CHECKOUT_DATA, LINKING_OVO_DATA, LINKING_GOPAY_URL, GOPAY_AUTHCODE } = MEMORY_GATEWAY;
const storage = new StorageGateway();

const SUCCESS = { status: true };

async function openLink(path: string, notification: unknown = SUCCESS, order: unknown = createErrorResponse(404)) {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const emit = jest.spyOn(appEvents, "emit").mockReset();
  const shop = testShop({
    "GET rest/V1/orders/guest/detail-by-id": order,
    "POST rest/V1/ovo/notification": notification,
    "POST rest/V1/ovo/linkage": SUCCESS,
  });
  CustomerHelper.setSignedIn(false);
  CartHelper.setGuestCartId("new-cart");
  PushHelper.handDeepLink(path);
  await flushPendingWork();
  // If the back end fails, OVO's code is sent again for some seconds.
  await jest.advanceTimersByTimeAsync(12_000);
  // The link belongs to an order of another cart, so it must not change the current cart.
  expect(CartHelper.cartId()).toBe("new-cart");
  return {
    navigation: navigate.mock.lastCall,
    message: emit.mock.lastCall?.[1],
    sentBodies: shop.requests.map(({ body }) => body),
  };
}

const savedOrder = { orderId: 77, guestEmail: "ani@contoh.id" };

test.each([
  "gopay/payment-result/77?result=success&order_id=78",
  "shopeepay/payment-result/77&x=1",
  "atome/payment-result/77?next=login",
])("shows the order of the link %s, even if the link arrives twice", async (path) => {
  await storage.saveObject(SELECTED_CHECKOUT_DATA, savedOrder);
  expect(await openLink(path)).toMatchObject({ navigation: [Routes.CheckoutFinal, savedOrder] });
  // When the link arrives again, the order may be paid and no longer saved.
  deleteSavedOrder({ orderId: 77 });
  expect(await openLink(path)).toMatchObject({ navigation: [Routes.CheckoutFinal, savedOrder] });
});

test.each([
  ["another order", JSON.stringify(savedOrder)],
  ["invalid data", "{"],
])("doesn't use the saved data of %s for a link", async (_name, text) => {
  await storage.saveString(SELECTED_CHECKOUT_DATA, text);
  expect((await openLink("gopay/payment-result/99?result=success")).navigation).toEqual([
    Routes.CheckoutFinal,
    { orderId: "99" },
  ]);
  expect(await storage.get(SELECTED_CHECKOUT_DATA)).toBe(text);
});

test("shows the orders of two browser tabs after their payments", async () => {
  const other = { orderId: 78, guestEmail: "budi@contoh.id" };
  await storage.clear(SELECTED_CHECKOUT_DATA);
  for (const order of [savedOrder, other, { ...savedOrder, total: 5 }]) saveOrder({ ...order, state: "placed" });
  expect((await openLink("shopeepay/payment-result/77")).navigation).toMatchObject([Routes.CheckoutFinal, savedOrder]);
  deleteSavedOrder({ orderId: 77 });
  expect((await openLink("gopay/payment-result/78")).navigation).toMatchObject([Routes.CheckoutFinal, other]);
});

test("doesn't mistake a link without an order number for an order without one", async () => {
  await storage.saveObject(SELECTED_CHECKOUT_DATA, { state: "sent", cartId: "5", total: 165_000 });
  expect((await openLink("gopay/payment-result/undefined")).navigation).toEqual([
    Routes.CheckoutFinal,
    { orderId: "undefined" },
  ]);
});

const findOrder = ({ request }: SentRequest) => {
  const id = Number(/order_id=(\d+)/.exec(request)?.[1]);
  return { entity_id: id, increment_id: `20000001${id}` };
};

test.each([
  ["with the order's id", "checkout/onepage/success/?order=77", [Routes.CheckoutFinal, { orderId: 77 }], undefined],
  [
    "with the number that the shopper sees",
    "checkout/onepage/failure?order_id=2000000178",
    [Routes.OrderDetail, { order: { entity_id: 78 } }],
    "Pembayaran gagal",
  ],
  [
    "with the number of an order that was paid before",
    "checkout/onepage/failure/?order=5469",
    [Routes.Authen, {}],
    undefined,
  ],
  [
    "of Atome's extension for Magento",
    "atome/payment/result?type=result&orderId=77",
    [Routes.CheckoutFinal, { orderId: 77 }],
    undefined,
  ],
  [
    "of another payment method than those of the saved orders",
    "klikpay/payment",
    [Routes.CheckoutFinal, { orderId: 79 }],
    undefined,
  ],
])("shows the right order when a provider redirects to a URL %s", async (_name, path, navigation, message) => {
  await storage.clear(SELECTED_CHECKOUT_DATA);
  const methodCodes = ["kredivopayment", "kredivopayment", "ovolinkage_payment", "banktransfer"];
  for (const [index, code] of methodCodes.entries()) {
    saveOrder({
      orderId: 77 + index,
      guestEmail: "ani@contoh.id",
      paymentMethod: { code, title: "" },
      state: "placed",
    });
  }
  const result = await openLink(path, SUCCESS, findOrder);
  expect(result).toMatchObject({ navigation, message });
  // The next app launch must not show a failed payment again.
  expect(findSavedOrder(({ orderId }) => orderId === 78) === undefined).toBe(message !== undefined);
  // The URL contains no code from OVO, so the order's payment must not be confirmed.
  expect(result.sentBodies.filter(Boolean)).toEqual([]);
});

test.each([
  ["the back end fails", "failure", createErrorResponse(503)],
  ["the back end is slow", "success", new Promise(() => {})],
])(
  "shows and keeps the order when a provider redirects to a URL with its number, but %s",
  async (_name, result, response) => {
    await storage.clear(SELECTED_CHECKOUT_DATA);
    saveOrder({ ...savedOrder, paymentMethod: { code: "midtrans_direct_debit", title: "" }, state: "placed" });
    const outcome = openLink(`checkout/onepage/${result}/?order_id=2000000177`, SUCCESS, response);
    await jest.advanceTimersByTimeAsync(5000);
    expect((await outcome).navigation).toMatchObject([Routes.CheckoutFinal, savedOrder]);
    // The number may belong to another order, so this one can still be unpaid.
    expect(findSavedOrder(({ orderId }) => orderId === 77)).toBeDefined();
  },
);

test.each([
  { shows: "the only possible order before the profile has arrived", newerMethod: "gopay", profileDelay: 60_000 },
  { shows: "the right one of two possible orders when the profile has arrived" },
  { shows: "the sign-in form if the member has signed out meanwhile", isSignedOut: true },
])("shows $shows after a provider's redirect", async (testCase) => {
  const { newerMethod = "kredivopayment", profileDelay = 9000, isSignedOut = false } = testCase;
  await storage.clear(SELECTED_CHECKOUT_DATA);
  saveOrder({ orderId: 77, paymentMethod: { code: "kredivopayment", title: "" }, state: "placed" });
  saveOrder({ orderId: 78, paymentMethod: { code: newerMethod, title: "" }, state: "placed" });
  let isSessionKnown = false;
  const session = new Promise<boolean>((resolve) => setTimeout(resolve, profileDelay, !isSignedOut)).finally(() => {
    isSessionKnown = true;
    if (isSignedOut) for (const orderId of [77, 78]) deleteSavedOrder({ orderId });
  });
  const spies = [
    jest.spyOn(CustomerHelper, "isSessionKnown").mockImplementation(() => isSessionKnown),
    jest.spyOn(CustomerHelper, "checkSignedIn").mockReturnValue(session),
  ];
  const { navigation } = await openLink("checkout/onepage/success/?order=2000000177", SUCCESS, findOrder);
  for (const spy of spies) spy.mockRestore();
  expect(navigation).toMatchObject(isSignedOut ? [Routes.Authen, {}] : [Routes.CheckoutFinal, { orderId: 77 }]);
});

test("opens the list of orders after a sign-in when a provider redirects again after the payment", async () => {
  await storage.clear(SELECTED_CHECKOUT_DATA);
  expect((await openLink("checkout/onepage/success/")).navigation?.[0]).toBe(Routes.Authen);
  const screen = jest.spyOn(NavigationController, "getVisibleScreenKey").mockReturnValue("Home-1");
  const signInCheck = jest.spyOn(CustomerHelper, "checkSignedIn").mockImplementation(async () => {
    screen.mockReturnValue("ProductDetail-2");
    return false;
  });
  // The shopper has opened a product before the session was known.
  expect((await openLink("checkout/onepage/success/")).navigation).toBeUndefined();
  for (const spy of [screen, signInCheck]) spy.mockRestore();
});

const OVO_RETURN = "ovo/secure-payment-result?response=%7B%22authCode%22%3A%22A1%22%7D";
const ovoOrder = { ...savedOrder, paymentMethod: { code: "ovolinkage_payment", title: "OVO" } };

test("sends OVO's code once, and only if an order is being paid", async () => {
  expect((await openLink(OVO_RETURN)).sentBodies).toEqual([]);
  await storage.saveObject(SELECTED_CHECKOUT_DATA, ovoOrder);
  expect(await openLink(OVO_RETURN)).toMatchObject({
    navigation: [Routes.CheckoutFinal, ovoOrder],
    sentBodies: [{ orderId: 77, authCode: "A1" }],
  });
  expect((await openLink(OVO_RETURN)).sentBodies).toEqual([]);
});

test("sends OVO's code again after a failed request", async () => {
  await storage.saveObject(SELECTED_CHECKOUT_DATA, ovoOrder);
  const { sentBodies } = await openLink(OVO_RETURN, respondInTurn(createErrorResponse(503), SUCCESS));
  expect(sentBodies).toEqual(Array(2).fill({ orderId: 77, authCode: "A1" }));
});

test.each([
  ["remembers a payment if OVO's link arrives again and the used code is rejected", 80, [SUCCESS, { status: 0 }], true],
  ["forgets a payment that is rejected at once, so that the shopper can pay again", 81, [{ status: 0 }], false],
])("%s", async (_name, orderId, responses, isRemembered) => {
  for (const response of responses) {
    // The order's screen saves the order until the back end has learned of the payment.
    saveOrder({ ...ovoOrder, orderId, state: "open" });
    await openLink(OVO_RETURN, response);
  }
  expect(wasPaidRecently(orderId)).toBe(isRemembered);
});

test("uses OVO's code for an order after a restart, unless the member has started a linking", async () => {
  saveOrder({ ...ovoOrder, state: "closed" });
  await storage.saveObject(LINKING_OVO_DATA, { phone: "0812", email: "ani@contoh.id", url: "https://ovo" });
  expect((await openLink(OVO_RETURN)).sentBodies).toMatchObject([{ linkage: { code: "A1" } }]);
  expect((await openLink(OVO_RETURN)).sentBodies).toEqual([{ orderId: 77, authCode: "A1" }]);
  expect((await openLink(OVO_RETURN)).sentBodies).toEqual([]);
});

test.each([
  ["rejects", { status: "0", message: "Saldo kurang" }, "Saldo kurang"],
  ["rejects without a message", { status: 0 }, "Pembayaran gagal"],
  ["responds with 400 to", createErrorResponse(400), "Pembayaran gagal"],
  // There is no error message, because the money may have been transferred.
  ["doesn't respond to", createErrorResponse(504), undefined],
  ["fails to handle", createErrorResponse(500), undefined],
  // The back end may have accepted the code at the first attempt.
  ["first fails to handle and then rejects", respondInTurn(createErrorResponse(503), { status: 0 }), undefined],
])("if the back end %s OVO's code, shows the order with the error message %s", async (_name, response, expected) => {
  await storage.saveObject(SELECTED_CHECKOUT_DATA, ovoOrder);
  const { navigation, message } = await openLink(OVO_RETURN, response);
  expect([navigation?.[0], message]).toEqual([Routes.CheckoutFinal, expected]);
});

test("finishes the linking once with OVO's code if no order is being paid", async () => {
  await storage.saveObject(LINKING_OVO_DATA, { phone: "0812", email: "ani@contoh.id", url: "https://ovo" });
  const linkage = { grantType: "authorization_code", code: "A1", phone: "0812", email: "ani@contoh.id" };
  expect(await openLink(OVO_RETURN)).toMatchObject({ navigation: [Routes.Checkout], sentBodies: [{ linkage }] });
  expect((await openLink(OVO_RETURN)).sentBodies).toEqual([]);
});

test.each([
  ["atome/payment-cancel", [77]],
  ["atome/payment/result?type=cancel&orderId=77", [77, 78]],
])("shows the order whose payment with Atome was cancelled at %s", async (path, orderIds) => {
  await storage.clear(SELECTED_CHECKOUT_DATA);
  const paymentMethod = { code: "atome_payment_gateway", title: "Atome" };
  for (const orderId of orderIds) saveOrder({ ...savedOrder, orderId, paymentMethod, state: "placed" });
  expect(await openLink(path)).toMatchObject({
    navigation: [Routes.CheckoutFinal, savedOrder],
    message: "You are canceled the payment",
  });
});

test.each([
  ["saves the new code after a linking", true, "success", "a+b=="],
  ["deletes the code after a failed linking", true, "failure", null],
  ["keeps the old code if this device hasn't started a linking", false, "success", "old"],
])("%s", async (_name, isLinkingStarted, result, code) => {
  await storage.saveString(GOPAY_AUTHCODE, "old");
  if (isLinkingStarted) await storage.saveObject(LINKING_GOPAY_URL, { email: "ani@contoh.id" });
  const { navigation } = await openLink(`gopay/linking-result?result=${result}&authCode=a%2Bb%3D%3D`);
  expect(navigation?.[0]).toBe(Routes.Checkout);
  expect(await storage.get(GOPAY_AUTHCODE)).toBe(code);
  expect(await storage.get(LINKING_GOPAY_URL)).toBeNull();
});
