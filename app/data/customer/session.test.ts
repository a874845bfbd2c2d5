import { MEMORY_GATEWAY, TokenType } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getAppConfig } from "../../gateway/AppConfig";
import { StorageGateway } from "../../gateway/StorageGateway";
import { secureStorage } from "../../platform/secureStorage";
import { socialLogin } from "../../platform/socialLogin";
import { getCart } from "../../state/cart";
import {
  getProfile,
  selectCustomer,
  selectSignIn,
  signIn,
  updateProfile,
  updateTavoProfile,
} from "../../state/customer";
import { getAttributeSet, selectGetAttributeSet } from "../../state/general";
import { getNotification, selectGetNotification } from "../../state/notification";
import { getRecentViewProducts, selectRecentProducts } from "../../state/product";
import { selectGetWishlist } from "../../state/wishlist";
import { selectCheckoutChoices, updateCheckoutChoices } from "../checkoutChoices";
import { loadMissingData } from "../loadMissingData";
import { onSessionEvents } from "../sessionEvents";
import { signOut } from "../signOut";
import { errorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../testShop";

const sari = { id: 57, store_id: 1, firstname: "Sari", lastname: "Dewi", email: "sari@contoh.id" };
const login = { username: "sari@contoh.id", password: "rahasia" };

const attributes = `GET rest/V1/products/attribute-sets/${getAppConfig().attributeSetId}/attributes`;
const dialCodes = "GET rest/V1/customer/country-codes";
const notifications = "GET rest/V1/notification-message";

const backEnd = {
  "POST rest/V2/integration/customer/token": { token: "C1" },
  "GET rest/V1/customers/me": sari,
  "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1, qty: 1 }] },
  "PUT rest/V1/carts/mine/merge/42": true,
  "GET rest/V2/carts/mine": { id: 7, items: [{ item_id: 2, qty: 1 }] },
  "GET rest/V2/carts/mine/totals": { items_qty: 1 },
  "GET rest/V1/wishlists": [],
  "POST rest/V1/guest-carts": "g2",
  "PUT rest/V1/tavoCustomers": true,
};

const token = () => new StorageGateway().get(TokenType.Customer);

beforeEach(() => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
});

test("at sign-in the cart that the guest filled goes into the member's, once", async () => {
  const { store, requests, sent } = testShop(backEnd);
  CartHelper.setGuestCartId("g1");
  store.dispatch(getCart());
  await flushPendingWork();
  store.dispatch(signIn(login));
  await flushPendingWork();

  expect(sent(/token|customers\/me$|cart/)).toEqual([
    "GET rest/V2/guest-carts/g1?on_cart=1",
    "POST rest/V2/integration/customer/token",
    "GET rest/V1/customers/me",
    "GET rest/V2/guest-carts/g1?on_cart=1",
    "PUT rest/V1/carts/mine/merge/42",
    "GET rest/V2/carts/mine?on_cart=1",
    "GET rest/V2/carts/mine/totals?on_cart=1",
  ]);
  expect(requests.find(({ request }) => request === "GET rest/V1/customers/me")?.authorization).toBe("Bearer C1");
  expect(requests.find(({ request }) => request.startsWith("PUT"))?.body).toEqual({ customerId: 57, storeId: 1 });

  store.dispatch(updateTavoProfile({ name: "Siti Dewi" }));
  await flushPendingWork();
  expect(sent(/merge/)).toHaveLength(1);
  expect(sent(/customers\/me$/)).toHaveLength(3);
});

test("who signs in finds the products seen last, which a guest doesn't have", async () => {
  const seen = { recently_products: [{ id: 5 }] };
  const { store, sent } = testShop({ ...backEnd, "GET rest/V1/getRecentViewProducts": seen });
  store.dispatch(getRecentViewProducts());
  await flushPendingWork();
  expect(sent(/Recent/)).toEqual([]);
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(selectRecentProducts(store.getState()).data).toMatchObject(seen);
});

test("a record that was read before a change doesn't bring back what the change removed", async () => {
  const late = Promise.withResolvers();
  const [home, office] = [{ id: 1 }, { id: 2 }];
  const known = { ...sari, addresses: [home, office] };
  const { store } = testShop({
    "GET rest/V1/customers/me": respondInTurn(known, late.promise, known),
    "PUT rest/V1/customers/me": ({ body }: { body?: { customer?: unknown } }) => body?.customer,
  });
  store.dispatch(getProfile());
  await flushPendingWork();
  store.dispatch(getProfile(true));
  store.dispatch(updateProfile({ removedAddressId: 1 }));
  await flushPendingWork();
  late.resolve(known);
  await flushPendingWork();
  expect(selectCustomer(store.getState())).toMatchObject({ isFetching: false, data: { addresses: [office] } });
});

