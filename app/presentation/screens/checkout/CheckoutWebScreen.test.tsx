/*
 * Renders the web payment screen without a navigator and plays the events of its web view by hand.
 * The navigation is replaced by a spy, so the tests read from its calls whether and where the
 * shopper leaves the page. One test covers the confirmation and the result of OVO, the other a
 * page that fails to load.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { OVO_SECURE_CALLBACK } from "../../../config/orderConstants";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { CheckoutWebScreen } from "./CheckoutWebScreen";

/**
 * The screen only calls setOptions on its navigation, so this small stub is enough, and the cast
 * hides the rest. If the screen starts to use another member, add it here.
 */
const openScreen = (order: object, wrapper: ReturnType<typeof testShop>["wrapper"]) => {
  const props = { navigation: { setOptions() {} }, route: { params: { ...order, redirectUrl: "https://pay.id/1" } } };
  return render(<CheckoutWebScreen {...(props as unknown as ScreenProps<typeof Routes.CheckoutWeb>)} />, { wrapper });
};

test("asks before it cancels an OVO payment, and sends OVO's code once", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReturnValue();
  const { requests, wrapper } = testShop({ "POST rest/V1/ovo/notification": { status: true } });
  const order = { orderId: 77, paymentMethod: { code: "ovolinkage_payment", title: "OVO" } };
  await openScreen(order, wrapper);
  // The header's icon isn't drawn, because setOptions does nothing here. So this button belongs to
  // the sheet, and it must open the question instead of closing the page.
  await fireEvent.press(screen.getByRole("button", { name: "Tutup" }));
  expect(screen.getByText(/otomatis akan membatalkan pesanan/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText(getString("ovoCancelDisconnect")));
  expect(screen.queryByText(getString("ovoCancelPaymentTitle"))).toBeNull();

  const [webView] = screen.getByLabelText(getString("verifyOvoTitle")).children;
  // The response parameter is URL-encoded JSON with the authCode A1, which the expected request
  // below contains again.
  const lastPage = { url: `${OVO_SECURE_CALLBACK}?response=%7B%22authCode%22%3A%22A1%22%7D` };
  // Reports the same last page twice. The second event must neither send the code nor navigate
  // again.
  for (const _time of [1, 2]) await fireEvent(webView as never, "load", { nativeEvent: lastPage });
  await flushPendingWork();
  expect(requests.map(({ body }) => body)).toEqual([{ orderId: 77, authCode: "A1" }]);
  // The route gets the order without redirectUrl, because the screen separates the two.
  expect(navigate.mock.calls).toEqual([[Routes.CheckoutFinal, order]]);
});

// Undefined means that no navigation took place: mock.lastCall is then undefined as well, and the
// optional chaining passes that on.
test.each([
  ["pending_payment", undefined],
  ["processing", Routes.CheckoutFinal],
])(
  "after the page has failed, looks at the order with the status %s before the shopper pays again",
  async (status, route) => {
    // The reset also drops calls recorded by earlier tests, which would otherwise show up as the
    // last call.
    const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
    const order = {
      orderId: 77,
      guestEmail: "ani@contoh.id",
      paymentMethod: { code: "midtrans_creditcard", title: "Kartu" },
    };
    const { wrapper } = testShop({
      "GET rest/V1/orders/guest/detail-by-id": { entity_id: 77, status, payment: { method: "midtrans_creditcard" } },
    });
    await openScreen(order, wrapper);
    const [webView] = screen.getByLabelText("Kartu").children;
    await fireEvent(webView as never, "httpError", { nativeEvent: { url: "https://pay.id/1", statusCode: 503 } });
    // The order's status is requested only after this tap, not when the page fails.
    await fireEvent.press(screen.getByText(getString("tryAgain")));
    await act(flushPendingWork);
    expect(navigate.mock.lastCall?.[0]).toBe(route);
  },
);
