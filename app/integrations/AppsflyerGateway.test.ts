import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type AttributionRecord, attribution } from "../platform/attribution";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { AppsflyerGateway } from "./AppsflyerGateway";
import { PushHelper } from "./PushHelper";

const handDeepLink = jest.spyOn(PushHelper, "handDeepLink").mockImplementation();
const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation();
const logEvent = jest.spyOn(attribution, "logEvent");

let openAdvertisement: (record: AttributionRecord) => void = () => {};
jest.spyOn(attribution, "onOpen").mockImplementation((listener) => {
  openAdvertisement = listener;
});
AppsflyerGateway.setUp();

test("opens the page of an advertisement once, after the home page is visible", () => {
  openAdvertisement({ data: { link: "https://a.link/x?pid=1" } });
  openAdvertisement({ data: { link: "https://a.link/x?af_dp=y", af_dp: "kelvanti://category/12?utm_source=ig" } });
  expect(navigate).not.toHaveBeenCalled();

  MemoryGateway.set("HomeLoaded", true);
  AppsflyerGateway.handleDeeplink();
  AppsflyerGateway.handleDeeplink();
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith(Routes.ProductListing, expect.objectContaining({ catId: 12 }));
});

test.each([
  ["the brand", "kelvanti://brand/acme?af_dp=1", "brand/acme?af_dp=1"],
  ["only the campaign", "https://a.link/Ab3/x7?af_dp=y&utm_source=ig", "?af_dp=y&utm_source=ig"],
])("passes %s of an advertisement on to the link router, even if it is reported twice", (_name, link, path) => {
  jest.runAllTimers();
  handDeepLink.mockClear();
  MemoryGateway.set("HomeLoaded", false);
  openAdvertisement({ data: { link } });
  openAdvertisement({ data: { link } });
  jest.runAllTimers();
  expect(handDeepLink.mock.calls).toEqual([[path]]);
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
