import { AUTHEN_TYPE } from "../config/memberConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { createErrorResponse, flushPendingWork, type SentRequest, testShop } from "../data/testShop";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { pushListing } from "../routing/openListing";
import { type RouteParamList, Routes } from "../routing/Routes";
import { PushHelper } from "./PushHelper";

jest.mock("../routing/NavigationController", () => ({
  NavigationController: { navigate: jest.fn(), push: jest.fn(), popToTop: jest.fn(), getVisibleScreenKey: jest.fn() },
}));
const { navigate, push, popToTop, getVisibleScreenKey } = jest.mocked(NavigationController);
jest.mock("../platform/runWhenIdle", () => ({ runWhenIdle: (work: () => void) => work() }));

const brands = [
  { value: "7", label: "Rumah D'Or" },
  { value: "12", label: "Cempaka & Co" },
];
const order = { entity_id: 55, status: "pending" };
const orderGroups = [{ status: "Konfirmasi" }, { status: "Menunggu Pembayaran" }];

const backEnd: Record<string, unknown> = {
  "GET rest/V1/products/attribute-sets/10/attributes": [{ attribute_code: "brand", options: brands }],
  "GET rest/V1/products": ({ request }: { request: string }) => ({
    items: decodeURIComponent(request).includes("[value]=9&") ? [{ id: 9 }] : [],
  }),
  "GET rest/V1/catalog/parse-url?url=baju-register-order.html": { entity_type: "product", entity_id: 9 },
  "GET rest/V1/catalog/parse-url?url=wanita": { entity_type: "category", entity_id: 30 },
  "GET rest/V1/catalog/parse-url?url=sales": { entity_type: "category", entity_id: 32 },
  "GET rest/V1/catalog/parse-url?url=pre-order%2Fwanita": { entity_type: "category", entity_id: 31 },
  "GET rest/V1/catalog/parse-url?url=mobile-ramadan-page": { entity_type: "cms-page", entity_id: "ramadan" },
  "GET rest/V1/catalog/parse-url?url=mobile-register-ramadan-promo-page": { entity_type: "cms-page", entity_id: "r" },
  "GET rest/V1/catalog/parse-url?url=webview-sale": { entity_type: "cms-page", entity_id: "sale" },
  "GET rest/V1/catalog/parse-url?url=preorder": { entity_type: "cms-page", entity_id: "preorder" },
  "GET rest/V1/catalog/parse-url?url=lebaran-2019.html": createErrorResponse(404),
  "GET rest/V1/orders/mine/55": order,
  "GET rest/V1/orders/guest/detail-by-id": createErrorResponse(404),
  "GET rest/V1/sales/orders/groups-status": orderGroups,
};

const openTestShop = () => testShop(backEnd);

beforeEach(async () => {
  jest.clearAllMocks();
  await new StorageGateway().clear(MEMORY_GATEWAY.ATTRIBUTE_KEY);
});

async function tapLink(path: string): Promise<void> {
  PushHelper.handDeepLink(path);
  await flushPendingWork();
}

const getLastNavigation = () => navigate.mock.lastCall ?? [];

const contentPageScreen = Routes.Home;
const rumahDOrListing = { catId: 2, nameCategory: "RUMAH D'OR", brandPage: true, brandValue: { value: "7" } };

