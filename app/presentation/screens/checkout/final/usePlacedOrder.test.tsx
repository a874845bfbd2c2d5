import { act, renderHook } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../../data/testShop";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { usePlacedOrder } from "./usePlacedOrder";

test("finds a guest's order by its e-mail address, even if the guest has signed in meanwhile", async () => {
  const order = { entity_id: 1001, status: "processing" };
  const { wrapper } = testShop({ "GET rest/V1/orders/guest/detail-by-id": order });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => usePlacedOrder({ orderId: 1001, guestEmail: "a@b.co" }), { wrapper });
  await act(flushPendingWork);
  expect(result.current.order?.entity_id).toBe(1001);
});
