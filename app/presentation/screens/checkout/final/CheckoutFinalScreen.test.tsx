import { act, screen, userEvent } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../../../../config/storageKeys";
import { flushPendingWork, respondInTurn, signInTestMember, testShop } from "../../../../data/testShop";
import { StorageGateway } from "../../../../gateway/StorageGateway";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { Event } from "../../../../integrations/gtmNames";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { EmptyScreen, renderInTab } from "../../../../routing/renderInTab";
import { CheckoutFinalScreen } from "./CheckoutFinalScreen";

const createOrder = (status: string) => ({ entity_id: 1001, status, payment: { method: "midtrans_direct_debit" } });
const unpaidOrder = createOrder("pending_payment");
const noResponse = new Promise(() => {});

test.each([
  ["reports a confirmed payment once", [unpaidOrder, createOrder("processing")], 1],
  ["reports a purchase once if the shopper leaves while the payment is being checked", [unpaidOrder], 1],
  ["reports a purchase once if the shopper leaves before the order is loaded", [noResponse, unpaidOrder], 1],
  ["doesn't report a failed payment", [unpaidOrder, createOrder("canceled")], 0],
])("%s", async (_name, responses, reportCount) => {
  const sendEvent = jest.spyOn(GTMGateway, "sendEvent").mockReset();
  const { wrapper } = testShop({ "GET rest/V1/orders/mine/1001": respondInTurn(...responses) });
  await signInTestMember();
  await new StorageGateway().clear(MEMORY_GATEWAY.REPORTED_ORDERS);
  await renderInTab({ [Routes.Cart]: EmptyScreen, [Routes.CheckoutFinal]: CheckoutFinalScreen }, wrapper);
  const paymentMethod = { code: "midtrans_direct_debit", title: "BCA KlikPay" };
  /** Long enough for the transition to another screen, and for the next look at the payment. */
  const waitThreeSeconds = () =>
    act(async () => {
      await jest.advanceTimersByTimeAsync(3000);
      await flushPendingWork();
    });
  for (const _visit of ["after the order", "after a restart"]) {
    await act(async () => {
      NavigationController.navigate(Routes.CheckoutFinal, { orderId: 1001, paymentMethod, productList: [] });
      await flushPendingWork();
    });
    await waitThreeSeconds();
    await userEvent.setup().press(screen.getByRole("button", { name: "Lanjut Belanja" }));
    await waitThreeSeconds();
    const reports = sendEvent.mock.calls.filter(([name]) => name === Event.PURCHASE);
    expect(reports).toHaveLength(reportCount);
  }
});
