import { act, renderHook } from "@testing-library/react-native";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { MEMORY_GATEWAY } from "../../../../config/storageKeys";
import { findSavedOrder } from "../../../../data/checkout/savedOrders";
import { endExpiredSession } from "../../../../data/signOut";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../../data/testShop";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { StorageGateway } from "../../../../gateway/StorageGateway";
import { links } from "../../../../platform/links";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { applyLoyaltyPoint } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { usePayment } from "./usePayment";
import type { PaymentChoiceState } from "./usePaymentChoice";

const PLACE_ORDER = "POST rest/V1/carts/mine/payment-information";
const PAYMENT_URL = "https://pay.id/1001";
const createMethod = (code: string, fields: Partial<PaymentMethod> = {}): PaymentMethod => ({
  code,
  title: code,
  icon: 0,
  ...fields,
});

type MethodCase = {
  choice: PaymentChoice;
  paymentData?: object;
  /** The request for the payment page. For some methods, the response may contain no page. */
  paymentStep?: { request: string; response: unknown; emptyResponse?: unknown };
  nextRoute: string;
};

const methodCases: Record<string, MethodCase> = {
  "a new card": {
    choice: {
      method: createMethod("midtrans_creditcard"),
      card: { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" },
    },
    paymentData: { cc_type: "VI", cc_token: "T", cc_number_enc: "H", cc_number_last4: "1114" },
    paymentStep: {
      request: "GET rest/V1/order/1001/paymentInfo",
      response: { is_show3ds: true, redirect_url: PAYMENT_URL },
    },
    nextRoute: Routes.CheckoutWeb,
  },
  "a saved card": {
    choice: {
      method: createMethod("midtrans_creditcard", {
        additionalData: { savedCard: true, gateway_token: "GT", public_hash: "PH", expireDate: "2027-09-30" },
      }),
      card: { cvv: "123" },
    },
    paymentData: { publish_hash: "PH", cc_token: "T" },
    paymentStep: {
      request: "GET rest/V1/order/1001/paymentInfo",
      response: { is_show3ds: true, redirect_url: PAYMENT_URL },
    },
    nextRoute: Routes.CheckoutWeb,
  },
  KlikPay: {
    choice: { method: createMethod("midtrans_direct_debit") },
    paymentData: { bank_code: "bca_klikpay", description: "Pembelian Barang" },
    paymentStep: {
      request: "GET rest/V1/order/1001/paymentInfo",
      response: { redirect_url: PAYMENT_URL },
      emptyResponse: {},
    },
    nextRoute: Routes.CheckoutWeb,
  },
  Kredivo: {
    choice: { method: createMethod("kredivopayment"), installmentPlanId: "30_days" },
    paymentData: { kredivo_option: "30_days" },
    paymentStep: { request: "GET rest/V1/kredivoInfo/1001", response: PAYMENT_URL, emptyResponse: "" },
    nextRoute: Routes.CheckoutWeb,
  },
  Atome: {
    choice: { method: createMethod("atome_payment_gateway") },
    paymentStep: { request: "GET rest/V1/atome/payment-url/1001", response: PAYMENT_URL, emptyResponse: "" },
    nextRoute: Routes.CheckoutWeb,
  },
  OVO: {
    choice: { method: createMethod("ovolinkage_payment", { phoneNumber: "0812" }) },
    paymentData: { ovo_number: "0812" },
    paymentStep: {
      request: "GET rest/V1/ovo/check-order-status",
      response: { status: true, web_view_url: PAYMENT_URL },
      emptyResponse: { status: true },
    },
    nextRoute: Routes.CheckoutWeb,
  },
  GoPay: {
    choice: { method: createMethod("gopay") },
    paymentData: { bank_code: "gopay", is_app: 1 },
    paymentStep: {
      request: "GET rest/V2/gopay/payment-url/1001",
      response: { status: true, response: PAYMENT_URL },
      emptyResponse: { status: false },
    },
    nextRoute: Routes.OrderDetail,
  },
  ShopeePay: {
    choice: { method: createMethod("shopeepay") },
    paymentData: { bank_code: "shopeepay", is_app: 1 },
    paymentStep: { request: "GET rest/V2/shopeepay/payment-url/1001", response: PAYMENT_URL, emptyResponse: "" },
    nextRoute: Routes.OrderDetail,
  },
  "a virtual account": {
    choice: { method: createMethod("midtrans_bank_transfer", { additionalData: { bank_code: "bca" } }) },
    paymentData: { bank_code: "bca" },
    nextRoute: Routes.CheckoutFinal,
  },
  Indomaret: {
    choice: { method: createMethod("midtrans_convenience_store", { additionalData: { bank_code: "indomaret" } }) },
    paymentData: { bank_code: "indomaret" },
    nextRoute: Routes.CheckoutFinal,
  },
  QRIS: { choice: { method: createMethod("nobu_payment") }, nextRoute: Routes.CheckoutFinal },
  "a bank transfer": { choice: { method: createMethod("banktransfer") }, nextRoute: Routes.CheckoutFinal },
  "cash on delivery": { choice: { method: createMethod("cashondelivery") }, nextRoute: Routes.CheckoutFinal },
  "points only": { choice: { method: createMethod("free") }, nextRoute: Routes.CheckoutFinal },
};

const sectionInStock = { items: [{ items: [{ item_id: 9, name: "Rok" }] }] };
const soldOutSection = { ...sectionInStock, out_of_stock: true };
const cartTotals = { items: [sectionInStock] };

const refreshFunctions = {
  recalculateTotal: jest.fn(),
  reloadCart: jest.fn(async () => {}),
  saveMethodAgain: jest.fn(),
};
const checkout = {
  type: "HOME_DELIVERY",
  address: { city: "Bandung" },
  amount: 165_000,
  calculatedTotals: {},
  cart: cartTotals,
  // Prevents the alert with the new total, which appears after a failed order.
  isBusy: true,
  ...refreshFunctions,
} as unknown as CheckoutState;
const createChoiceState = (choice?: PaymentChoice) =>
  ({ ...choice, ...refreshFunctions }) as unknown as PaymentChoiceState;
const bankTransferChoice = createChoiceState({ method: createMethod("banktransfer") });

/** The checkout requests the delivery, the total and the products again right before it sends the order. */
const createCheckoutResponses = (cart = "carts/mine") => ({
  [`POST rest/V1/${cart}/shipping-information`]: { payment_methods: [] },
  [`POST rest/V1/${cart}/totals-information`]: { grand_total: 165_000 },
  [`GET rest/V2/${cart}/totals`]: cartTotals,
});

/** The cart still exists after the rejection, which proves that there is no order. */
const createRejection = (message: string) => ({
  [PLACE_ORDER]: createErrorResponse(400, message),
  "GET rest/V2/carts/mine": { id: 5, items: [] },
});

async function pay(choice: PaymentChoice, responses: Record<string, unknown>, guestEmail?: string) {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const openWallet = jest.spyOn(links, "openPaymentUrl").mockReset().mockResolvedValue();
  const shop = testShop({
    ...createCheckoutResponses(guestEmail ? "guest-carts/5" : undefined),
    [PLACE_ORDER]: "1001",
    "GET v2/token": { token_id: "T", hash: "H" },
    ...responses,
  });
  CustomerHelper.setSignedIn(!guestEmail);
  CartHelper.setQuoteId("5");
  CartHelper.setGuestCartId("5");
  await new StorageGateway().clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);

  const { result } = await renderHook(() => usePayment(checkout, createChoiceState(choice), guestEmail), {
    wrapper: shop.wrapper,
  });
  await act(async () => {
    // Tap twice before the screen can render again.
    result.current.pay();
    result.current.pay();
    await flushPendingWork();
    // If the back end fails, the request for the payment page is repeated for some seconds.
    await jest.advanceTimersByTimeAsync(12_000);
  });
  return {
    ...shop,
    orderRequests: shop.requests.filter(({ request }) => request.endsWith("payment-information")),
    lastNavigation: navigate.mock.lastCall,
    errorCount: showError.mock.calls.length,
    lastError: showError.mock.lastCall?.[0],
    walletUrl: openWallet.mock.lastCall?.[0],
    hasCart: CartHelper.hasCart(),
    savedOrder: findSavedOrder(() => true),
  };
}

