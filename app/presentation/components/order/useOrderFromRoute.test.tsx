import { act, renderHook } from "@testing-library/react-native";
import { errorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import type { Order } from "../../../domain/order/orderRecords";
import { useOrderFromRoute } from "./useOrderFromRoute";

const order = { entity_id: 5, customer_email: "ani@contoh.id", status: "complete" } as Order;

async function openOrder(orderId: number | undefined, ...answers: unknown[]) {
  const { wrapper, sent } = testShop({ "GET rest/V1/orders/guest/detail-by-id": respondInTurn(...answers) });
  const { result } = await renderHook(() => useOrderFromRoute({ orderId, order }), { wrapper });
  await act(flushPendingWork);
  return {
    sent,
    status: () => result.current.order?.status,
    press: (action: "reload" | "reloadAfterChange") =>
      act(async () => {
        result.current[action]();
        await flushPendingWork();
      }),
  };
}

test("the record that came with the route stands until there is a newer one", async () => {
  const { status, press } = await openOrder(5, errorResponse(504), { ...order, status: "processing" });
  expect(status()).toBe("complete");
  await press("reload");
  expect(status()).toBe("processing");
});

test("a record that came alone was read a moment before: the page asks only when it is to be renewed", async () => {
  const { status, sent, press } = await openOrder(undefined, { ...order, status: "processing" });
  expect([status(), sent()]).toEqual(["complete", []]);
  await press("reload");
  expect([status(), sent().length]).toEqual(["processing", 1]);
});

test("after a return what was known would offer the same return once more", async () => {
  const { status, press } = await openOrder(undefined, errorResponse(504), { ...order, status: "closed" });
  await press("reloadAfterChange");
  expect(status()).toBeUndefined();
  await press("reload");
  expect(status()).toBe("closed");
});
