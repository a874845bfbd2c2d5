import { act, renderHook } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import type { Order } from "../../../domain/order/orderRecords";
import { useOrderFromRoute } from "./useOrderFromRoute";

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
