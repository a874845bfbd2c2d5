import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type AttributionRecord, attribution } from "../platform/attribution";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { AppsflyerGateway } from "./AppsflyerGateway";

const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation();
const logEvent = jest.spyOn(attribution, "logEvent");

let openAdvertisement: (record: AttributionRecord) => void = () => {};
jest.spyOn(attribution, "onOpen").mockImplementation((listener) => {
  openAdvertisement = listener;
});
AppsflyerGateway.setUp();

jest.replaceProperty(settings, "appsflyerUrl", "https://kelvanti.onelink.me");
const shortLink = "https://kelvanti.onelink.me/H5hv/6d66214a";

test("saves the campaign of a short link, and opens its page once, after the home page is visible", () => {
  openAdvertisement({ data: { link: shortLink, af_dp: "kelvanti://category/12", utm_source: "ig" } });
  expect(MemoryGateway.get("utm_params")).toMatchObject({ utm_source: "ig" });
  openAdvertisement({ data: { link: "kelvanti://gopay/payment-result/7" } });
  expect(navigate).not.toHaveBeenCalled();

  MemoryGateway.set("HomeLoaded", true);
  AppsflyerGateway.handleDeeplink();
  AppsflyerGateway.handleDeeplink();
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith(Routes.ProductListing, expect.objectContaining({ catId: 12 }));
});

test.each([
  "https://kelvanti.onelink.me/H5hv?pid=ig&af_dp=kelvanti%3A%2F%2Fbrand%2Facme&utm_source=ig",
  "kelvanti://brand/acme?af_deeplink=true&af_dp=kelvanti%3A%2F%2Fbrand%2Facme&utm_source=ig",
])("only saves the campaign of %s, because this link contains its page", (link) => {
  navigate.mockClear();
  openAdvertisement({ data: { link, af_dp: "kelvanti://brand/acme" } });
  expect(navigate).not.toHaveBeenCalled();
  expect(MemoryGateway.get("utm_params")).toMatchObject({ utm_source: "ig" });
});

test.each([
  [undefined, ["remove_from_cart"]],
  ["denied", ["remove_from_cart"]],
  ["authorized", ["af_login", "remove_from_cart"]],
  ["unavailable", ["af_login", "remove_from_cart"]],
])("reports these events with the consent %s: %j", (enable, events) => {
  logEvent.mockClear();
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable });
  AppsflyerGateway.sendLoginEvent();
  AppsflyerGateway.sendRemoveFromCartEvent({ id: 55 }, "Blus");
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(events);
});

test("reports the same product id when a product is added to the cart and removed", () => {
  logEvent.mockClear();
  const cartItem = { id: 55, item_id: 3 };
  AppsflyerGateway.sendAddToCartEvent(cartItem, "Blus", 1);
  AppsflyerGateway.sendRemoveFromCartEvent(cartItem, "Blus");
  expect(logEvent.mock.calls.map(([, { af_content_id }]) => af_content_id)).toEqual([55, 55]);
});
