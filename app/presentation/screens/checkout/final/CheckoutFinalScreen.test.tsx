import { act, screen, userEvent } from "@testing-library/react-native";
import { findSavedOrder } from "../../../../data/checkout/savedOrders";
import { flushPendingWork, respondInTurn, signInTestMember, testShop } from "../../../../data/testShop";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { Event } from "../../../../integrations/gtmNames";
import { openCheckoutFinalScreen } from "../../../../integrations/orderScreens";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { EmptyScreen, renderInTab } from "../../../../routing/renderInTab";
import { CheckoutFinalScreen } from "./CheckoutFinalScreen";

const payment = { method: "midtrans_direct_debit" };
const noResponse = new Promise(() => {});

/** Long enough for the transition to another screen, and for the next look at the payment. */
const waitThreeSeconds = () =>
  act(async () => {
    await jest.advanceTimersByTimeAsync(3000);
    await flushPendingWork();
  });

test.each([
  [1001, "reports a confirmed payment once", ["pending_payment", "processing"], 1],
  [1002, "reports a purchase once if the shopper leaves while the payment is being checked", ["pending_payment"], 1],
  [
    1003,
    "reports a purchase once if the shopper leaves before the order is loaded",
    [noResponse, "pending_payment"],
    1,
  ],
  [1004, "doesn't report a failed payment", ["pending_payment", "canceled"], 0],
])("order %i: %s", async (orderId, _name, statuses, reportCount) => {
  const sendEvent = jest.spyOn(GTMGateway, "sendEvent").mockReset();
  const responses = statuses.map((status) =>
    status === noResponse ? noResponse : { entity_id: orderId, status, payment },
  );
  const { wrapper } = testShop({ [`GET rest/V1/orders/mine/${orderId}`]: respondInTurn(...responses) });
  await signInTestMember();
  await renderInTab({ [Routes.Cart]: EmptyScreen, [Routes.CheckoutFinal]: CheckoutFinalScreen }, wrapper);
  const paymentMethod = { code: "midtrans_direct_debit", title: "BCA KlikPay" };
  for (const _visit of ["after the order", "after a restart"]) {
    await act(async () => {
      NavigationController.navigate(Routes.CheckoutFinal, { orderId, paymentMethod, productList: [] });
      await flushPendingWork();
    });
    await waitThreeSeconds();
    await userEvent.setup().press(screen.getByRole("button", { name: "Lanjut Belanja" }));
    await waitThreeSeconds();
    const reports = sendEvent.mock.calls.filter(([name]) => name === Event.PURCHASE);
    expect(reports).toHaveLength(reportCount);
  }
});

test.each([
  { action: "opens the order again", leave: openCheckoutFinalScreen, state: "open" },
  { action: "leaves the order", leave: NavigationController.popToTop, state: "closed" },
])("saves an unpaid order as $state if the shopper $action", async ({ leave, state }) => {
  const payment = { method: "shopeepay" };
  const { wrapper } = testShop({
    "GET rest/V1/orders/guest/detail-by-id": { entity_id: 1005, status: "pending_payment", payment },
  });
  await renderInTab({ [Routes.Cart]: EmptyScreen, [Routes.CheckoutFinal]: CheckoutFinalScreen }, wrapper);
  const order = {
    orderId: 1005,
    guestEmail: "ani@contoh.id",
    paymentMethod: { code: "shopeepay", title: "ShopeePay" },
  };
  for (const step of [openCheckoutFinalScreen, leave]) {
    await act(async () => {
      step(order);
      await flushPendingWork();
    });
    await waitThreeSeconds();
  }
  expect(findSavedOrder(({ orderId }) => orderId === 1005)?.state).toBe(state);
});

test("doesn't close a screen that the shopper has opened while the order's details wait for the session", async () => {
  const { wrapper } = testShop({ "GET rest/V1/orders/mine/1006": { entity_id: 1006, status: "processing", payment } });
  await signInTestMember();
  await renderInTab({ [Routes.Cart]: EmptyScreen, [Routes.CheckoutFinal]: CheckoutFinalScreen }, wrapper);
  await act(async () => {
    openCheckoutFinalScreen({ orderId: 1006 });
    await flushPendingWork();
  });
  await waitThreeSeconds();
  const session = Promise.withResolvers<boolean>();
  const signInCheck = jest.spyOn(CustomerHelper, "checkSignedIn").mockReturnValue(session.promise);
  await userEvent.setup().press(screen.getByRole("button", { name: "Lihat Status Pesanan" }));
  await act(() => NavigationController.navigate(Routes.Cart));
  const navigate = jest.spyOn(NavigationController, "navigate");
  session.resolve(true);
  await waitThreeSeconds();
  expect(navigate).not.toHaveBeenCalled();
  for (const spy of [signInCheck, navigate]) spy.mockRestore();
});
