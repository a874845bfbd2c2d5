import { act, renderHook } from "@testing-library/react-native";
import { TokenType } from "../../../config/storageKeys";
import { errorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { appState } from "../../../platform/appState";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCartTotals, mergeCart, updateCartItem } from "../../../state/cart";
import { addCouponToCart } from "../../../state/coupon";
import { getProfile } from "../../../state/customer";
import type { Action } from "../../../state/ReducerHelper";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { useCheckout } from "./useCheckout";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => {} }),
}));

const SUM = "POST rest/V1/carts/mine/totals-information";

test.each([
  [
    "a voucher",
    "PUT rest/V1/carts/mine/coupons/SOLO",
    () => addCouponToCart({ chosen: ["SOLO"], previouslyApplied: [] }),
  ],
  ["a guest's cart", "PUT rest/V1/carts/mine/merge/42", () => mergeCart({ customerId: 1, storeId: 1, cartId: "g1" })],
  ["the profile of who has just signed in", "GET rest/V1/customers/me", () => getProfile()],
])("nothing can be paid while %s is on its way, nor before the new sum", async (_name, change, send) => {
  let answer = () => {};
  const totals = { base_grand_total: 5, grand_total: 5 };
  const shop = testShop({
    [SUM]: totals,
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1 }] },
    "GET rest/V2/carts/mine/totals": { items: [] },
    [change]: () => new Promise((end) => (answer = () => end(true))),
  });
  await signInTestMember();
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(flushPendingWork);
  expect(result.current).toMatchObject({ calculatedTotals: totals, isBusy: false });

  await act(async () => {
    shop.store.dispatch(send());
    await flushPendingWork();
  });
  expect(result.current.isBusy).toBe(true);
  const before = shop.sent(/totals-information/).length;
  await act(async () => {
    answer();
    await flushPendingWork();
  });
  expect(result.current.isBusy).toBe(false);
  expect(shop.sent(/totals-information/).length).toBeGreaterThan(before);
});

test("of several changes to the cart the last one counts", async () => {
  const answers: (() => void)[] = [];
  const change = () => new Promise((end) => answers.push(() => end({ item_id: 1 })));
  const shop = testShop({ [SUM]: { grand_total: 5 }, "PUT rest/V1/carts/mine/items/1": change });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  const isBusyAfter = async (step: () => void) => {
    await act(async () => {
      step();
      await flushPendingWork();
    });
    return result.current.isBusy;
  };
  const changeTwice = () => {
    for (const qty of [2, 3]) shop.store.dispatch(updateCartItem({ item_id: 1, sku: "A", qty }));
  };
  expect(await isBusyAfter(changeTwice)).toBe(true);
  expect(await isBusyAfter(() => answers[0]?.())).toBe(true);
  expect(await isBusyAfter(() => answers[1]?.())).toBe(false);
});

test("who comes back pays what the cart costs now: another tab or phone can have changed it", async () => {
  const follow = jest.spyOn(appState, "onChange").mockReturnValue(() => {});
  let grand_total = 5;
  const shop = testShop({ [SUM]: () => ({ grand_total }) });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(flushPendingWork);
  expect(result.current.amount).toBe(5);

  grand_total = 7;
  await act(async () => {
    for (const [tell] of follow.mock.calls) tell("active");
    await flushPendingWork();
  });
  expect(result.current).toMatchObject({ amount: 7, isBusy: false });
  expect(shop.sent(/carts.mine.totals\?/)).toHaveLength(1);
});

test("who signs in without a cart of their own doesn't hear that the guest's was closed", async () => {
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  jest.spyOn(NavigationController, "navigate").mockReturnValue();
  const { store, wrapper } = testShop({
    [SUM]: {},
    "POST rest/V1/guest-carts/g1/totals-information": {},
    "GET rest/V2/guest-carts/g1": { id: 42, items: [] },
    "GET rest/V2/guest-carts/g1/totals": { items: [{ items: [] }] },
    "GET rest/V1/customers/me": { id: 57 },
  });
  CartHelper.setGuestCartId("g1");
  await renderHook(() => useCheckout(), { wrapper });
  const send = (request: Action) =>
    act(async () => {
      store.dispatch(request);
      await flushPendingWork();
    });
  await send(getCartTotals());
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  await send(getProfile());
  expect(alert.mock.calls.flat()).not.toContain(getString("cartClosed"));
});

test("a cart that isn't found leads back to its page, but not while a guest's goods are on their way into it", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const missing = errorResponse(404, "No such entity.");
  let merged = () => {};
  const { store, wrapper } = testShop({
    [SUM]: respondInTurn({}, missing),
    "GET rest/V2/carts/mine": missing,
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1 }] },
    "PUT rest/V1/carts/mine/merge/42": () => new Promise((end) => (merged = () => end(true))),
  });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper });
  const runStep = (step: () => void) =>
    act(async () => {
      step();
      await flushPendingWork();
    });
  await runStep(() => store.dispatch(mergeCart({ customerId: 1, storeId: 1, cartId: "g1" })));
  await runStep(result.current.reloadCart);
  expect(navigate).not.toHaveBeenCalled();
  await runStep(() => merged());
  expect(navigate).toHaveBeenCalledWith(Routes.Cart);
});