test.each(Object.entries(methodCases))(
  "places one order with %s, saves it without the card's data and opens the next screen, even after a failed request",
  async (_name, methodCase) => {
    const { choice, paymentData, paymentStep, nextRoute } = methodCase;
    const stepResponse = respondInTurn(createErrorResponse(503), paymentStep?.response);
    const result = await pay(choice, paymentStep ? { [paymentStep.request]: stepResponse } : {});
    expect(result.orderRequests).toHaveLength(1);
    expect(result.orderRequests[0]?.body).toMatchObject({
      paymentMethod: { method: choice.method?.code, ...(paymentData && { additional_data: paymentData }) },
    });
    expect(result).toMatchObject({ lastNavigation: [nextRoute, { orderId: "1001" }], errorCount: 0, hasCart: false });
    const isPaidInWallet = nextRoute === Routes.OrderDetail;
    expect(result.walletUrl).toBe(isPaidInWallet ? PAYMENT_URL : undefined);
    // App launches and links from payment providers need the saved order.
    expect(result.savedOrder?.orderId).toBe("1001");
    const cardSecrets = /GT|PH|4811 ?1111|012"|123"/;
    expect(JSON.stringify([result.savedOrder, result.lastNavigation])).not.toMatch(cardSecrets);
  },
);

test("doesn't order twice if the shopper leaves and reopens the checkout during an order", async () => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  let rejectOrder = () => {};
  const shop = testShop({
    ...createCheckoutResponses(),
    ...createRejection("Stok habis"),
    [PLACE_ORDER]: () =>
      new Promise((resolve) => (rejectOrder = () => resolve(createErrorResponse(400, "Stok habis")))),
    "DELETE rest/V1/carts/mine/loyalty/remove": true,
  });
  CustomerHelper.setSignedIn(true);
  const open = () => renderHook(() => usePayment(checkout, bankTransferChoice), { wrapper: shop.wrapper });
  const tapPayButton = ({ result }: Awaited<ReturnType<typeof open>>) =>
    act(async () => {
      result.current.pay();
      await flushPendingWork();
    });
  const first = await open();
  await tapPayButton(first);
  await first.unmount();
  // This request removes the points from the cart. It must wait until the order has ended.
  shop.store.dispatch(applyLoyaltyPoint(false));
  const second = await open();
  await tapPayButton(second);
  expect(second.result.current.isBusy).toBe(true);
  expect(shop.sent(/payment-information|loyalty/)).toEqual([PLACE_ORDER]);

  await act(async () => {
    rejectOrder();
    await flushPendingWork();
  });
  expect(showError.mock.lastCall?.[0]).toBe("Stok habis");
  expect(second.result.current.isBusy).toBe(false);
  expect(shop.sent(/loyalty/)).toHaveLength(1);
});

