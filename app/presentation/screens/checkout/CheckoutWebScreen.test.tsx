import { fireEvent, render, screen } from "@testing-library/react-native";
import { OVO_SECURE_CALLBACK } from "../../../config/orderConstants";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { CheckoutWebScreen } from "./CheckoutWebScreen";

test("asks before it cancels an OVO payment, and sends OVO's code once", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReturnValue();
  const { requests, wrapper } = testShop({ "POST rest/V1/ovo/notification": { status: true } });
  const order = { orderId: 77, paymentMethod: { code: "ovolinkage_payment", title: "OVO" } };
  const props = { navigation: { setOptions() {} }, route: { params: { ...order, redirectUrl: "https://ovo.id/pin" } } };
  await render(<CheckoutWebScreen {...(props as unknown as ScreenProps<typeof Routes.CheckoutWeb>)} />, { wrapper });
  await fireEvent.press(screen.getByRole("button", { name: "Tutup" }));
  await fireEvent.press(screen.getByText(getString("ovoCancelDisconnect")));
  expect(screen.queryByText(getString("ovoCancelPaymentTitle"))).toBeNull();

  const [webView] = screen.getByLabelText(getString("verifyOvoTitle")).children;
  const lastPage = { url: `${OVO_SECURE_CALLBACK}?response=%7B%22authCode%22%3A%22A1%22%7D` };
  for (const _time of [1, 2]) await fireEvent(webView as never, "load", { nativeEvent: lastPage });
  await flushPendingWork();
  expect(requests.map(({ body }) => body)).toEqual([{ orderId: 77, authCode: "A1" }]);
  expect(navigate.mock.calls).toEqual([[Routes.CheckoutFinal, order]]);
});
