import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { StorageGateway } from "../../gateway/StorageGateway";
import { deleteSavedOrderAttempt, findSavedOrder, saveOrder } from "./savedOrders";

const { SELECTED_CHECKOUT_DATA } = MEMORY_GATEWAY;
const storage = new StorageGateway();

const sentOrder = { state: "sent", cartId: "5", memberId: "57" } as const;
const placedOrder = { state: "placed", orderId: 77, guestEmail: "ani@contoh.id" } as const;

beforeEach(() => storage.clear(SELECTED_CHECKOUT_DATA));

test.each([
  ["the member who placed the order", "57", sentOrder],
  ["nobody, after the session has expired", "", sentOrder],
  ["another member", "58", undefined],
])("finds a saved order, unless it belongs to another member: signed in is %s", async (_name, memberId, order) => {
  saveOrder(sentOrder);
  CustomerHelper.setUserId(memberId);
  expect([findSavedOrder(() => true)]).toMatchObject([order]);
});

test("when an attempt to order fails, deletes neither a later attempt for the same cart nor other orders", async () => {
  CustomerHelper.setUserId("57");
  saveOrder(placedOrder);
  const firstAttempt = saveOrder(sentOrder);
  jest.advanceTimersByTime(1);
  const secondAttempt = saveOrder(sentOrder);
  deleteSavedOrderAttempt(firstAttempt);
  expect(findSavedOrder(() => true)).toMatchObject(sentOrder);
  deleteSavedOrderAttempt(secondAttempt);
  expect(findSavedOrder(() => true)).toMatchObject(placedOrder);
});

test("saves neither personal data nor wallet data of an order, and deletes it after a day", async () => {
  const checkoutAddress = {
    firstname: "Ani",
    street: ["Jl. Braga"],
    telephone: "0812",
    city: "Bandung",
    custom_attributes: [{ attribute_code: "phone_number", value: "0812" }],
  };
  const paymentMethod = { code: "gopay", title: "GoPay", phoneNumber: "0812" };
  saveOrder({ ...placedOrder, checkoutAddress, paymentMethod });
  const text = (await storage.get(SELECTED_CHECKOUT_DATA)) ?? "";
  expect(text).toMatch("Bandung");
  expect(text).not.toMatch(/Ani"|Braga|0812/);
  await storage.saveObject(SELECTED_CHECKOUT_DATA, { ...placedOrder, since: Date.now() - 25 * 3_600_000 });
  expect(findSavedOrder(() => true)).toBeUndefined();
  expect(await storage.get(SELECTED_CHECKOUT_DATA)).toBeNull();
});

test("returns the products with the names that were saved", () => {
  const productList = [{ items: [{ items: [{ name: "Kaus &lt;3" }] }] }];
  saveOrder({ ...placedOrder, productList });
  expect(findSavedOrder(() => true)).toMatchObject({ productList });
});