test("keeps the cart of a guest whose session as a member has expired during an order", async () => {
  let confirmOrder = () => {};
  const shop = testShop({
    ...createCheckoutResponses(),
    [PLACE_ORDER]: () => new Promise((resolve) => (confirmOrder = () => resolve("1001"))),
    "GET rest/V2/guest-carts/g1": { id: 41, items: [{ item_id: 1, qty: 1 }] },
    "POST rest/V1/guest-carts": "g2",
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("5");
  CartHelper.setGuestCartId("g1");
  const { result } = await renderHook(() => usePayment(checkout, bankTransferChoice), { wrapper: shop.wrapper });
  for (const step of [result.current.pay, endExpiredSession, () => confirmOrder()]) {
    await act(async () => {
      step();
      await flushPendingWork();
    });
  }
  expect(CartHelper.cartId()).toBe("g1");
});

test("removes the points from the cart only after the order if the shopper leaves while the card is being checked", async () => {
  let acceptCard = () => {};
  const shop = testShop({
    ...createCheckoutResponses(),
    "GET v2/token": () => new Promise((resolve) => (acceptCard = () => resolve({ token_id: "T", hash: "H" }))),
    [PLACE_ORDER]: "1001",
    "DELETE rest/V1/carts/mine/loyalty/remove": true,
  });
  CustomerHelper.setSignedIn(true);
  const choice = createChoiceState(methodCases["a new card"]?.choice);
  const { result } = await renderHook(() => usePayment(checkout, choice), { wrapper: shop.wrapper });
  await act(async () => {
    result.current.pay();
    await flushPendingWork();
    shop.store.dispatch(applyLoyaltyPoint(false));
    await flushPendingWork();
    acceptCard();
    await flushPendingWork();
  });
  expect(shop.sent(/loyalty|payment-information/)).toEqual([PLACE_ORDER, "DELETE rest/V1/carts/mine/loyalty/remove"]);
});

test.each(Object.entries(methodCases))("keeps the cart if an order with %s is rejected", async (_name, { choice }) => {
  const result = await pay(choice, createRejection("Stok habis"));
  expect(result.orderRequests).toHaveLength(1);
  expect(result).toMatchObject({ lastNavigation: undefined, errorCount: 1, hasCart: true, savedOrder: undefined });
});

const GET_TOTALS = "GET rest/V2/carts/mine/totals";
const CALCULATE_TOTAL = "POST rest/V1/carts/mine/totals-information";
const SAVE_DELIVERY = "POST rest/V1/carts/mine/shipping-information";
const noActiveCart = createErrorResponse(404, "Current customer does not have an active cart.");
const tooFewLeft = createErrorResponse(400, "The requested qty is not available");

test.each([
  ["the total has changed", { [CALCULATE_TOTAL]: { grand_total: 185_000 } }, /Rp 185\.000/],
  ["the products have changed", { [GET_TOTALS]: { items: [sectionInStock, sectionInStock] } }, /berubah/],
  ["the cart is empty", { [GET_TOTALS]: { items: [] } }, /kosong/],
  ["an item has sold out", { [GET_TOTALS]: { items: [soldOutSection, sectionInStock] } }, /habis.*Rp 165\.000/],
  ["all items have sold out", { [GET_TOTALS]: { items: [soldOutSection] } }, /Semua.*habis/],
  ["fewer pieces are left than ordered", { [SAVE_DELIVERY]: tooFewLeft }, /Periksa jumlahnya: Rok\./],
  ["the cart doesn't load either", { [SAVE_DELIVERY]: tooFewLeft, [GET_TOTALS]: new Promise(() => {}) }, /tidak cukup/],
  [
    "the delivery is no longer available",
    { [SAVE_DELIVERY]: createErrorResponse(404, "Carrier with such method not found: %1, %2") },
    /luar jangkauan/,
  ],
  [
    "the cart is gone",
    { [GET_TOTALS]: noActiveCart, [CALCULATE_TOTAL]: noActiveCart, [SAVE_DELIVERY]: noActiveCart },
    /sudah kamu pesan/,
  ],
])("orders nothing and refreshes the checkout if %s", async (_name, changedResponse, expectedError) => {
  for (const refresh of Object.values(refreshFunctions)) refresh.mockClear();
  const result = await pay({ method: createMethod("banktransfer") }, changedResponse);
  expect(result.orderRequests).toHaveLength(0);
  expect(result).toMatchObject({ errorCount: 1, lastError: expect.stringMatching(expectedError) });
  for (const refresh of Object.values(refreshFunctions)) expect(refresh).toHaveBeenCalledTimes(1);
});

test.each<[string, object, RegExp[]]>([
  ["shows the new total", { amount: 185_000 }, [/Rp 185\.000/]],
  ["shows that all items have sold out", { amount: 0, cart: { items: [soldOutSection] } }, [/Semua.*habis/]],
  ["shows no total if the order can't be delivered", { amount: 185_000, calculatedTotals: undefined }, []],
])("%s after a rejected order", async (_name, reloadedCheckout, expectedErrors) => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const { wrapper } = testShop({ ...createCheckoutResponses(), ...createRejection("Sibuk") });
  CustomerHelper.setSignedIn(true);
  const { result, rerender } = await renderHook(
    ({ isSaving, ...state }: CheckoutState & { isSaving?: boolean }) =>
      usePayment(state, { ...bankTransferChoice, isBusy: isSaving ?? false }),
    { wrapper, initialProps: checkout },
  );
  await act(async () => {
    result.current.pay();
    await flushPendingWork();
  });
  // This state must not show an alert, because the total can still change while the payment method is being saved.
  await rerender({ ...checkout, isBusy: false, isSaving: true });
  await rerender({ ...checkout, isBusy: false, ...reloadedCheckout });
  const newErrors = expectedErrors.map((pattern) => expect.stringMatching(pattern));
  expect(showError.mock.calls.map(([text]) => text)).toEqual(["Sibuk", ...newErrors]);
});

const casesWithPaymentStep = Object.entries(methodCases).flatMap(([name, { choice, paymentStep }]) =>
  paymentStep ? [{ name, choice, paymentStep }] : [],
);

test.each(casesWithPaymentStep)(
  "opens the order if the payment page for $name can't be loaded",
  async ({ choice, paymentStep: { request, emptyResponse } }) => {
    const orderDetail = [Routes.OrderDetail, { orderId: "1001", activeStatus: LABEL_ORDER.MenungguPembayaran }];
    for (const response of [createErrorResponse(500), ...(emptyResponse === undefined ? [] : [emptyResponse])]) {
      const result = await pay(choice, { [request]: response });
      expect(result.orderRequests).toHaveLength(1);
      expect(result).toMatchObject({ lastNavigation: orderDetail, errorCount: 1, hasCart: false });
      expect(result).toMatchObject({ savedOrder: { state: "open" }, walletUrl: undefined });
    }
  },
);

test.each([
  ["a card that the bank doesn't verify", methodCases["a new card"], { is_show3ds: false }],
  ["a card response without the verification flag", methodCases["a new card"], { redirect_url: "" }],
  ["a small payment with OVO", methodCases.OVO, { status: false }],
  ["a GoPay payment that is already done", methodCases.GoPay, { status: false, message: "settlement" }],
])("shows the result of the order after %s", async (_name, methodCase, response) => {
  const result = await pay(methodCase?.choice ?? {}, { [methodCase?.paymentStep?.request ?? ""]: response });
  const orderResult = [Routes.CheckoutFinal, { orderId: "1001" }];
  expect(result).toMatchObject({ lastNavigation: orderResult, errorCount: 0 });
});

test("opens a guest's order with the e-mail address if the payment page can't be loaded", async () => {
  const order = { entity_id: 1001, customer_email: "ani@contoh.id" };
  const result = await pay(
    methodCases.ShopeePay?.choice ?? {},
    { "POST rest/V1/guest-carts/5/payment-information": 1001, "GET rest/V1/orders/guest/detail-by-id": order },
    "ani@contoh.id",
  );
  expect(result.orderRequests[0]?.body).toMatchObject({ email: "ani@contoh.id" });
  expect(result).toMatchObject({ lastNavigation: [Routes.OrderDetail, { order }], errorCount: 1, hasCart: false });
});
