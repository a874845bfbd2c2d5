import { act, renderHook } from "@testing-library/react-native";
import { TokenType } from "../../../config/storageKeys";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { appEvents } from "../../../platform/appEvents";
import { appState } from "../../../platform/appState";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCartTotals, mergeCart, updateCartItem } from "../../../state/cart";
import { setOrderProgress } from "../../../state/checkout";
import { addCouponToCart } from "../../../state/coupon";
import { getProfile } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { usePayment } from "./payment/usePayment";
import type { PaymentChoiceState } from "./payment/usePaymentChoice";
import { useCheckout } from "./useCheckout";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => {} }),
}));

const CALCULATE_TOTAL = "POST rest/V1/carts/mine/totals-information";

const runStep = (step: () => void) =>
  act(async () => {
    step();
    await flushPendingWork();
  });

function mockAppState() {
  const onChange = jest.spyOn(appState, "onChange").mockReturnValue(() => {});
  const returnToApp = () => {
    for (const [listener] of onChange.mock.calls) listener("active");
  };
  return { returnToApp };
}

test.each([
  [
    "a voucher is being added",
    "PUT rest/V1/carts/mine/coupons/SOLO",
    () => addCouponToCart({ chosen: ["SOLO"], previouslyApplied: [] }),
  ],
  [
    "the guest's cart is being merged",
    "PUT rest/V1/carts/mine/merge/42",
    () => mergeCart({ customerId: 1, storeId: 1, cartId: "g1" }),
  ],
  ["the profile is loading after sign-in", "GET rest/V1/customers/me", () => getProfile()],
  [
    "the profile is loading again after a failed merge",
    "GET rest/V1/customers/me",
    () => {
      CartHelper.setGuestCartId("g1");
      dispatch(getProfile.success({ id: 57 }));
      return getProfile();
    },
  ],
])("is busy while %s, until the new total is calculated", async (_name, request, createAction) => {
  let respond = () => {};
  const totals = { base_grand_total: 5, grand_total: 5 };
  const shop = testShop({
    [CALCULATE_TOTAL]: totals,
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1 }] },
    "GET rest/V2/carts/mine/totals": { items: [] },
    [request]: () => new Promise((resolve) => (respond = () => resolve(true))),
  });
  await signInTestMember();
  CustomerHelper.setUserId(1);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(flushPendingWork);
  expect(result.current).toMatchObject({ calculatedTotals: totals, isBusy: false });

  await runStep(() => shop.store.dispatch(createAction()));
  expect(result.current.isBusy).toBe(true);
  const previousRequests = shop.sent(/totals-information/).length;
  await runStep(() => respond());
  expect(result.current.isBusy).toBe(false);
  expect(shop.sent(/totals-information/).length).toBeGreaterThan(previousRequests);
});

test("stays busy until the last of several cart changes is done", async () => {
  const responses: (() => void)[] = [];
  const updateItem = () => new Promise((resolve) => responses.push(() => resolve({ item_id: 1 })));
  const shop = testShop({ [CALCULATE_TOTAL]: { grand_total: 5 }, "PUT rest/V1/carts/mine/items/1": updateItem });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  const isBusyAfter = async (step: () => void) => {
    await runStep(step);
    return result.current.isBusy;
  };
  const changeTwice = () => {
    for (const qty of [2, 3]) shop.store.dispatch(updateCartItem({ item_id: 1, sku: "A", qty }));
  };
  expect(await isBusyAfter(changeTwice)).toBe(true);
  expect(await isBusyAfter(() => responses[0]?.())).toBe(true);
  expect(await isBusyAfter(() => responses[1]?.())).toBe(false);
});

test("reloads the cart and its total when the shopper returns to the application", async () => {
  const { returnToApp } = mockAppState();
  let grand_total = 5;
  const shop = testShop({ [CALCULATE_TOTAL]: () => ({ grand_total }) });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(flushPendingWork);
  expect(result.current.amount).toBe(5);

  grand_total = 7;
  await runStep(returnToApp);
  expect(result.current).toMatchObject({ amount: 7, isBusy: false });
  expect(shop.sent(/carts.mine.totals\?/)).toHaveLength(1);
});

