import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getCartFingerprint } from "../../domain/payment/orderChanges";
import { applyLoyaltyPoint, orderCart, prepareDelivery } from "../../state/checkout";
import { sendReadOnlyRequest, sendRequest } from "../sendRequest";
import { signOut } from "../signOut";
import { flushPendingWork, testShop } from "../testShop";
import { removePointsInBackground } from "./pointsRemoval";

const mine = "rest/V1/carts/mine";
const REMOVE = `DELETE ${mine}/loyalty/remove`;
const APPLY = `PUT ${mine}/loyalty/apply`;
const address = { city: "Bandung" };
const cart = { items: [{ items: [{ items: [{ item_id: 9 }] }] }] };

/** The loyalty server only removes the points when the test calls `finishRemoval`. */
function openCart() {
  const removal = Promise.withResolvers();
  let points = 5000;
  const shop = testShop({
    [`POST ${mine}/estimate-shipping-methods`]: [{ method_code: "kelvanti_shipping" }],
    [`POST ${mine}/shipping-information`]: { payment_methods: [] },
    [`POST ${mine}/totals-information`]: () => ({ grand_total: 70_000 - points }),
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

test("loads the total while points are being removed, but only orders with points after the removal", async () => {
  const { finishRemoval, sent } = openCart();
  const { totals } = await sendReadOnlyRequest(prepareDelivery, { address });
  expect(totals?.grand_total).toBe(65_000);

  const order = sendRequest(orderCart, {
    address,
    method: "banktransfer",
    shownCart: { fingerprint: getCartFingerprint(cart), amount: 65_000, hasPoints: true },
    order: { cartId: "7", memberId: "57" },
    createPaymentData: async () => undefined,
  });
  const outcome = expect(order).rejects.toMatchObject({ amount: 70_000 });
  await flushPendingWork();
  await finishRemoval();
  await outcome;
  expect(sent(/payment-information/)).toEqual([]);
});

test.each([
  ["adds the chosen points only after the earlier ones are removed", () => {}, [REMOVE, APPLY]],
  ["adds no points if the member signs out meanwhile", () => signOut(), [REMOVE]],
])("%s", async (_name, interrupt, requests) => {
  const { store, finishRemoval, sent } = openCart();
  await flushPendingWork();
  store.dispatch(applyLoyaltyPoint(true));
  await flushPendingWork();
  expect(sent(/loyalty/)).toEqual([REMOVE]);
  interrupt();
  await finishRemoval();
  expect(sent(/loyalty/)).toEqual(requests);
});
