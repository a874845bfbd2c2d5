import { MEMORY_GATEWAY, TokenType } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getAppConfig } from "../../gateway/AppConfig";
import { StorageGateway } from "../../gateway/StorageGateway";
import { appEvents } from "../../platform/appEvents";
import { facebookSignIn } from "../../platform/facebookSignIn";
import { secureStorage } from "../../platform/secureStorage";
import { getCart, selectHasSavedItems } from "../../state/cart";
import {
  getProfile,
  reloadProfile,
  selectCustomer,
  selectSignIn,
  signIn,
  updateProfile,
  updateTavoProfile,
} from "../../state/customer";
import { getAttributeSet, selectGetAttributeSet } from "../../state/general";
import { getCMS, selectCMSReducer } from "../../state/home";
import { getNotification, selectGetNotification } from "../../state/notification";
import { getRecentViewProducts, selectRecentProducts } from "../../state/product";
import { selectGetWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { selectCheckoutChoices, updateCheckoutChoices } from "../checkoutChoices";
import { loadMissingSharedData } from "../loadMissingSharedData";
import { onSessionEvents } from "../sessionEvents";
import { signOut } from "../signOut";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  restartApp,
  signInTestMember,
  testShop,
} from "../testShop";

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

const getSavedToken = () => new StorageGateway().get(TokenType.Customer);

beforeEach(() => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
});

