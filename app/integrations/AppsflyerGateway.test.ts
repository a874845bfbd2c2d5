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

let report: (record: AttributionRecord) => void = () => {};
jest.spyOn(attribution, "onOpen").mockImplementation((listener) => {
  report = listener;
});
AppsflyerGateway.setUp();

test("an advertisement opens its page once the home page stands", () => {
  report({ data: { link: "https://a.link/x?pid=1" } });
  report({ data: { link: "https://a.link/x?af_dp=y", af_dp: "kelvanti://category/12?utm_source=ig" } });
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
])("the link router gets %s of an advertisement", (_name, link, path) => {
  MemoryGateway.set("HomeLoaded", false);
  report({ data: { link } });
  jest.runAllTimers();
  expect(handDeepLink).toHaveBeenLastCalledWith(path);
});

test.each([
  [undefined, ["remove_from_cart"]],
  ["denied", ["remove_from_cart"]],
  ["authorized", ["af_login", "remove_from_cart"]],
  ["unavailable", ["af_login", "remove_from_cart"]],
])("with the consent %s", (enable, events) => {
  logEvent.mockClear();
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable });
  AppsflyerGateway.sendLoginEvent();
  AppsflyerGateway.sendRemoveFromCartEvent({ id: 55 }, "Blus");
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(events);
});

test("a product is called the same when it is taken out of the cart as when it was put in", () => {
  logEvent.mockClear();
  const line = { id: 55, item_id: 3 };
  AppsflyerGateway.sendAddToCartEvent(line, "IDR", "Blus", 1);
  AppsflyerGateway.sendRemoveFromCartEvent(line, "Blus");
  expect(logEvent.mock.calls.map(([, { af_content_id }]) => af_content_id)).toEqual([55, 55]);
});