test.each([
  ["a brand in a campaign", "brand/rumah_d_or?utm_source=ig", Routes.ProductListing, rumahDOrListing],
  [
    "a brand whose query lacks the question mark",
    "brands/rumah_d_or&utm_source=ig",
    Routes.ProductListing,
    rumahDOrListing,
  ],
  ["a brand with an & in its name", "brand/cempaka_&_co", Routes.ProductListing, { brandValue: { value: "12" } }],
  ["an escaped brand name", "brand/cempaka_%26_co/?page=1", Routes.ProductListing, { brandValue: { value: "12" } }],
  ["all brands in a campaign", "brands/?utm_source=ig", Routes.Brand],
  [
    "a brand in a category",
    "brands/rumah_d_or?foo=1&cat=12&utm_source=ig",
    Routes.ProductListing,
    { ...rumahDOrListing, catId: 12 },
  ],
  ["a query", "brand=12&cat=34&am_is_new=1", Routes.ProductListing, { catId: 34, brandPage: true, isAmNew: "1" }],
  ["a category in a query", "cat=34", Routes.ProductListing, { catId: 34, brandPage: false }],
  ["a product in a campaign", "product/9?utm_source=ig", Routes.ProductDetail, { productItem: { id: 9 } }],
  ["the promotions", "ramadan/promo", Routes.Promo],
  ["the special promotions", "specialpromo", Routes.Promo],
  ["the promotions by their short name", "promotab?utm_source=ig", Routes.Promo],
  ["the checkout", "checkout", Routes.Checkout],
  ["a shared product", "baju-register-order.html?utm_campaign=promo", Routes.ProductDetail, { productItem: { id: 9 } }],
  ["a category", "wanita?product_list_order=new", Routes.ProductListing, { catId: 30, isLatest: true }],
  ["a category named like a part of the website", "sales", Routes.ProductListing, { catId: 32 }],
  ["a category named like an order", "pre-order/wanita", Routes.ProductListing, { catId: 31 }],
  [
    'a foreign page, without a slash after "webview"',
    "webviewother.example/masuk",
    Routes.Web,
    { foreignHost: "other.example" },
  ],
  ["a content page with a similar name", "webview-sale", contentPageScreen],
  ["a page of the shop", "webview/localhost:8080/promo", Routes.Web, { url: "https://localhost:8080/promo" }],
  [
    "a page of the shop whose address some web views would read as that of another host",
    "webview/localhost:8080\\@other.example/masuk",
    Routes.Web,
    { url: "https://localhost:8080/@other.example/masuk" },
  ],
  ["a landing page", "landing-ramadan?utm_source=ig", contentPageScreen],
  ["a landing page with words of other pages in its name", "landing-register-ramadan-promo", contentPageScreen],
  ["a page whose name ends with order", "preorder", contentPageScreen],
  [
    "the sign-in, with the registration in its query",
    "login?next=register",
    Routes.Authen,
    { type: AUTHEN_TYPE.LOGIN },
  ],
  [
    "an invitation whose code ends with a letter",
    "register?ref=ANI&code=7x",
    Routes.Authen,
    { type: AUTHEN_TYPE.REGISTER, tavoData: { ref: "ANI", code: 7 } },
  ],
  ["a guest's order", "sales/guest/view/order_id/55", Routes.TrackOrders],
  ["a member's order", "sales/order/view/order_id/55", Routes.Authen, { type: AUTHEN_TYPE.LOGIN }],
  ["an order after a payment", "wallet/payment-result/55?from=login", Routes.CheckoutFinal, { orderId: "55" }],
  ["the blog", "blog/?utm_source=ig", Routes.NewsScreen],
  [
    "an article about cancelled payments",
    "blog/payment-cancellation",
    Routes.Web,
    { url: "http://localhost:8080/blog/payment-cancellation" },
  ],
  ["an article", "blog/tips", Routes.Web, { url: "http://localhost:8080/blog/tips", source: "BLOG" }],
  ["the terms", "terms/termcondition/term", Routes.TermAndCondition],
] as const)("opens a guest's link to %s", async (_name, path, route, params: object = {}) => {
  openTestShop();
  CustomerHelper.setSignedIn(false);
  await tapLink(path);
  expect(getLastNavigation()[0]).toBe(route);
  expect(getLastNavigation()[1] ?? {}).toMatchObject(params);
});

test.each([
  "customer/account/confirm/?id=5&key=a%2Bb",
  "shipping/tracking/popup?hash=c2hpcF9pZDo1OmFi%2C%2C",
  "newsletter/subscriber/unsubscribe/id/5/code/ab/",
  "productalert/unsubscribe/stock/product/9/",
  "wishlist/shared/index/code/ab/",
  "contact",
])("opens the website's own page for the link %s", async (path) => {
  openTestShop();
  await tapLink(path);
  expect(getLastNavigation()).toEqual([Routes.Web, { url: `http://localhost:8080/${path}`, source: "WEBSITE" }]);
});

