import { act, renderHook } from "@testing-library/react-native";
import { settled, testShop } from "../../../data/testShop";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { mergeCart } from "../../../state/cart";
import { addCouponToCart } from "../../../state/coupon";
import { useCheckout } from "./useCheckout";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

const SUM = "POST rest/V1/carts/mine/totals-information";

test.each([
  ["a voucher", "PUT rest/V1/carts/mine/coupons/SOLO", () => addCouponToCart("SOLO")],
  ["a guest's cart", "PUT rest/V1/carts/mine/merge/g1", () => mergeCart({ customerId: 1, storeId: 1, cartId: "g1" })],
])("nothing can be paid while %s is on its way into the cart, nor before the new sum", async (_name, change, send) => {
  let answer = () => {};
  const totals = { base_grand_total: 5, grand_total: 5 };
  const shop = testShop({ [SUM]: totals, [change]: () => new Promise((end) => (answer = () => end(true))) });
  CustomerHelper.setSignedIn(true);
  const { result } = await renderHook(() => useCheckout(), { wrapper: shop.wrapper });
  await act(settled);
  expect(result.current).toMatchObject({ calculated: totals, isBusy: false });

  await act(async () => {
    shop.store.dispatch(send());
    await settled();
  });
  expect(result.current.isBusy).toBe(true);
  const before = shop.sent(/totals-information/).length;
  await act(async () => {
    answer();
    await settled();
  });
  expect(result.current.isBusy).toBe(false);
  expect(shop.sent(/totals-information/).length).toBeGreaterThan(before);
});