test.each([
  ["the new main address", {}, "Jl. Baru 2"],
  ["the address that was chosen for this order", { address: { id: 1 } }, "Jl. Lama 1"],
])("delivers to %s after the shopper has changed the main address elsewhere", async (_name, choices, street) => {
  const { returnToApp } = mockAppState();
  const createProfile = (mainAddressId: number) => ({
    id: 57,
    addresses: ["Jl. Lama 1", "Jl. Baru 2"].map((street, index) => ({
      id: index + 1,
      street: [street],
      default_shipping: index + 1 === mainAddressId,
    })),
  });
  const shop = testShop({
    "GET rest/V1/customers/me": respondInTurn(createProfile(1), createErrorResponse(503), createProfile(2)),
    "GET rest/V2/carts/mine": { id: 7, items: [] },
    [CALCULATE_TOTAL]: { grand_total: 5 },
  });
  await signInTestMember();
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(async () => {
    shop.store.dispatch(getProfile());
    await flushPendingWork();
    updateCheckoutChoices(choices);
    await flushPendingWork();
  });
  expect(result.current.address).toMatchObject({ street: ["Jl. Lama 1"] });

  await runStep(returnToApp);
  // The first request has failed. Until the second one, the order could go to the wrong address.
  expect(result.current.isBusy).toBe(true);
  await act(async () => {
    await jest.advanceTimersByTimeAsync(2000);
    await flushPendingWork();
  });
  expect(result.current).toMatchObject({ address: { street: [street] }, isBusy: false });
});

test("continues with the known profile if a return gets no response, and loads it again at the next return", async () => {
  const { returnToApp } = mockAppState();
  const createProfile = (street: string) => ({
    id: 57,
    addresses: [{ id: 1, street: [street], default_shipping: true }],
  });
  const shop = testShop({
    "GET rest/V1/customers/me": respondInTurn(
      createProfile("Jl. Lama 1"),
      new Promise(() => {}),
      createProfile("Jl. Baru 2"),
    ),
    "GET rest/V2/carts/mine": { id: 7, items: [] },
    [CALCULATE_TOTAL]: { grand_total: 5 },
  });
  await signInTestMember();
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await runStep(() => shop.store.dispatch(getProfile()));
  await runStep(returnToApp);
  expect(result.current.isBusy).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toMatchObject({ address: { street: ["Jl. Lama 1"] }, isBusy: false });

  await runStep(returnToApp);
  expect(result.current).toMatchObject({ address: { street: ["Jl. Baru 2"] }, isBusy: false });
});

test("loads the total although a change of the points fails that an earlier visit has sent", async () => {
  const change = Promise.withResolvers();
  const shop = testShop({
    [CALCULATE_TOTAL]: { grand_total: 5 },
    "PUT rest/V1/carts/mine/loyalty/apply": respondInTurn(change.promise, true),
  });
  CustomerHelper.setSignedIn(true);
  const first = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await runStep(() => first.result.current.points.choose(true));
  await first.unmount();
  const second = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await runStep(() => change.resolve(createErrorResponse(400)));
  expect(second.result.current).toMatchObject({ amount: 5, isBusy: false });
});

test("removes points that an earlier visit has left in the cart", async () => {
  let points = 5000;
  const shop = testShop({
    [CALCULATE_TOTAL]: () => ({
      grand_total: 66_000 - points,
      total_segments: [{ code: "tavo_point_amount", value: points }],
    }),
    "DELETE rest/V1/carts/mine/loyalty/remove": () => {
      points = 0;
      return true;
    },
  });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(flushPendingWork);
  expect(result.current).toMatchObject({ amount: 66_000, isBusy: false, points: { isUsed: false } });
  expect(shop.sent(/loyalty/)).toHaveLength(1);
});

