import { act, renderHook } from "@testing-library/react-native";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { MEMORY_GATEWAY } from "../../../../config/storageKeys";
import { findSavedOrder } from "../../../../data/checkout/savedOrders";
import { endExpiredSession } from "../../../../data/signOut";
import { errorResponse, flushPendingWork, testShop } from "../../../../data/testShop";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { StorageGateway } from "../../../../gateway/StorageGateway";
import { links } from "../../../../platform/links";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { applyLoyaltyPoint } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { usePayment } from "./usePayment";
import type { PaymentChoiceState } from "./usePaymentChoice";

const PLACE = "POST rest/V1/carts/mine/payment-information";
const PAGE = "https://pay.id/1001";
const method = (code: string, more: Partial<PaymentMethod> = {}): PaymentMethod => ({
  code,
  title: code,
  icon: 0,
  ...more,
});

type Case = {
  choice: PaymentChoice;
  /** The payment data in the request that places the order. */
  sends?: object;
  /** The request for the payment page, its usual response, and a response without a page. */
  next?: [request: string, answer: unknown, empty: unknown];
  /** The route that opens next. */
  place: string;
};

const cases: Record<string, Case> = {
  "a new card": {
    choice: {
      method: method("midtrans_creditcard"),
      card: { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" },
    },
    sends: { cc_type: "VI", cc_token: "T", cc_number_enc: "H", cc_number_last4: "1114" },
    next: ["GET rest/V1/order/1001/paymentInfo", { is_show3ds: true, redirect_url: PAGE }, undefined],
    place: Routes.CheckoutWeb,
  },
  "a saved card": {
    choice: {
      method: method("midtrans_creditcard", {
        additionalData: { savedCard: true, gateway_token: "GT", public_hash: "PH", expireDate: "2027-09-30" },
      }),
      card: { cvv: "123" },
    },
    sends: { publish_hash: "PH", cc_token: "T" },
    next: ["GET rest/V1/order/1001/paymentInfo", { is_show3ds: true, redirect_url: PAGE }, undefined],
    place: Routes.CheckoutWeb,
  },
  KlikPay: {
    choice: { method: method("midtrans_direct_debit") },
    sends: { bank_code: "bca_klikpay", description: "Pembelian Barang" },
    next: ["GET rest/V1/order/1001/paymentInfo", { redirect_url: PAGE }, {}],
    place: Routes.CheckoutWeb,
  },
  Kredivo: {
    choice: { method: method("kredivopayment"), installmentOption: "30_days" },
    sends: { kredivo_option: "30_days" },
    next: ["GET rest/V1/kredivoInfo/1001", PAGE, ""],
    place: Routes.CheckoutWeb,
  },
  Atome: {
    choice: { method: method("atome_payment_gateway") },
    next: ["GET rest/V1/atome/payment-url/1001", PAGE, ""],
    place: Routes.CheckoutWeb,
  },
  OVO: {
    choice: { method: method("ovolinkage_payment", { phoneNumber: "0812" }) },
    sends: { ovo_number: "0812" },
    next: ["GET rest/V1/ovo/check-order-status", { status: true, web_view_url: PAGE }, { status: true }],
    place: Routes.CheckoutWeb,
  },
  GoPay: {
    choice: { method: method("gopay") },
    sends: { bank_code: "gopay", is_app: 1 },
    next: ["GET rest/V2/gopay/payment-url/1001", { status: true, response: PAGE }, { status: false }],
    place: Routes.OrderDetail,
  },
  ShopeePay: {
    choice: { method: method("shopeepay") },
    sends: { bank_code: "shopeepay", is_app: 1 },
    next: ["GET rest/V2/shopeepay/payment-url/1001", PAGE, ""],
    place: Routes.OrderDetail,
  },
  "a virtual account": {
    choice: { method: method("midtrans_bank_transfer", { additionalData: { bank_code: "bca" } }) },
    sends: { bank_code: "bca" },
    place: Routes.CheckoutFinal,
  },
  Indomaret: {
    choice: { method: method("midtrans_convenience_store", { additionalData: { bank_code: "indomaret" } }) },
    sends: { bank_code: "indomaret" },
    place: Routes.CheckoutFinal,
  },
  QRIS: { choice: { method: method("nobu_payment") }, place: Routes.CheckoutFinal },
  "a transfer": { choice: { method: method("banktransfer") }, place: Routes.CheckoutFinal },
  "cash at the door": { choice: { method: method("cashondelivery") }, place: Routes.CheckoutFinal },
  "points alone": { choice: { method: method("free") }, place: Routes.CheckoutFinal },
};

const inStock = { items: [{ items: [{ item_id: 9 }] }] };
const soldOut = { ...inStock, out_of_stock: true };
const cartTotals = { items: [inStock] };

const reads = { reload: jest.fn(), reloadCart: jest.fn(async () => {}), saveAgain: jest.fn() };
const checkout = {
  ...{
    type: "HOME_DELIVERY",
    address: { city: "Bandung" },
    amount: 165_000,
    calculatedTotals: {},
    cartTotals,
    isBusy: true,
  },
  ...reads,
} as unknown as CheckoutState;
const choiceOf = (choice?: PaymentChoice) => ({ ...choice, ...reads }) as unknown as PaymentChoiceState;

/** The delivery, the total and the products, which are checked again right before the order is sent. */
const unchanged = (cart = "carts/mine") => ({
  [`POST rest/V1/${cart}/shipping-information`]: { payment_methods: [] },
  [`POST rest/V1/${cart}/totals-information`]: { grand_total: 165_000 },
  [`GET rest/V2/${cart}/totals`]: cartTotals,
});

/** The cart still exists after the rejection, which proves that there is no order. */
const refused = (words: string) => ({
  [PLACE]: errorResponse(400, words),
  "GET rest/V2/carts/mine": { id: 5, items: [] },
});

async function pay(choice: PaymentChoice, answers: Record<string, unknown>, guestEmail?: string) {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const leave = jest.spyOn(links, "openPaymentUrl").mockReset().mockResolvedValue();
  const shop = testShop({
    ...unchanged(guestEmail ? "guest-carts/5" : undefined),
    ...{ [PLACE]: "1001", "GET v2/token": { token_id: "T", hash: "H" } },
    ...answers,
  });
  CustomerHelper.setSignedIn(!guestEmail);
  CartHelper.setQuoteId("5");
  CartHelper.setGuestCartId("5");
  await new StorageGateway().clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);

  const { result } = await renderHook(() => usePayment(checkout, choiceOf(choice), guestEmail), {
    wrapper: shop.wrapper,
  });
  await act(async () => {
    // Two taps before the screen can render again.
    result.current.pay();
    result.current.pay();
    await flushPendingWork();
  });
  return {
    ...shop,
    placements: shop.requests.filter(({ request }) => request.endsWith("payment-information")),
    place: navigate.mock.lastCall,
    alerts: alert.mock.calls.length,
    alert: alert.mock.lastCall?.[0],
    left: leave.mock.lastCall?.[0],
    hasCart: CartHelper.hasCart(),
    kept: findSavedOrder(() => true),
  };
}

