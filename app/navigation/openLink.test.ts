import { settings } from "../config/settings";
import { saveOrder } from "../data/checkout/savedOrders";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { PushHelper } from "../integrations/PushHelper";
import { FacebookAppLink } from "../platform/FacebookAppLink";
import { links } from "../platform/links";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { openDeferredAppLink, openLaunchLinkAndResumeOrder, openLink } from "./openLink";

const shop = "http://localhost:8080";
jest.replaceProperty(settings, "websiteUrl", "https://shop.id");
jest.replaceProperty(settings, "appsflyerUrl", "https://kelvanti.onelink.me");

test.each([
  ["a page of the shop", `${shop}/product/9`, "handDeepLink", "product/9"],
  ["a page at the shop's public address", "https://shop.id/product/9", "handDeepLink", "product/9"],
  ["the front page at the public address", "https://shop.id?utm_source=ig", "handDeepLink", "?utm_source=ig"],
  ["a page of another site", "https://shop.id.example/cart", "handDeepLink", "https://shop.id.example/cart"],
  ["the shop's own scheme", "kelvanti://brands", "handDeepLink", "brands"],
  ["an article with its full URL", "kelvanti://https://shop.id/blog/tips", "handDeepLink", "blog/tips"],
  ["an old link", "http://shop.id/blog/tips", "handDeepLink", "blog/tips"],
  [
    "a link of an e-mail to a page of the website",
    "http://shop.id/customer/account/confirm/?back_url=https%3A%2F%2Fshop.id%2F%3Fa%3D1%26b%3D2&id=5&key=a%2Bb",
    "handDeepLink",
    "customer/account/confirm/?back_url=https%3A%2F%2Fshop.id%2F%3Fa%3D1%26b%3D2&id=5&key=a%2Bb",
  ],
  [
    "a campaign with a stray percent sign",
    `${shop}/baju.html?utm_campaign=diskon50%`,
    "handDeepLink",
    "baju.html?utm_campaign=diskon50%",
  ],
  [
    "a payment result whose query contains another page",
    `kelvanti://gopay/payment-result/7?next=${shop}/cart`,
    "handDeepLink",
    `gopay/payment-result/7?next=${shop}/cart`,
  ],
  ["an advertisement", `https://a.link/x?af_dp=kelvanti://cart&pid=1`, "push", "cart"],
  ["an advertisement without a page", `https://a.link/x?af_dp=&pid=1`, null, ""],
  ["an advertisement's short link", "https://kelvanti.onelink.me/H5hv/product-6d66214a", null, ""],
  [
    "the page of the shop to which an advertisement leads",
    "kelvanti://tas.html?af_dp=kelvanti%3A%2F%2F&utm_source=ig",
    "handDeepLink",
    "tas.html?af_dp=kelvanti%3A%2F%2F&utm_source=ig",
  ],
  ["the same without `af_dp`", `${shop}/tas.html?af_web_dp=x`, "handDeepLink", "tas.html?af_web_dp=x"],
  [
    "an advertisement that is a short link itself",
    "kelvanti://category/12?af_ios_url=x",
    "push",
    "category/12?af_ios_url=x",
  ],
  [
    "an advertisement whose `af_dp` only names a campaign",
    "kelvanti://?brand=12&cat=34&af_dp=kelvanti%3A%2F%2F%3Fpid%3Dig",
    "handDeepLink",
    "?brand=12&cat=34&af_dp=kelvanti%3A%2F%2F%3Fpid%3Dig",
  ],
  ["the shop's front page", `${shop}/`, null, ""],
] as const)("handles %s", (_name, address, handler, path) => {
  const handlers = {
    push: jest.spyOn(PushHelper, "push").mockReset(),
    handDeepLink: jest.spyOn(PushHelper, "handDeepLink").mockReset(),
  };
  const popToTop = jest.spyOn(NavigationController, "popToTop");
  openLink(address);
  expect(popToTop).toHaveBeenCalled();
  jest.advanceTimersByTime(1999);
  expect(handlers.push).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  for (const [name, handle] of Object.entries(handlers)) {
    expect(handle.mock.calls.map(([handledPath]) => handledPath)).toEqual(name === handler ? [path] : []);
  }
});

test("saves the campaign of an advertisement in browsers, too, where AppsFlyer isn't connected", () => {
  openLink("kelvanti://?af_dp=kelvanti%3A%2F%2Fcart&utm_source=ig");
  expect(MemoryGateway.get("utm_params")).toMatchObject({ utm_source: "ig" });
});

test("opens the link of an advertisement on Facebook only once", async () => {
  jest.spyOn(FacebookAppLink, "fetchUrl").mockResolvedValue("kelvanti://product/9");
  const handDeepLink = jest.spyOn(PushHelper, "handDeepLink").mockReset();
  for (let launch = 1; launch <= 2; launch++) await openDeferredAppLink();
  jest.runAllTimers();
  expect(handDeepLink.mock.calls).toEqual([["product/9"]]);
});

test("keeps the checkout open after linking a wallet", () => {
  jest.spyOn(PushHelper, "handDeepLink").mockReset();
  const popToTop = jest.spyOn(NavigationController, "popToTop").mockReset();
  openLink("kelvanti://gopay/linking-result?result=success&authCode=A1");
  jest.runAllTimers();
  expect(popToTop).not.toHaveBeenCalled();
});

test.each([
  ["a bank's page", "midtrans_creditcard", Routes.Blank, true, [[Routes.CheckoutFinal, { orderId: 77 }]]],
  ["a wallet's page", "shopeepay", Routes.FailedLink, true, [[Routes.CheckoutFinal, { orderId: 77 }]]],
  ["an old advertisement", "midtrans_creditcard", Routes.Blank, false, []],
])(
  "after a link from %s to an unknown page, opens the order that is paid by %s instead of the screen %s: %s",
  async (_name, code, openedRoute, isPaymentReturn, navigations) => {
    jest.spyOn(PushHelper, "handDeepLink").mockResolvedValue();
    jest.spyOn(NavigationController, "isRouteVisible").mockImplementation((route) => route === openedRoute);
    jest.spyOn(links, "hasReturnedFromPayment").mockReturnValue(isPaymentReturn);
    jest.spyOn(CustomerHelper, "waitForSession").mockResolvedValue();
    const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
    saveOrder({ orderId: 77, state: "placed", paymentMethod: { code, title: "" } });
    openLink("kelvanti://payment/finish");
    await jest.runAllTimersAsync();
    expect(navigate.mock.calls).toMatchObject(navigations);
  },
);

test.each([
  ["a page of the shop", "kelvanti://product/9", false],
  ["the page of an advertisement", "kelvanti://?af_dp=kelvanti%3A%2F%2Fcart", false],
  ["the home page with a payment's result", "kelvanti://?order_id=2000000077&status_code=200", true],
])("after a launch by a link to %s, opens the unpaid order: %s", async (_name, link, opensOrder) => {
  jest.spyOn(PushHelper, "handDeepLink").mockReset();
  jest.spyOn(links, "takeLaunchLink").mockResolvedValue(link);
  jest.spyOn(CustomerHelper, "waitForSession").mockResolvedValue();
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  saveOrder({ orderId: 77, state: "placed" });
  await openLaunchLinkAndResumeOrder();
  expect(navigate).toHaveBeenCalledTimes(opensOrder ? 1 : 0);
});
