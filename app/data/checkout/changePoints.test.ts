import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getCartFingerprint } from "../../domain/payment/orderChanges";
import { applyLoyaltyPoint, orderCart, prepareDelivery } from "../../state/checkout";
import { sendReadOnlyRequest, sendRequest } from "../sendRequest";
import { flushPendingWork, testShop } from "../testShop";
import { removePointsInBackground } from "./changePoints";

const mine = "rest/V1/carts/mine";
const REMOVE = `DELETE ${mine}/loyalty/remove`;
const APPLY = `PUT ${mine}/loyalty/apply`;
const address = { city: "Bandung" };
const cart = { items: [{ items: [{ items: [{ item_id: 9 }] }] }] };

/** The loyalty server only removes the points when the test calls `finishRemoval`. */
function openCartWithPoints(pointsInCart: number) {
  const removal = Promise.withResolvers();
  let points = pointsInCart;
  const shop = testShop({
    [`POST ${mine}/estimate-shipping-methods`]: [{ method_code: "kelvanti_shipping" }],
    [`POST ${mine}/shipping-information`]: { payment_methods: [] },
    [`POST ${mine}/totals-information`]: () => ({
      grand_total: 70_000 - points,
      total_segments: [{ code: "tavo_point_amount", value: points }],
    }),
    "GET rest/V2/carts/mine/totals": cart,
    [REMOVE]: () => removal.promise,
    [APPLY]: true,
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("7");
  removePointsInBackground();
  const finishRemoval = () => {
    points = 0;
    removal.resolve(true);
    return flushPendingWork();
  };
  return { ...shop, finishRemoval };
}

test.each([
  ["doesn't wait for the total while points are being removed from a cart without points", 0],
  ["waits for the new total while points are being removed from the cart", 5000],
])("%s", async (_name, points) => {
  const { finishRemoval } = openCartWithPoints(points);
  const onPrepared = jest.fn();
  void sendReadOnlyRequest(prepareDelivery, { address }).then(({ totals }) => onPrepared(totals?.grand_total));
  await flushPendingWork();
  expect(onPrepared).toHaveBeenCalledTimes(points ? 0 : 1);
  await finishRemoval();
  expect(onPrepared.mock.calls).toEqual([[70_000]]);
});

test("doesn't order at a higher price than shown while points are being removed from the cart", async () => {
  const { finishRemoval, sent } = openCartWithPoints(5000);
  const order = sendRequest(orderCart, {
    address,
    method: "banktransfer",
    shownCart: { fingerprint: getCartFingerprint(cart), amount: 65_000 },
    order: { cartId: "7", memberId: "57" },
    createPaymentData: async () => undefined,
  });
  const outcome = expect(order).rejects.toMatchObject({ amount: 70_000 });
  await flushPendingWork();
  await finishRemoval();
  await outcome;
  expect(sent(/payment-information/)).toEqual([]);
});

test("adds the chosen points only after the earlier ones are removed", async () => {
  const { store, finishRemoval, sent } = openCartWithPoints(5000);
  await flushPendingWork();
  store.dispatch(applyLoyaltyPoint(true));
  await flushPendingWork();
  expect(sent()).toEqual([REMOVE]);
  await finishRemoval();
  expect(sent()).toEqual([REMOVE, APPLY]);
});
