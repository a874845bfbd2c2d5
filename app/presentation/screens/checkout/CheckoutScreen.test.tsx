import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { openShortLink } from "../../../integrations/shortLinks";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCartTotals } from "../../../state/cart";
import { setOrderProgress } from "../../../state/checkout";
import { CheckoutScreen } from "./CheckoutScreen";

const Stack = createStackNavigator();

function createShopWithGuestCart() {
  const shop = testShop({ "GET rest/V2/guest-carts/g1": { id: 5, items: [] } });
  CartHelper.setGuestCartId("g1");
  return shop;
}

const getCurrentRouteName = () => NavigationController.navigationRef.getCurrentRoute()?.name;

test("doesn't request a guest's e-mail address again when a link opens the checkout", async () => {
  const { store } = createShopWithGuestCart();
  await render(
    <Provider store={store}>
      <NavigationContainer ref={NavigationController.navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Tab">
            {() => (
              <Stack.Navigator>
                <Stack.Screen name={Routes.MidCheckout}>{() => null}</Stack.Screen>
                <Stack.Screen name={Routes.Checkout} component={CheckoutScreen as never} />
              </Stack.Navigator>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const runStep = (step: () => void) =>
    act(async () => {
      step();
      await flushPendingWork();
    });
  await runStep(() => updateCheckoutChoices({ email: "ani@contoh.id" }));
  await runStep(() => NavigationController.navigate(Routes.Checkout));
  expect(getCurrentRouteName()).toBe(Routes.Checkout);
  await runStep(() => openShortLink("checkout"));
  expect(getCurrentRouteName()).toBe(Routes.Checkout);
});

test("keeps showing the total of the ordered cart until the order's screen opens", async () => {
  const { store } = createShopWithGuestCart();
  const view = await render(
    <Provider store={store}>
      <NavigationContainer ref={NavigationController.navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name={Routes.Checkout} component={CheckoutScreen as never} />
          <Stack.Screen name={Routes.CheckoutFinal}>{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const loadTotal = (grand_total: number) =>
    act(async () => {
      store.dispatch(getCartTotals.success({ items: [], grand_total } as never));
      await flushPendingWork();
    });
  await act(() => updateCheckoutChoices({ email: "ani@contoh.id" }));
  await loadTotal(165_000);
  await act(() => store.dispatch(setOrderProgress("ongoing")));
  await loadTotal(0);
  await act(() => {
    NavigationController.navigate(Routes.CheckoutFinal, {});
    store.dispatch(setOrderProgress());
  });
  expect(view.queryAllByText(/Rp 165.000/, { includeHiddenElements: true })).not.toHaveLength(0);
});