test.each(Object.entries(cases))("%s: one order, and the shopper goes on to pay it", async (_name, paid) => {
  const { choice, sends, next, place } = paid;
  const end = await pay(choice, next ? { [next[0]]: next[1] } : {});
  expect(end.placements).toHaveLength(1);
  expect(end.placements[0]?.body).toMatchObject({
    paymentMethod: { method: choice.method?.code, ...(sends && { additional_data: sends }) },
  });
  expect(end).toMatchObject({ place: [place, { orderId: "1001" }], alerts: 0, hasCart: false });
  expect(end.left).toBe(place === Routes.OrderDetail ? PAGE : undefined);
  // Links of payment providers and app launches look for this order.
  expect(end.kept?.orderId).toBe("1001");
  expect(JSON.stringify([end.kept, end.place])).not.toMatch(/GT|PH|4811 ?1111|012"|123"/);
});

test("a checkout that was left while it orders, and is opened again, doesn't order twice", async () => {
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  let answer = () => {};
  const shop = testShop({
    ...unchanged(),
    ...refused("Stok habis"),
    [PLACE]: () => new Promise((end) => (answer = () => end(errorResponse(400, "Stok habis")))),
    "DELETE rest/V1/carts/mine/loyalty/remove": true,
  });
  CustomerHelper.setSignedIn(true);
  const choice = choiceOf({ method: method("banktransfer") });
  const open = () => renderHook(() => usePayment(checkout, choice), { wrapper: shop.wrapper });
  const press = ({ result }: Awaited<ReturnType<typeof open>>) =>
    act(async () => {
      result.current.pay();
      await flushPendingWork();
    });
  const first = await open();
  await press(first);
  await first.unmount();
  // Leaving the checkout returns the points, but not while an order is in progress.
  shop.store.dispatch(applyLoyaltyPoint(false));
  const second = await open();
  await press(second);
  expect(second.result.current.isBusy).toBe(true);
  expect(shop.sent(/payment-information|loyalty/)).toEqual([PLACE]);

  await act(async () => {
    answer();
    await flushPendingWork();
  });
  expect(alert.mock.lastCall?.[0]).toBe("Stok habis");
  expect(second.result.current.isBusy).toBe(false);
  expect(shop.sent(/loyalty/)).toHaveLength(1);
});

