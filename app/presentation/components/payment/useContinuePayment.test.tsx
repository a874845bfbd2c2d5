import { NavigationContext } from "@react-navigation/native";
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { deleteAllSavedOrders, findSavedOrder, saveOrder } from "../../../data/checkout/savedOrders";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { PushHelper } from "../../../integrations/PushHelper";
import { finishPayment } from "../../../integrations/paymentLinks";
import { links } from "../../../platform/links";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { useContinuePayment } from "./useContinuePayment";

const PAYMENT_URL = "https://pay.id/77";

async function continuePayment(method: string, orderResponse: unknown, stepResponse: unknown, isFocused = true) {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const openWallet = jest.spyOn(links, "openPaymentUrl").mockReset().mockResolvedValue();
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const { wrapper, sent } = testShop({
    "GET rest/V1/orders/guest/detail-by-id": orderResponse,
    "GET rest/V2/shopeepay/payment-url/77": stepResponse,
    "GET rest/V1/order/77/paymentInfo": stepResponse,
    "POST rest/V1/ovo/notification": new Promise(() => {}),
  });
  deleteAllSavedOrders();
  saveOrder({ orderId: "77", storeName: "Kelvanti Bandung", state: "closed" });
  saveOrder({ orderId: "78", paymentMethod: { code: method, title: "" }, state: "open" });
  const order = { entity_id: 77, customer_email: "ani@contoh.id", payment: { method } };
  const { result } = await renderHook(() => useContinuePayment(order), {
    wrapper: ({ children }: PropsWithChildren) => (
      <NavigationContext.Provider value={{ isFocused: () => isFocused } as never}>
        {wrapper({ children })}
      </NavigationContext.Provider>
    ),
  });
  await act(async () => {
    result.current.continuePayment();
    result.current.continuePayment();
    await flushPendingWork();
    await jest.advanceTimersByTimeAsync(30_000);
  });
  return {
    navigation: navigate.mock.lastCall,
    walletUrls: openWallet.mock.calls.map(([url]) => url),
    errorCount: showError.mock.calls.length,
    paymentRequests: sent(/payment/),
    newestSavedOrder: findSavedOrder(() => true),
  };
}

const ovoOrder = { orderId: 77, paymentMethod: { code: "ovolinkage_payment", title: "OVO" } };

const createOrder = (method: string, status: string) => ({ entity_id: 77, status, payment: { method } });

test("opens the payment page of an unpaid order, even if the back end fails for some seconds", async () => {
  const orderResponse = respondInTurn(
    createErrorResponse(503),
    createOrder("midtrans_direct_debit", "pending_payment"),
  );
  const stepResponse = respondInTurn(createErrorResponse(503), { redirect_url: PAYMENT_URL });
  const order = { orderId: 77, guestEmail: "ani@contoh.id", storeName: "Kelvanti Bandung" };
  expect(await continuePayment("midtrans_direct_debit", orderResponse, stepResponse)).toMatchObject({
    navigation: [Routes.CheckoutWeb, { ...order, redirectUrl: PAYMENT_URL }],
    errorCount: 0,
    // Links from the provider can lack the order's number.
    newestSavedOrder: { ...order, state: "placed" },
  });
});

test("opens the wallet's application once for an unpaid order", async () => {
  const result = await continuePayment("shopeepay", createOrder("shopeepay", "pending_payment"), PAYMENT_URL);
  expect(result).toMatchObject({ navigation: undefined, walletUrls: [PAYMENT_URL], errorCount: 0 });
});

test("opens no payment page after the shopper has opened another screen", async () => {
  const result = await continuePayment("shopeepay", createOrder("shopeepay", "pending_payment"), PAYMENT_URL, false);
  expect(result).toMatchObject({ navigation: undefined, walletUrls: [], errorCount: 0 });
});

test.each(["processing", "payment_review", "canceled"])(
  "opens the order instead of paying it if its status is %s",
  async (status) => {
    const result = await continuePayment("shopeepay", createOrder("shopeepay", status), PAYMENT_URL);
    expect(result).toMatchObject({
      navigation: [Routes.CheckoutFinal, { orderId: 77 }],
      walletUrls: [],
      paymentRequests: [],
    });
  },
);

test.each([
  ["order's status", createErrorResponse(503), PAYMENT_URL],
  ["payment page's address", createOrder("shopeepay", "pending_payment"), createErrorResponse(503)],
])("shows an error if the %s can't be loaded", async (_name, orderResponse, stepResponse) => {
  const result = await continuePayment("shopeepay", orderResponse, stepResponse);
  expect(result).toMatchObject({ navigation: undefined, walletUrls: [], errorCount: 1 });
});

test.each([
  ["on the provider's page", () => finishPayment({ orderId: 77 }, "paid", "")],
  ["in the wallet's application", () => PushHelper.handDeepLink("gopay/payment-result/77?result=success")],
  ["with OVO, whose code is still being sent", () => finishPayment(ovoOrder, "paid", "")],
])(
  "opens the order if the shopper has just paid it %s, but the back end hasn't learned of it yet",
  async (_name, pay) => {
    const order = createOrder("shopeepay", "pending_payment");
    void pay();
    const result = await continuePayment("shopeepay", order, PAYMENT_URL);
    expect(result).toMatchObject({ navigation: [Routes.CheckoutFinal, { orderId: 77 }], walletUrls: [] });
    const laterResult = await continuePayment("shopeepay", order, PAYMENT_URL);
    expect(laterResult.walletUrls).toEqual([PAYMENT_URL]);
  },
);

test("lets the shopper pay again at once after a failed payment in the wallet's application", async () => {
  await PushHelper.handDeepLink("gopay/payment-result/77?result=failure");
  const result = await continuePayment("shopeepay", createOrder("shopeepay", "pending_payment"), PAYMENT_URL);
  expect(result.walletUrls).toEqual([PAYMENT_URL]);
});