test("a changed name is neither shown nor saved as it was before, also when the new record can't be read", async () => {
  const answers: Record<string, unknown> = {
    ...backEnd,
    "GET rest/V1/customers/me": respondInTurn(sari, sari, errorResponse(503)),
    "PUT rest/V1/customers/me": ({ body }: { body?: { customer?: unknown } }) => body?.customer,
  };
  const { store, requests } = testShop(answers);
  store.dispatch(signIn(login));
  await flushPendingWork();
  store.dispatch(updateTavoProfile({ name: "Siti Dewi" }));
  await flushPendingWork();
  expect(selectCustomer(store.getState()).data).toBeUndefined();

  const custom_attributes = [{ attribute_code: "hobbies", value: ["3", "5"] }];
  answers["GET rest/V1/customers/me"] = { ...sari, firstname: "Siti", custom_attributes };
  store.dispatch(updateProfile({ isSubscribed: true }));
  await flushPendingWork();
  expect(requests.at(-1)?.body).toMatchObject({ customer: { firstname: "Siti", custom_attributes } });
});

test("what could not be brought into the member's cart is the guest's again after the sign-out", async () => {
  const { store, sent } = testShop({ ...backEnd, "PUT rest/V1/carts/mine/merge/42": errorResponse(500) });
  CartHelper.setGuestCartId("g1");
  await flushPendingWork();
  updateCheckoutChoices({ address: { city: "Bandung" } });
  store.dispatch(signIn(login));
  await flushPendingWork();
  signOut();
  await flushPendingWork();
  expect(CartHelper.cartId()).toBe("g1");
  // The next guest may be another person, who must not see the address.
  expect(selectCheckoutChoices(store.getState())?.address).toBeUndefined();
  expect(sent(/POST .*guest-carts/)).toEqual([]);
});

test("what a guest has ordered doesn't come back into the cart at sign-in", async () => {
  const { store, sent } = testShop(backEnd);
  CartHelper.setGuestCartId("g1");
  store.dispatch(getCart());
  await flushPendingWork();
  CartHelper.resetCart();
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(sent(/merge|carts\/mine\?/)).toEqual(["GET rest/V2/carts/mine?on_cart=1"]);
});

test("a service that fails keeps nobody from being signed in", async () => {
  const profileLoaded = jest.fn();
  onSessionEvents({
    profileLoaded: () => {
      throw new Error("blocked");
    },
  });
  onSessionEvents({ profileLoaded });
  const { store } = testShop(backEnd);
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(CustomerHelper.isSignedIn()).toBe(true);
  expect(selectCustomer(store.getState())).toMatchObject({ success: true, data: sari });
  expect(profileLoaded).toHaveBeenCalledTimes(1);
});

test.each([
  ["a refused token makes a guest", errorResponse(401), false],
  ["a member on a bad line stays one", errorResponse(503), true],
])("at start-up %s", async (_name, answer, isMember) => {
  const { store } = testShop({ ...backEnd, "GET rest/V1/customers/me": answer });
  const storage = new StorageGateway();
  await storage.saveString(TokenType.Customer, "C0");
  await storage.saveString(MEMORY_GATEWAY.GOPAY_AUTHCODE, "W0");
  store.dispatch(getProfile());
  await flushPendingWork();
  const kept = [await token(), await storage.get(MEMORY_GATEWAY.GOPAY_AUTHCODE)];
  expect([CustomerHelper.isSignedIn(), kept]).toEqual([isMember, isMember ? ["C0", "W0"] : [null, null]]);
});

test("what the start could not load of a member is loaded once the line is back, and only then", async () => {
  const messages = { items: [{ id: 1, status: 1 }] };
  const answers = {
    "GET rest/V1/customers/me": respondInTurn(errorResponse(503), sari),
    [notifications]: respondInTurn(errorResponse(503), messages),
    [attributes]: [],
    [dialCodes]: [],
  };
  const { store, sent } = testShop({ ...backEnd, ...answers });
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  store.dispatch(getProfile());
  store.dispatch(getNotification());
  await flushPendingWork();
  loadMissingData(store);
  await flushPendingWork();
  expect(selectCustomer(store.getState()).data).toEqual(sari);
  expect(selectGetNotification(store.getState()).data?.items).toHaveLength(1);
  expect(sent(/wishlists/)).toHaveLength(2);

  loadMissingData(store);
  await flushPendingWork();
  expect(sent(/customers\/me$/)).toHaveLength(2);
  expect(sent(/attribute-sets|country-codes/)).toEqual([attributes, dialCodes]);
});

