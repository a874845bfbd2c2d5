import { act, renderHook } from "@testing-library/react-native";
import { watchForReturnsFromWallet } from "../../../data/checkout/recentPayments";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import type { Order } from "../../../domain/order/orderRecords";
import { appState } from "../../../platform/appState";
import { useOrderFromRoute } from "./useOrderFromRoute";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

const order = { entity_id: 5, customer_email: "ani@contoh.id", status: "complete" } as Order;

async function openOrder(orderId: number | undefined, ...responses: unknown[]) {
  const { wrapper, sent } = testShop({ "GET rest/V1/orders/guest/detail-by-id": respondInTurn(...responses) });
  const { result } = await renderHook(() => useOrderFromRoute({ orderId, order }), { wrapper });
  await act(flushPendingWork);
  return {
    sent,
    status: () => result.current.order?.status,
    call: (action: "reload" | "reloadAfterChange") =>
      act(async () => {
        result.current[action]();
        await flushPendingWork();
      }),
  };
}

test("shows the order from the route until a newer one is loaded", async () => {
  const { status, call } = await openOrder(5, createErrorResponse(504), { ...order, status: "processing" });
  expect(status()).toBe("complete");
  await call("reload");
  expect(status()).toBe("processing");
});

test("loads an order that was passed without its id only when it is reloaded", async () => {
  const { status, sent, call } = await openOrder(undefined, { ...order, status: "processing" });
  expect([status(), sent()]).toEqual(["complete", []]);
  await call("reload");
  expect([status(), sent().length]).toEqual(["processing", 1]);
});

test("hides the previous record after a change until the new one is loaded", async () => {
  const [failure, newOrder] = [createErrorResponse(504), { ...order, status: "closed" }];
  const { status, call } = await openOrder(undefined, failure, newOrder, failure);
  await call("reloadAfterChange");
  expect(status()).toBeUndefined();
  await call("reload");
  expect(status()).toBe("closed");
  await call("reload");
  expect(status()).toBe("closed");
});

test("after a return from a wallet, looks for the payment before the shopper can pay again", async () => {
  const listeners = new Set<(state: string) => void>();
  jest.spyOn(appState, "onChange").mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const waitOneSecond = () =>
    act(async () => {
      await jest.advanceTimersByTimeAsync(1000);
      await flushPendingWork();
    });
  const waitSeconds = async (count: number) => {
    for (let second = 0; second < count; second++) await waitOneSecond();
  };
  const leaveAndReturn = () =>
    act(async () => {
      for (const state of ["inactive", "active", "background", "active"]) for (const notify of listeners) notify(state);
      await flushPendingWork();
    });
  let status = "pending_payment";
  const getOrder = () => ({ ...order, status, payment: { method: "gopay" } });
  const respondSlowly = () => new Promise((resolve) => setTimeout(() => resolve(getOrder()), 500));
  const { wrapper } = testShop({ "GET rest/V1/orders/guest/detail-by-id": respondSlowly });
  const { result } = await renderHook(() => useOrderFromRoute({ order: getOrder() }), { wrapper });
  const isChecking = () => result.current.isCheckingPayment;
  await leaveAndReturn();
  expect(isChecking()).toBe(false);

  // The shopper doesn't pay.
  watchForReturnsFromWallet(5);
  const listenerCount = listeners.size;
  watchForReturnsFromWallet(5);
  await leaveAndReturn();
  await waitSeconds(8);
  expect(isChecking()).toBe(true);
  await waitSeconds(6);
  expect(isChecking()).toBe(false);

  // The shopper goes back to the wallet with the phone's list of applications, and pays.
  await leaveAndReturn();
  expect(isChecking()).toBe(true);
  await waitSeconds(15);
  // The back end learns of the payment only now.
  status = "processing";
  expect([isChecking(), result.current.order?.status]).toEqual([false, "pending_payment"]);
  await waitSeconds(11);
  expect(result.current.order?.status).toBe("processing");
  expect(listeners.size).toBe(listenerCount);
});