test("merges the guest's cart into the member's once after the sign-in", async () => {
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

test("loads the recently viewed products after the sign-in, but not for a guest", async () => {
  const recentProducts = { recently_products: [{ id: 5 }] };
  const { store, sent } = testShop({ ...backEnd, "GET rest/V1/getRecentViewProducts": recentProducts });
  store.dispatch(getRecentViewProducts());
  await flushPendingWork();
  expect(sent(/Recent/)).toEqual([]);
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(selectRecentProducts(store.getState()).data).toMatchObject(recentProducts);
});

test("ignores a profile that was requested before a change", async () => {
  const late = Promise.withResolvers();
  const [home, office] = [{ id: 1 }, { id: 2 }];
  const knownProfile = { ...sari, addresses: [home, office] };
  const { store } = testShop({
    "GET rest/V1/customers/me": respondInTurn(knownProfile, late.promise, knownProfile),
    "PUT rest/V1/customers/me": ({ body }: { body?: { customer?: unknown } }) => body?.customer,
  });
  store.dispatch(getProfile());
  await flushPendingWork();
  store.dispatch(reloadProfile());
  store.dispatch(updateProfile({ removedAddressId: 1 }));
  await flushPendingWork();
  late.resolve(knownProfile);
  await flushPendingWork();
  expect(selectCustomer(store.getState())).toMatchObject({ isFetching: false, data: { addresses: [office] } });
});

test("never shows or saves the old name after a change, even if the new profile can't be loaded", async () => {
  const responses: Record<string, unknown> = {
    ...backEnd,
    "GET rest/V1/customers/me": respondInTurn(sari, sari, createErrorResponse(503)),
    "PUT rest/V1/customers/me": ({ body }: { body?: { customer?: unknown } }) => body?.customer,
  };
  const { store, requests } = testShop(responses);
  store.dispatch(signIn(login));
  await flushPendingWork();
  store.dispatch(updateTavoProfile({ name: "Siti Dewi" }));
  await flushPendingWork();
  expect(selectCustomer(store.getState()).data).toBeUndefined();

  const custom_attributes = [{ attribute_code: "hobbies", value: ["3", "5"] }];
  responses["GET rest/V1/customers/me"] = { ...sari, firstname: "Siti", custom_attributes };
  store.dispatch(updateProfile({ wantsNewsletter: true }));
  await flushPendingWork();
  expect(requests.at(-1)?.body).toMatchObject({ customer: { firstname: "Siti", custom_attributes } });
});

test("keeps a guest's cart that couldn't be merged until after the sign-out", async () => {
  const { store, sent } = testShop({ ...backEnd, "PUT rest/V1/carts/mine/merge/42": createErrorResponse(500) });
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

test("points out older items of the member's cart only after the guest's items have been added", async () => {
  const [blouse, skirt] = [
    { sku: "S-1", qty: 1 },
    { sku: "S-2", qty: 1 },
  ];
  const { store } = testShop({
    ...backEnd,
    "GET rest/V2/guest-carts/g1": { id: 42, items: [blouse] },
    "GET rest/V2/carts/mine": { id: 7, items: [skirt] },
    "PUT rest/V1/carts/mine/merge/42": respondInTurn(createErrorResponse(500), createErrorResponse(500), true),
  });
  CartHelper.setGuestCartId("g1");
  for (const [request, hasSavedItems] of [
    [getCart(), undefined],
    [signIn(login), undefined],
    [getProfile(), true],
  ] as const) {
    store.dispatch(request);
    await flushPendingWork();
    expect(selectHasSavedItems(store.getState()).data).toBe(hasSavedItems);
  }
});

test("doesn't merge a cart that the guest has ordered", async () => {
  const { store, sent } = testShop(backEnd);
  CartHelper.setGuestCartId("g1");
  store.dispatch(getCart());
  await flushPendingWork();
  CartHelper.resetCart();
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(sent(/merge|carts\/mine\?/)).toEqual(["GET rest/V2/carts/mine?on_cart=1"]);
});

test("signs in even if an outside service fails", async () => {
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
  ["signs out a member whose token is rejected, and says so once", createErrorResponse(401), false],
  ["keeps a member signed in after a failed request", createErrorResponse(503), true],
])("%s at app launch", async (_name, response, isMember) => {
  testShop({ ...backEnd, "GET rest/V1/customers/me": response, [notifications]: response });
  const storage = new StorageGateway();
  await storage.saveString(TokenType.Customer, "C0");
  await storage.saveString(MEMORY_GATEWAY.GOPAY_AUTHCODE, "W0");
  const showFailure = jest.fn();
  const removeListener = appEvents.on("failure", showFailure);
  restartApp().dispatch(getNotification());
  await flushPendingWork();
  removeListener();
  const savedValues = [await getSavedToken(), await storage.get(MEMORY_GATEWAY.GOPAY_AUTHCODE)];
  expect([CustomerHelper.isSignedIn(), savedValues]).toEqual([isMember, isMember ? ["C0", "W0"] : [null, null]]);
  expect(showFailure.mock.calls).toEqual(isMember ? [] : [[getString("sessionExpired")]]);
});

test("keeps a campaign that the shopper has opened before the back end rejects the token", async () => {
  const { promise, resolve } = Promise.withResolvers();
  testShop({ ...backEnd, "GET rest/V1/customers/me": promise });
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  const store = restartApp();
  await flushPendingWork();
  store.dispatch(getCMS("akhir-tahun"));
  resolve(createErrorResponse(401));
  await flushPendingWork();
  expect(CustomerHelper.isSignedIn()).toBe(false);
  expect(selectCMSReducer(store.getState()).params).toBe("akhir-tahun");
});

test("loads member data that the app launch couldn't load, and sends no more requests after that", async () => {
  const messages = { items: [{ id: 1, status: 1 }] };
  const responses = {
    "GET rest/V1/customers/me": respondInTurn(createErrorResponse(503), sari),
    [notifications]: respondInTurn(createErrorResponse(503), messages),
    [attributes]: [],
    [dialCodes]: [],
  };
  const { store, sent } = testShop({ ...backEnd, ...responses });
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  store.dispatch(getProfile());
  store.dispatch(getNotification());
  await flushPendingWork();
  loadMissingSharedData(store);
  await flushPendingWork();
  expect(selectCustomer(store.getState()).data).toEqual(sari);
  expect(selectGetNotification(store.getState()).data?.items).toHaveLength(1);
  expect(sent(/wishlists/)).toHaveLength(2);

  loadMissingSharedData(store);
  await flushPendingWork();
  expect(sent(/customers\/me$/)).toHaveLength(2);
  expect(sent(/attribute-sets|country-codes/)).toEqual([attributes, dialCodes]);
});

test("loads saved labels again if the app launch couldn't refresh them", async () => {
  const [savedLabels, latestLabels] = ["M", "L"].map((label) => [
    { attribute_code: "size", options: [{ value: "1", label }] },
  ]);
  const { store } = testShop({ [attributes]: respondInTurn(createErrorResponse(503), latestLabels) });
  store.dispatch(getAttributeSet.success(savedLabels ?? []));
  store.dispatch(getAttributeSet());
  await flushPendingWork();
  expect(selectGetAttributeSet(store.getState()).data).toEqual(savedLabels);
  loadMissingSharedData(store);
  await flushPendingWork();
  expect(selectGetAttributeSet(store.getState()).data).toEqual(latestLabels);
});

test.each([null, true, {}, { token: "" }])("fails to sign in without a token in the response: %j", async (response) => {
  const { store, sent } = testShop({ "POST rest/V2/integration/customer/token": response });
  store.dispatch(signIn(login));
  await flushPendingWork();
  expect(selectSignIn(store.getState()).error).toMatchObject({ message: "" });
  expect([CustomerHelper.isSignedIn(), await getSavedToken(), sent()]).toEqual([false, null, [expect.any(String)]]);
});

test("stays signed in if an earlier profile request is rejected", async () => {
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
  resolve(createErrorResponse(401));
  await flushPendingWork();
  expect([CustomerHelper.isSignedIn(), await getSavedToken()]).toEqual([true, "C1"]);
  expect(selectCustomer(store.getState()).data).toEqual(sari);
});

test.each([
  ["the shopper signs out", () => signOut(), false],
  // The saved order stays after an expired session, because the member may sign in again.
  ["the session expires", ({ store }: ReturnType<typeof testShop>) => store.dispatch(reloadProfile()), true],
])("shows a new cart and no member data after %s", async (_name, leave, isExpired) => {
  jest.spyOn(facebookSignIn, "signOut").mockRejectedValue(new Error("no such package"));
  const responses: Record<string, unknown> = { ...backEnd, "GET rest/V2/guest-carts/g2": { id: 43, items: [] } };
  const shop = testShop(responses);
  const { store, sent } = shop;
  store.dispatch(signIn(login));
  await flushPendingWork();
  const storage = new StorageGateway();
  await storage.saveObject(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA, { state: "sent", cartId: "7", memberId: "57" });
  responses["GET rest/V1/customers/me"] = createErrorResponse(401);
  leave(shop);
  await flushPendingWork();

  expect([CustomerHelper.isSignedIn(), CustomerHelper.userId(), await getSavedToken()]).toEqual([false, "", null]);
  expect((await storage.get(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA)) !== null).toBe(isExpired);
  expect(selectCustomer(store.getState()).data).toBeUndefined();
  expect(selectGetWishlist(store.getState()).data).toBeUndefined();
  expect(sent(/guest-carts/)).toEqual([
    "POST rest/V1/guest-carts",
    "GET rest/V2/guest-carts/g2?on_cart=1",
    "GET rest/V2/guest-carts/g2/totals?on_cart=1",
  ]);
});

test("keeps a guest's cart after following an invitation to register", () => {
  const { sent } = testShop({});
  CustomerHelper.setSignedIn(false);
  CartHelper.setGuestCartId("g1");
  signOut();
  expect([CartHelper.cartId(), sent()]).toEqual(["g1", []]);
});

test.each([
  ["a quick sign-in and sign-out", false, ["C1", null]],
  ["a sign-out during the app launch", true, [null]],
])(
  "has neither a member nor the guest's address after %s in another browser tab",
  async (_name, isSignedIn, tokens) => {
    const onChangeInOtherTab = jest.spyOn(secureStorage, "onChangeInOtherTab");
    const { promise, resolve } = Promise.withResolvers();
    const { store } = testShop({ ...backEnd, "GET rest/V1/customers/me": promise });
    if (isSignedIn) await signInTestMember();
    await flushPendingWork();
    updateCheckoutChoices({ address: { city: "Bandung" } });
    const [handleChange] = onChangeInOtherTab.mock.lastCall ?? [];
    for (const token of tokens) {
      handleChange?.(TokenType.Customer, token);
      await flushPendingWork();
    }
    resolve(sari);
    await flushPendingWork();
    expect([CustomerHelper.isSignedIn(), selectCheckoutChoices(store.getState())?.address]).toEqual([false, undefined]);
  },
);