test("an order that outlives its login leaves the cart of the guest alone who is there by then", async () => {
  let answer = () => {};
  const shop = testShop({
    ...unchanged(),
    [PLACE]: () => new Promise((end) => (answer = () => end("1001"))),
    "GET rest/V2/guest-carts/g1": { id: 41, items: [{ item_id: 1, qty: 1 }] },
    "POST rest/V1/guest-carts": "g2",
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("5");
  CartHelper.setGuestCartId("g1");
  const choice = choiceOf({ method: method("banktransfer") });
  const { result } = await renderHook(() => usePayment(checkout, choice), { wrapper: shop.wrapper });
  for (const step of [result.current.pay, endExpiredSession, () => answer()]) {
    await act(async () => {
      step();
      await flushPendingWork();
    });
  }
  expect(CartHelper.cartId()).toBe("g1");
});

test("points that pay a part stay with the order also when the page is left while the card is being checked", async () => {
  let answer = () => {};
  const shop = testShop({
    ...unchanged(),
    "GET v2/token": () => new Promise((end) => (answer = () => end({ token_id: "T", hash: "H" }))),
    [PLACE]: "1001",
    "DELETE rest/V1/carts/mine/loyalty/remove": true,
  });
  CustomerHelper.setSignedIn(true);
  const choice = choiceOf(cases["a new card"]?.choice);
  const { result } = await renderHook(() => usePayment(checkout, choice), { wrapper: shop.wrapper });
  await act(async () => {
    result.current.pay();
    await flushPendingWork();
    shop.store.dispatch(applyLoyaltyPoint(false));
    await flushPendingWork();
    answer();
    await flushPendingWork();
  });
  expect(shop.sent(/loyalty|payment-information/)).toEqual([PLACE, "DELETE rest/V1/carts/mine/loyalty/remove"]);
});

test.each(Object.entries(cases))(
  "%s: a refused placement leaves the cart and can be tried again",
  async (_name, one) => {
    const end = await pay(one.choice, refused("Stok habis"));
    expect(end.placements).toHaveLength(1);
    expect(end).toMatchObject({ place: undefined, alerts: 1, hasCart: true, kept: undefined });
  },
);

test.each([
  ["a price", { "POST rest/V1/carts/mine/totals-information": { grand_total: 185_000 } }, /Rp 185\.000/],
  ["the goods", { "GET rest/V2/carts/mine/totals": { items: [inStock, inStock] } }, /berubah/],
  ["all of the goods", { "GET rest/V2/carts/mine/totals": { items: [] } }, /kosong/],
  ["the stock", { "GET rest/V2/carts/mine/totals": { items: [soldOut, inStock] } }, /habis.*Rp 165\.000/],
  ["all of the stock", { "GET rest/V2/carts/mine/totals": { items: [soldOut] } }, /Semua.*habis/],
  ["the cart itself", { "GET rest/V2/carts/mine/totals": errorResponse(404, "No such entity") }, /sudah kamu pesan/],
])(
  "when %s has changed since it was shown, nothing is ordered, and the page reads all anew",
  async (_name, now, words) => {
    for (const read of Object.values(reads)) read.mockClear();
    const end = await pay({ method: method("banktransfer") }, now);
    expect(end.placements).toHaveLength(0);
    expect(end).toMatchObject({ alerts: 1, alert: expect.stringMatching(words) });
    for (const read of Object.values(reads)) expect(read).toHaveBeenCalledTimes(1);
  },
);

test.each<[string, object, RegExp[]]>([
  ["a sum that is another one", { amount: 185_000 }, [/Rp 185\.000/]],
  ["that all has sold out", { amount: 0, cartTotals: { items: [soldOut] } }, [/Semua.*habis/]],
  ["no sum where nothing can be delivered to", { amount: 185_000, calculatedTotals: undefined }, []],
])("after a press was refused, %s is told before the next", async (_name, now, words) => {
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const { wrapper } = testShop({ ...unchanged(), ...refused("Sibuk") });
  CustomerHelper.setSignedIn(true);
  const choice = choiceOf({ method: method("banktransfer") });
  const { result, rerender } = await renderHook(
    ({ isSaving, ...state }: CheckoutState & { isSaving?: boolean }) =>
      usePayment(state, { ...choice, isBusy: isSaving ?? false }),
    { wrapper, initialProps: checkout },
  );
  await act(async () => {
    result.current.pay();
    await flushPendingWork();
  });
  // The payment method is still being saved again, and the total can depend on it.
  await rerender({ ...checkout, isBusy: false, isSaving: true });
  await rerender({ ...checkout, isBusy: false, ...now });
  const news = words.map((word) => expect.stringMatching(word));
  expect(alert.mock.calls.map(([text]) => text)).toEqual(["Sibuk", ...news]);
});

const withNext = Object.entries(cases).flatMap(([name, { choice, next }]) => (next ? [{ name, choice, next }] : []));

test.each(withNext)("$name: without a way to pay the shopper is led to the order", async ({ choice, next }) => {
  const toOrder = [Routes.OrderDetail, { orderId: "1001", activeStatus: LABEL_ORDER.MenungguPembayaran }];
  const [request, , empty] = next;
  for (const answer of [errorResponse(500), ...(empty === undefined ? [] : [empty])]) {
    const end = await pay(choice, { [request]: answer });
    expect(end.placements).toHaveLength(1);
    expect(end).toMatchObject({ place: toOrder, alerts: 1, hasCart: false, kept: undefined, left: undefined });
  }
});

test.each([
  ["a card that its bank doesn't ask about", cases["a new card"], { is_show3ds: false }],
  ["one of which the answer lacks that flag", cases["a new card"], { redirect_url: "" }],
  ["a small payment by OVO", cases.OVO, { status: false }],
  ["GoPay that has paid already", cases.GoPay, { status: false, message: "settlement" }],
])("%s ends on the page that tells by the order's status", async (_name, one, answer) => {
  const end = await pay(one?.choice ?? {}, { [one?.next?.[0] ?? ""]: answer });
  expect(end).toMatchObject({ place: [Routes.CheckoutFinal, { orderId: "1001" }], alerts: 0, kept: undefined });
});

test("a guest whose wallet can't be opened sees the order by its e-mail address", async () => {
  const order = { entity_id: 1001, customer_email: "ani@contoh.id" };
  const end = await pay(
    cases.ShopeePay?.choice ?? {},
    { "POST rest/V1/guest-carts/5/payment-information": 1001, "GET rest/V1/orders/guest/detail-by-id": order },
    "ani@contoh.id",
  );
  expect(end.placements[0]?.body).toMatchObject({ email: "ani@contoh.id" });
  expect(end).toMatchObject({ place: [Routes.OrderDetail, { order }], alerts: 1, hasCart: false });
});