test.each([
  ["an unknown brand", "brand/nobody"],
  ["an unknown brand in a category", "brands/nobody?cat=12"],
  ["an invalid category", "cat=abc"],
  ["a deleted product", "product/8"],
  ["a deleted page", "lebaran-2019.html"],
  ["a deleted page named like a page of the website", "contact-lens"],
  ["a page with an invalid address", "webview/other%00.example/masuk"],
  ["a foreign page with the path of an article", "https://other.example/blog/x?from=http://localhost:8080"],
])("opens the not-found screen for a link to %s", async (_name, path) => {
  openTestShop();
  await tapLink(path);
  expect(getLastNavigation()[0]).toBe(Routes.Blank);
});

test.each([
  ["a query that was cut off", "brand=12&cat"],
  ["only a campaign", "?af_dp=y&utm_source=ig"],
])("opens no screen for a link that contains %s", async (_name, path) => {
  openTestShop();
  await tapLink(path);
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ["order/55?utm_source=ig", Routes.OrderDetail, { orderId: 55, activeStatus: "pending" }],
  ["sales/order/view?order_id=55", Routes.OrderDetail, { orderId: 55, activeStatus: "pending" }],
  ["orderlist/confirmation", Routes.OrderListing, { orderStatusInfo: orderGroups[0] }],
  ["sales/order/history", Routes.OrderListing, { orderStatusInfo: undefined }],
  ["confirmation/order_id/55", Routes.PaymentConfirmation, { itemCard: order, backToHome: true }],
])(
  "opens the link %s when the session is known, even if the member taps a tab meanwhile",
  async (path, route, params) => {
    openTestShop();
    getVisibleScreenKey.mockReturnValue("Home-1");
    const signInCheck = jest.spyOn(CustomerHelper, "checkSignedIn").mockImplementation(async () => {
      getVisibleScreenKey.mockReturnValue("Catalog-2");
      CustomerHelper.setSignedIn(true);
      return true;
    });
    await tapLink(path);
    expect(getLastNavigation()).toMatchObject([route, params]);
    signInCheck.mockRestore();
  },
);

test.each([
  ["product/9", Routes.ProductDetail],
  ["brand/rumah_d_or", Routes.ProductListing],
  ["wanita", Routes.ProductListing],
  ["order/55", Routes.OrderDetail],
  ["orderlist", Routes.OrderListing],
])(
  "opens the link %s after a short failure of the back end, and offers a button after a long one",
  async (path, route) => {
    jest.spyOn(console, "warn").mockImplementation(() => {});
    let isAvailable = false;
    const respond = (response: unknown) => (sent: SentRequest) => {
      if (!isAvailable) return createErrorResponse(503);
      return typeof response === "function" ? response(sent) : response;
    };
    testShop(Object.fromEntries(Object.entries(backEnd).map(([request, response]) => [request, respond(response)])));
    CustomerHelper.setSignedIn(true);
    await tapLink(path);
    isAvailable = true;
    await jest.advanceTimersByTimeAsync(2000);
    expect(getLastNavigation()[0]).toBe(route);

    isAvailable = false;
    await new StorageGateway().clear(MEMORY_GATEWAY.ATTRIBUTE_KEY);
    MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, null);
    await tapLink(path);
    await jest.advanceTimersByTimeAsync(12_000);
    const [failedRoute, params] = getLastNavigation();
    expect(failedRoute).toBe(Routes.FailedLink);
    isAvailable = true;
    (params as unknown as RouteParamList["FailedLink"]).openAgain();
    await flushPendingWork();
    expect(getLastNavigation()[0]).toBe(route);
  },
);

/** The shopper opens the checkout before the response arrives. */
const respondAfterCheckoutOpened = (response: unknown) => () => {
  getVisibleScreenKey.mockReturnValue("Checkout-2");
  return response;
};

test.each([
  ["product/9", "GET rest/V1/products", { items: [{ id: 9 }] }],
  ["order/55", "GET rest/V1/orders/mine/55", createErrorResponse(404)],
])("closes no screen that the shopper has opened while the link %s was loading", async (path, request, response) => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
  testShop({ [request]: respondAfterCheckoutOpened(response) });
  CustomerHelper.setSignedIn(true);
  getVisibleScreenKey.mockReturnValue("Home-1");
  await tapLink(path);
  expect(getVisibleScreenKey()).toBe("Checkout-2");
  expect(popToTop).not.toHaveBeenCalled();
});