test("names that the device kept are loaded anew when the start could not", async () => {
  const [old, today] = ["M", "L"].map((label) => [{ attribute_code: "size", options: [{ value: "1", label }] }]);
  const { store } = testShop({ [attributes]: respondInTurn(errorResponse(503), today) });
  store.dispatch(getAttributeSet.success(old ?? []));
  store.dispatch(getAttributeSet());
  await flushPendingWork();
  expect(selectGetAttributeSet(store.getState()).data).toEqual(old);
  loadMissingData(store);
  await flushPendingWork();
  expect(selectGetAttributeSet(store.getState()).data).toEqual(today);
});

test.each([null, true, {}, { token: "" }])(
  "a sign-in that is answered by %j leaves a guest without a token",
  async (answer) => {
    const { store, sent } = testShop({ "POST rest/V2/integration/customer/token": answer });
    store.dispatch(signIn(login));
    await flushPendingWork();
    expect(selectSignIn(store.getState()).error).toMatchObject({ message: "" });
    expect([CustomerHelper.isSignedIn(), await token(), sent()]).toEqual([false, null, [expect.any(String)]]);
  },
);

test("a sign-in is not undone by the refusal of the load that started before it", async () => {
  const { promise, resolve } = Promise.withResolvers();
  const { store } = testShop({
    ...backEnd,
    "GET rest/V1/customers/me": ({ authorization }: { authorization?: unknown }) =>
      authorization === "Bearer C0" ? promise : sari,
  });
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  store.dispatch(getProfile());
  store.dispatch(signIn(login));
  await flushPendingWork();
  resolve(errorResponse(401));
  await flushPendingWork();
  expect([CustomerHelper.isSignedIn(), await token()]).toEqual([true, "C1"]);
  expect(selectCustomer(store.getState()).data).toEqual(sari);
});

test.each([
  ["the shopper", () => signOut(), false],
  // After an expired session, the saved order waits for its member.
  ["an expired token", ({ store }: ReturnType<typeof testShop>) => store.dispatch(getProfile(true)), true],
])(
  "signed out by %s, the next person finds a new cart and nothing of the member's",
  async (_name, leave, isExpired) => {
    jest.spyOn(socialLogin, "logOutOfFacebook").mockRejectedValue(new Error("no such package"));
    const answers: Record<string, unknown> = { ...backEnd, "GET rest/V2/guest-carts/g2": { id: 43, items: [] } };
    const shop = testShop(answers);
    const { store, sent } = shop;
    store.dispatch(signIn(login));
    await flushPendingWork();
    const storage = new StorageGateway();
    await storage.saveObject(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA, { cartId: "7", memberId: "57" });
    answers["GET rest/V1/customers/me"] = errorResponse(401);
    leave(shop);
    await flushPendingWork();

    expect([CustomerHelper.isSignedIn(), CustomerHelper.userId(), await token()]).toEqual([false, "", null]);
    expect((await storage.get(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA)) !== null).toBe(isExpired);
    expect(selectCustomer(store.getState()).data).toBeUndefined();
    expect(selectGetWishlist(store.getState()).data).toBeUndefined();
    expect(sent(/guest-carts/)).toEqual([
      "POST rest/V1/guest-carts",
      "GET rest/V2/guest-carts/g2?on_cart=1",
      "GET rest/V2/guest-carts/g2/totals?on_cart=1",
    ]);
  },
);

test("a guest who follows an invitation to register keeps the cart", () => {
  const { sent } = testShop({});
  CustomerHelper.setSignedIn(false);
  CartHelper.setGuestCartId("g1");
  signOut();
  expect([CartHelper.cartId(), sent()]).toEqual(["g1", []]);
});

test.each([
  ["in and out at once", false, ["C1", null]],
  ["out while this one starts", true, [null]],
])(
  "who signs %s in another window leaves neither a member nor the guest's address here",
  async (_name, isIn, tokens) => {
    const follow = jest.spyOn(secureStorage, "onChangeInOtherTab");
    const { promise, resolve } = Promise.withResolvers();
    const { store } = testShop({ ...backEnd, "GET rest/V1/customers/me": promise });
    if (isIn) await signInTestMember();
    await flushPendingWork();
    updateCheckoutChoices({ address: { city: "Bandung" } });
    for (const token of tokens) {
      follow.mock.lastCall?.[0](TokenType.Customer, token);
      await flushPendingWork();
    }
    resolve(sari);
    await flushPendingWork();
    expect([CustomerHelper.isSignedIn(), selectCheckoutChoices(store.getState())?.address]).toEqual([false, undefined]);
  },
);