test.each([
  ["shows a total that has changed elsewhere", () => {}, [expect.stringContaining("Rp 7")]],
  ["doesn't explain the new total if the shopper uses points", () => updateCheckoutChoices({ usesPoints: true }), []],
  [
    "doesn't explain the new total if the shopper adds a voucher",
    () => dispatch(addCouponToCart({ chosen: ["SOLO"], previouslyApplied: [] })),
    [],
  ],
])("%s while the checkout reloads after a return", async (_name, changeOrder, expectedErrors) => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const { returnToApp } = mockAppState();
  let total: unknown = { grand_total: 5 };
  const shop = testShop({
    "GET rest/V1/customers/me": { id: 57, addresses: [{ id: 1, street: ["Jl. Lama 1"] }] },
    "GET rest/V2/carts/mine": { id: 7, items: [] },
    "GET rest/V2/carts/mine/totals": { items: [{ items: [{ items: [{ item_id: 9 }] }] }] },
    "PUT rest/V1/carts/mine/coupons/SOLO": true,
    "POST rest/V1/carts/mine/estimate-shipping-methods": [{ method_code: "kelvanti_shipping", available: true }],
    "POST rest/V1/carts/mine/shipping-information": { payment_methods: [] },
    [CALCULATE_TOTAL]: () => total,
  });
  await signInTestMember();
  await renderHook(() => usePayment(useCheckout(), {} as PaymentChoiceState), { wrapper: shop.wrapper });
  let respond = (_totals: object) => {};
  await runStep(() => shop.store.dispatch(getProfile()));
  total = new Promise((resolve) => (respond = resolve));
  await runStep(returnToApp);
  await runStep(changeOrder);
  await runStep(() => respond({ grand_total: 7 }));
  expect(showError.mock.calls.map(([message]) => message)).toEqual(expectedErrors);
});

test("shows no error about a closed cart after sign-in to an account without a cart", async () => {
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  jest.spyOn(NavigationController, "navigate").mockReturnValue();
  const { store, wrapper } = testShop({
    [CALCULATE_TOTAL]: {},
    "POST rest/V1/guest-carts/g1/totals-information": {},
    "GET rest/V2/guest-carts/g1": { id: 42, items: [] },
    "GET rest/V2/guest-carts/g1/totals": { items: [{ items: [] }] },
    "GET rest/V1/customers/me": { id: 57 },
  });
  CartHelper.setGuestCartId("g1");
  await renderHook(() => useCheckout(), { wrapper });
  await runStep(() => store.dispatch(getCartTotals()));
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  await runStep(() => store.dispatch(getProfile()));
  expect(alert.mock.calls.flat()).not.toContain(getString("cartClosed"));
});

test("opens the cart screen if the cart is gone, but not while a guest's cart is being merged", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const notFound = createErrorResponse(404, "No such entity.");
  let finishMerge = () => {};
  const { store, wrapper } = testShop({
    [CALCULATE_TOTAL]: respondInTurn({}, notFound),
    "GET rest/V2/carts/mine": notFound,
    "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1 }] },
    "PUT rest/V1/carts/mine/merge/42": () => new Promise((resolve) => (finishMerge = () => resolve(true))),
  });
  CustomerHelper.setSignedIn(true);
  CustomerHelper.setUserId(1);
  const { result } = await renderHook(() => useCheckout(), { wrapper });
  await runStep(() => store.dispatch(mergeCart({ customerId: 1, storeId: 1, cartId: "g1" })));
  await runStep(result.current.reloadCart);
  expect(navigate).not.toHaveBeenCalled();
  await runStep(() => finishMerge());
  expect(navigate).toHaveBeenCalledWith(Routes.Cart);
});

test("doesn't leave the checkout during an order if the connection returns after the cart couldn't be loaded", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const { store, wrapper } = testShop({
    [CALCULATE_TOTAL]: {},
    "GET rest/V2/carts/mine/totals": createErrorResponse(503),
    "GET rest/V2/carts/mine": createErrorResponse(404, "No such entity."),
  });
  CustomerHelper.setSignedIn(true);
  await renderHook(() => useCheckout(), { wrapper });
  await runStep(() => store.dispatch(getCartTotals()));
  await runStep(() => store.dispatch(setOrderProgress("ongoing")));
  await runStep(() => appEvents.emit("reconnection"));
  expect(navigate).not.toHaveBeenCalled();
  await runStep(() => store.dispatch(setOrderProgress()));
  expect(navigate).toHaveBeenCalledWith(Routes.Cart);
});
