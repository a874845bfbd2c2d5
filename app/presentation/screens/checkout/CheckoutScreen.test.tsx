import { act } from "@testing-library/react-native";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { openShortLink } from "../../../integrations/shortLinks";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { EmptyScreen, renderInTab } from "../../../routing/renderInTab";
import { getCartTotals } from "../../../state/cart";
import { setOrderProgress } from "../../../state/checkout";
import { CheckoutScreen } from "./CheckoutScreen";

function createShopWithGuestCart() {
  const shop = testShop({ "GET rest/V2/guest-carts/g1": { id: 5, items: [] } });
  CartHelper.setGuestCartId("g1");
  return shop;
}

const getCurrentRouteName = () => NavigationController.navigationRef.getCurrentRoute()?.name;

test("doesn't request a guest's e-mail address again when a link opens the checkout", async () => {
  const { wrapper } = createShopWithGuestCart();
  await renderInTab({ [Routes.MidCheckout]: EmptyScreen, [Routes.Checkout]: CheckoutScreen }, wrapper);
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
  const { store, wrapper } = createShopWithGuestCart();
  const view = await renderInTab({ [Routes.Checkout]: CheckoutScreen, [Routes.CheckoutFinal]: EmptyScreen }, wrapper);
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