test.each([
  ["a banner", PushHelper.openBannerLink, createErrorResponse(503)],
  [
    "a link from outside, if the shopper has opened another screen",
    PushHelper.handDeepLink,
    respondAfterCheckoutOpened(createErrorResponse(503)),
  ],
])(
  "shows an error at once, and opens no screen, if the back end doesn't respond to %s",
  async (_name, open, response) => {
    const { sent } = testShop({ "GET rest/V1/products": response });
    const emit = jest.spyOn(appEvents, "emit").mockReset();
    jest.spyOn(console, "warn").mockImplementation(() => {});
    getVisibleScreenKey.mockReturnValue("Home-1");
    open("product/9");
    await flushPendingWork();
    expect(emit.mock.calls).toEqual([["failure", ""]]);
    await jest.advanceTimersByTimeAsync(12_000);
    expect(sent(/products/)).toHaveLength(1);
    expect(navigate).not.toHaveBeenCalled();
    emit.mockRestore();
  },
);

test("shows the error message if the back end rejects the request for a link's target", async () => {
  testShop({ "GET rest/V1/products": createErrorResponse(400, "Ditolak") });
  const emit = jest.spyOn(appEvents, "emit").mockReset();
  jest.spyOn(console, "warn").mockImplementation(() => {});
  await tapLink("product/9");
  expect(emit.mock.calls).toEqual([["failure", "Ditolak"]]);
  emit.mockRestore();
});

test("opens the link after a guest has signed in", async () => {
  openTestShop();
  CustomerHelper.setSignedIn(false);
  await tapLink("order/55");
  const [, { goToConfirmation }] = getLastNavigation() as unknown as [
    string,
    { goToConfirmation: () => Promise<void> },
  ];
  CustomerHelper.setSignedIn(true);
  await goToConfirmation();
  expect(getLastNavigation()[0]).toBe(Routes.OrderDetail);
});

test.each([
  ["category/12?utm_source=ig", Routes.ProductListing, { catId: 12 }],
  ["category/brand/12", Routes.ProductListing, { catId: 12 }],
  ["category/", Routes.Blank],
  ["brand/rumah_d_or", Routes.ProductListing, { nameCategory: "Rumah D'Or" }],
  ["product/9?utm_campaign=cart", Routes.ProductDetail, { productItem: { id: 9 } }],
  ["terms/termcondition/privacy", Routes.PrivacyPolicy],
  ["checkout/order", Routes.Checkout],
  ["order/55", Routes.TrackOrders],
])("opens the short link %s of a notification", async (shortLink, route, params: object = {}) => {
  openTestShop();
  CustomerHelper.setSignedIn(false);
  PushHelper.push(shortLink);
  await flushPendingWork();
  expect(getLastNavigation()[0]).toBe(route);
  expect(getLastNavigation()[1] ?? {}).toMatchObject(params);
});

test("opens no screen for an unknown short link", async () => {
  openTestShop();
  PushHelper.push("hello");
  await flushPendingWork();
  expect(navigate).not.toHaveBeenCalled();
});

test("saves the campaign of a link, even with an unescaped % and a letter at the end of the code", () => {
  openTestShop();
  PushHelper.handDeepLink("cat=3&utm_campaign=diskon50%&code=5a&store=12");
  expect(MemoryGateway.get("utm_params")).toEqual({
    utm_campaign: "diskon50%",
    utm_medium: "",
    utm_source: "",
    store: "12",
    code_value: 5,
    ref_value: "",
  });
  PushHelper.handDeepLink("forgotpassword");
  expect(MemoryGateway.get("utm_params")).toMatchObject({ utm_campaign: "", store: "150" });
});

test("can open a listing on top of another", async () => {
  openTestShop();
  PushHelper.openBannerLink("cat=34", pushListing);
  await flushPendingWork();
  expect(push).toHaveBeenCalledWith(Routes.ProductListing, expect.objectContaining({ catId: 34 }));
});
