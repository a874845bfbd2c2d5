import { act, renderHook } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../../data/testShop";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { appState } from "../../../../platform/appState";
import { usePlacedOrder } from "./usePlacedOrder";

let mockIsFocused = true;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockIsFocused,
}));

test("finds a guest's order by its e-mail address, even if the guest has signed in meanwhile", async () => {
  const order = { entity_id: 1001, status: "processing" };
  const { wrapper } = testShop({ "GET rest/V1/orders/guest/detail-by-id": order });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => usePlacedOrder({ orderId: 1001, guestEmail: "a@b.co" }), { wrapper });
  await act(flushPendingWork);
  expect(result.current.order?.entity_id).toBe(1001);
});

test("looks for a late payment for some minutes, but only while the screen is visible", async () => {
  let status = "pending_payment";
  const getOrder = () => ({ entity_id: 1001, status, payment: { method: "gopay" } });
  const { wrapper, sent } = testShop({ "GET rest/V1/orders/guest/detail-by-id": getOrder });
  const placedOrder = { orderId: 1001, guestEmail: "a@b.co" };
  const { result, rerender } = await renderHook(() => usePlacedOrder(placedOrder), { wrapper });
  const countRequestsFor = async (seconds: number) => {
    const countBefore = sent().length;
    for (let second = 0; second < seconds; second++) {
      await act(async () => {
        await jest.advanceTimersByTimeAsync(1000);
        await flushPendingWork();
      });
    }
    return sent().length - countBefore;
  };
  expect(await countRequestsFor(15)).toBe(5);
  // From now on, the shopper can pay again.
  expect(result.current.isCheckingPayment).toBe(false);
  expect(await countRequestsFor(30)).toBe(3);

  const currentState = jest.spyOn(appState, "current", "get").mockReturnValue("background");
  expect(await countRequestsFor(30)).toBe(0);
  currentState.mockRestore();
  mockIsFocused = false;
  await rerender({});
  expect(await countRequestsFor(30)).toBe(0);
  mockIsFocused = true;
  await rerender({});
  expect(await countRequestsFor(30)).toBe(3);

  await countRequestsFor(200);
  expect(await countRequestsFor(60)).toBe(0);
  status = "processing";
  await act(async () => result.current.reload());
  await countRequestsFor(1);
  expect(result.current.order?.status).toBe("processing");
});
