/*
 * Mounts the checkout in a tab against a shop whose replies are listed by request, and checks
 * which route is current, which texts are shown and which requests were sent. A test first creates
 * the shop and sets the guest cart, then renders, and then changes choices, store or route in
 * small steps. The steps run inside act, so that the screen has reacted before the next
 * expectation reads it.
 */
import { act } from "@testing-library/react-native";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { flushPendingWork, respondInTurn, signInTestMember, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { openShortLink } from "../../../integrations/shortLinks";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { EmptyScreen, renderInTab } from "../../../routing/renderInTab";
import { getCartTotals } from "../../../state/cart";
import { setOrderProgress } from "../../../state/checkout";
import { getString } from "../../../theme/getString";
import { CheckoutScreen } from "./CheckoutScreen";

/**
 * The cart ID must stay equal to the g1 in the key of the reply, because the requests for a
 * guest's cart carry the ID in their path.
 */
function createShopWithGuestCart() {
  const shop = testShop({ "GET rest/V2/guest-carts/g1": { id: 5, items: [] } });
  CartHelper.setGuestCartId("g1");
  return shop;
}

/**
 * Flushes the pending work inside the same act, so the replies and effects that a step sets off
 * are applied before the test goes on. The step's own result isn't awaited.
 */
const runStep = (step: () => unknown) =>
  act(async () => {
    step();
    await flushPendingWork();
  });

const getCurrentRouteName = () => NavigationController.navigationRef.getCurrentRoute()?.name;

test("doesn't request a guest's e-mail address again when a link opens the checkout", async () => {
  const { wrapper } = createShopWithGuestCart();
  await renderInTab({ [Routes.MidCheckout]: EmptyScreen, [Routes.Checkout]: CheckoutScreen }, wrapper);
  // Store the address before the checkout opens. Without it, the checkout would ask this guest for
  // an address and the first expectation would already fail.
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
  // The total falls from 165,000 to 0 while the order is ongoing, as if the store already held the
  // next, empty cart. The screen must not show this.
  await loadTotal(0);
  // The change of the route and the end of the order belong in one act, so the checkout gets no
  // render in between in which it is focused and idle.
  await act(() => {
    NavigationController.navigate(Routes.CheckoutFinal, {});
    store.dispatch(setOrderProgress());
  });
  // The checkout now lies behind the final screen, so hidden elements must be included. The dot in
  // the pattern stands for any separator.
  expect(view.queryAllByText(/Rp 165.000/, { includeHiddenElements: true })).not.toHaveLength(0);
});

test("waits until the cart has been loaded again before a payment, but for ten seconds at most", async () => {
  // The first request for the totals is answered, but the second gets a promise that never
  // settles. So only the time limit can end the second wait.
  const { store, wrapper } = testShop({
    "GET rest/V2/guest-carts/g1": { id: 5, items: [] },
    "GET rest/V2/guest-carts/g1/totals": respondInTurn({ items: [] }, new Promise(() => {})),
    "POST rest/V1/guest-carts/g1/totals-information": { grand_total: 5 },
  });
  CartHelper.setGuestCartId("g1");
  const view = await renderInTab({ [Routes.Checkout]: CheckoutScreen }, wrapper);
  await runStep(() => updateCheckoutChoices({ email: "ani@contoh.id" }));
  // This hint appears as soon as the screen knows whether the order can be paid.
  const isHintVisible = () => view.queryByText(getString("cartEmptyMessage")) !== null;
  await runStep(() => store.dispatch(getCartTotals()));
  expect(isHintVisible()).toBe(true);
  await runStep(() => store.dispatch(getCartTotals()));
  expect(isHintVisible()).toBe(false);
  // Moves Jest's fake clock. The request is still open afterwards, so the hint can only return
  // because the screen has stopped waiting.
  await runStep(() => jest.advanceTimersByTimeAsync(10_000));
  expect(isHintVisible()).toBe(true);
});

test.each([
  ["opens the cart", undefined, Routes.Cart],
  ["stays open if the shopper comes from the cart", { hasSeenCart: true }, Routes.Checkout],
])("after a failed merge, %s, and leaves another attempt to the cart", async (_name, params, expectedRoute) => {
  const { sent, wrapper } = testShop({
    "GET rest/V2/carts/mine": { id: 7, items: [] },
    "POST rest/V1/carts/mine/totals-information": {},
  });
  // A guest cart that is still set while a member is signed in is the state that a failed merge
  // leaves behind.
  CartHelper.setGuestCartId("g1");
  await signInTestMember();
  await renderInTab({ [Routes.Cart]: EmptyScreen, [Routes.Checkout]: CheckoutScreen }, wrapper);
  await act(async () => {
    NavigationController.navigate(Routes.Checkout, params);
    await flushPendingWork();
  });
  // The pattern ends with a dollar sign, so longer addresses don't match. The empty list proves
  // that the checkout itself sent no such request.
  expect([getCurrentRouteName(), sent(/customers.me$/)]).toEqual([expectedRoute, []]);
});
