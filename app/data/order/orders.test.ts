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
import { errorResponse, flushPendingWork, testShop } from "../testShop";

const ofSari = { customer_id: 57, fieldName: "status", searchValue: "pending_payment" };

const guestOrder = { entity_id: 1, increment_id: "881", customer_email: "sari@contoh.id", street: "Jl. Mawar" };

test("a member's orders are asked for by customer and status; their parent products stay out", async () => {
  const order = {
    entity_id: 5,
    items: [
      { item_id: 1, product_type: "configurable" },
      { item_id: 2, product_type: "simple" },
    ],
  };
  const { store, sent } = testShop({ "GET rest/V1/orders/mine": { items: [order], total_count: 1 } });
  CustomerHelper.setSignedIn(true);
  store.dispatch(getOrderListing(1, 20, ofSari));
  await flushPendingWork();
  const query = decodeURIComponent(sent()[0] ?? "");
  expect(query).toContain("[0][filters][0][value]=pending_payment");
  expect(query).toContain("[1][filters][0][value]=57");
  expect(selectOrderListing(store.getState())).toMatchObject({
    canLoadMore: false,
    data: { ids: [5], byId: { 5: { items: [{ item_id: 2 }] } }, total_count: 1 },
  });
});

test("a guest has no order list, and none is asked for", async () => {
  const { store, sent } = testShop({});
  store.dispatch(getOrderListing(1, 20, ofSari));
  await flushPendingWork();
  expect(sent()).toEqual([]);
  expect(selectOrderListing(store.getState())).toMatchObject({ success: true, data: { ids: [] } });
});

test.each([
  ["nothing", {}, "Tidak dapat menemukan informasi"],
  ["another order", { ...guestOrder, increment_id: "882" }, "Tidak dapat menemukan informasi"],
  ["a stranger's order", { ...guestOrder, customer_email: "lain@contoh.id" }, "Tidak ada alamat Email yg dimasukkan"],
  ["an order of nobody", { ...guestOrder, customer_email: null }, "Tidak ada alamat Email yg dimasukkan"],
  ["the guest's own order", guestOrder, undefined],
])("a guest who asks for an order and is sent %s", async (_name, answer, message) => {
  const { store } = testShop({ "GET rest/V1/orders/guest/detail": answer });
  const success = jest.spyOn(trackOrder, "success");
  const failure = jest.spyOn(trackOrder, "failure");
  store.dispatch(trackOrder({ orderNumber: "881", email: "Sari@contoh.id" }));
  await flushPendingWork();
  expect(success).toHaveBeenCalledTimes(message ? 0 : 1);
  if (message) expect(failure).toHaveBeenCalledWith(expect.objectContaining({ message }));
  expect(JSON.stringify(store.getState())).not.toContain("Jl. Mawar");
  jest.restoreAllMocks();
});

test("a saved return is a success, also when its order can't be read", async () => {
  const { store, sent } = testShop({
    "POST rest/V1/returns/save": { entity_id: 9, order_id: 5 },
    "GET rest/V1/orders/guest/detail-by-id": errorResponse(403),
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
  ["that the shop takes", {}, { success: true }],
  ["that it refuses", { told: errorResponse(400, "Nomor salah") }, { error: { message: "Nomor salah" } }],
  ["that nobody answers", { told: errorResponse(504) }, { error: { message: getString("changeOutcomeUnknown") } }],
  ["whose order can't be read", { order: errorResponse(504) }, { success: true }],
])("a report of a transfer %s goes out once", async (_name, { told = true, order = orderWith() }: Answers, outcome) => {
  expect(await sendTransferConfirmation(told, order)).toMatchObject({ outcome, count: 1 });
});

test("a transfer that another window has told of isn't told once more", async () => {
  const order = orderWith({ key: "payment_confirmation", value: "{}" });
  const outcome = { error: { message: getString("transferReported") } };
  expect(await sendTransferConfirmation(true, order)).toMatchObject({ outcome, count: 0 });
});

type Answers = { told?: unknown; order?: unknown };

async function sendTransferConfirmation(told: unknown, order: unknown) {
  const { store, sent } = testShop({
    "POST rest/V1/sales/payment/confirmation": told,
    "GET rest/V1/orders/mine/5": order,
  });
  CustomerHelper.setSignedIn(true);
  store.dispatch(addConfirmationPayment({ bankTransferInformation: { order_id: 5 } } as never));
  await flushPendingWork();
  return { outcome: selectAddConfirmationPayment(store.getState()), count: sent(/confirmation/).length };
}
