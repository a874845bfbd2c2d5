import { CustomerHelper } from "../../domain/member/CustomerHelper";
import {
  addConfirmationPayment,
  getOrderListing,
  selectAddConfirmationPayment,
  selectOrderListing,
  trackOrder,
} from "../../state/customer";
import { createFormReturnRefund, selectCreateFormReturnRefundReducer } from "../../state/order";
import { getString } from "../../theme/getString";
import { createErrorResponse, flushPendingWork, testShop } from "../testShop";

const memberFilter = { customer_id: 57, fieldName: "status", searchValue: "pending_payment" };

const guestOrder = { entity_id: 1, increment_id: "881", customer_email: "sari@contoh.id", street: "Jl. Mawar" };

test("loads a member's orders with the chosen status, without the parent products of variants", async () => {
  const order = {
    entity_id: 5,
    items: [
      { item_id: 1, product_type: "configurable" },
      { item_id: 2, product_type: "simple" },
    ],
  };
  const { store, sent } = testShop({ "GET rest/V1/orders/mine": { items: [order], total_count: 2 } });
  CustomerHelper.setSignedIn(true);
  // The page is full, but `total_count` says that it is the last one.
  store.dispatch(getOrderListing(2, 1, memberFilter));
  await flushPendingWork();
  const query = decodeURIComponent(sent()[0] ?? "");
  expect(query).toContain("[0][filters][0][value]=pending_payment");
  expect(query).toContain("[1][filters][0][value]=57");
  expect(selectOrderListing(store.getState())).toMatchObject({
    canLoadMore: false,
    data: { ids: [5], byId: { 5: { items: [{ item_id: 2 }] } }, total_count: 2 },
  });
});

test("sends no request for a guest's list of orders", async () => {
  const { store, sent } = testShop({});
  store.dispatch(getOrderListing(1, 20, memberFilter));
  await flushPendingWork();
  expect(sent()).toEqual([]);
  expect(selectOrderListing(store.getState())).toMatchObject({ success: true, data: { ids: [] } });
});

test.each([
  ["rejects an empty record", {}, "Tidak dapat menemukan informasi"],
  ["rejects another order", { ...guestOrder, increment_id: "882" }, "Tidak dapat menemukan informasi"],
  [
    "rejects another customer's order",
    { ...guestOrder, customer_email: "lain@contoh.id" },
    "Tidak ada alamat Email yg dimasukkan",
  ],
  [
    "rejects an order without an email address",
    { ...guestOrder, customer_email: null },
    "Tidak ada alamat Email yg dimasukkan",
  ],
  ["accepts the guest's own order", guestOrder, undefined],
])("%s when a guest tracks an order, and stores no address in the Redux state", async (_name, response, message) => {
  const { store } = testShop({ "GET rest/V1/orders/guest/detail": response });
  const success = jest.spyOn(trackOrder, "success");
  const failure = jest.spyOn(trackOrder, "failure");
  store.dispatch(trackOrder({ orderNumber: "881", email: "Sari@contoh.id" }));
  await flushPendingWork();
  expect(success).toHaveBeenCalledTimes(message ? 0 : 1);
  if (message) expect(failure).toHaveBeenCalledWith(expect.objectContaining({ message }));
  expect(JSON.stringify(store.getState())).not.toContain("Jl. Mawar");
  jest.restoreAllMocks();
});

test("reports success after saving a return request, even if its order can't be loaded", async () => {
  const { store, sent } = testShop({
    "POST rest/V1/returns/save": { entity_id: 9, order_id: 5 },
    "GET rest/V1/orders/guest/detail-by-id": createErrorResponse(403),
  });
  store.dispatch(createFormReturnRefund({ form: { order_id: 5, items: [] } as never, email: "sari@contoh.id" }));
  await flushPendingWork();
  expect(sent().at(-1)).toContain("email=sari%40contoh.id");
  expect(selectCreateFormReturnRefundReducer(store.getState())).toMatchObject({
    success: true,
    data: { returnForm: { entity_id: 9, itemsOrder: [] } },
  });
});

const orderWith = (...payment_additional_info: object[]) => ({
  entity_id: 5,
  extension_attributes: { payment_additional_info },
});

test.each([
  ["the shop accepts it", {}, { success: true }],
  [
    "the shop rejects it",
    { confirmationResponse: createErrorResponse(400, "Nomor salah") },
    { error: { message: "Nomor salah" } },
  ],
  [
    "there is no response",
    { confirmationResponse: createErrorResponse(504) },
    { error: { message: getString("changeOutcomeUnknown") } },
  ],
  ["its order can't be loaded", { order: createErrorResponse(504) }, { success: true }],
])(
  "sends a transfer confirmation once if %s",
  async (_name, { confirmationResponse = true, order = orderWith() }: Responses, outcome) => {
    expect(await sendTransferConfirmation(confirmationResponse, order)).toMatchObject({ outcome, requestCount: 1 });
  },
);

test.each([
  [
    "it was confirmed in another browser tab",
    orderWith({ key: "payment_confirmation", value: "{}" }),
    "transferReported",
  ],
  ["the order was cancelled", { ...orderWith(), status: "canceled" }, "orderCanceled"],
  ["the order was refunded", { ...orderWith(), status: "closed" }, "orderRefunded"],
] as const)("doesn't confirm a transfer if %s", async (_name, order, messageKey) => {
  const outcome = { error: { message: getString(messageKey) } };
  expect(await sendTransferConfirmation(true, order)).toMatchObject({ outcome, requestCount: 0 });
});

type Responses = { confirmationResponse?: unknown; order?: unknown };

async function sendTransferConfirmation(confirmationResponse: unknown, order: unknown) {
  const { store, sent } = testShop({
    "POST rest/V1/sales/payment/confirmation": confirmationResponse,
    "GET rest/V1/orders/mine/5": order,
  });
  CustomerHelper.setSignedIn(true);
  store.dispatch(addConfirmationPayment({ bankTransferInformation: { order_id: 5 } } as never));
  await flushPendingWork();
  return { outcome: selectAddConfirmationPayment(store.getState()), requestCount: sent(/confirmation/).length };
}
