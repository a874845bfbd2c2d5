import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { getRecordedCalls } from "../platform/recordedCalls";
import { GTMGateway } from "./GTMGateway";

const item = { item_id: "1" };
const noCoupon = { couponAmount: "0", coupon: "" };

function getEventsSentBy(sendEvents: () => void) {
  getRecordedCalls().length = 0;
  sendEvents();
  return getRecordedCalls().map(({ values }) => values);
}

const setTrackingConsent = (enable: string) =>
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable });

beforeEach(() => setTrackingConsent("authorized"));

test.each([
  ["authorized", 3],
  ["unavailable", 3],
  ["denied", 0],
  ["", 0],
])("with the tracking consent %j, reports %s shopping events and all other events", (consent, count) => {
  setTrackingConsent(consent);
  const shoppingEvents = getEventsSentBy(() => {
    GTMGateway.sendProductListViewItem([item], "PLP", "Pria");
    GTMGateway.sendViewItemEvent({ name: "Kemeja" }, "PDP on Page");
    GTMGateway.sendRemoveCartItemEvent({ name: "Kemeja" }, 1, noCoupon);
  });
  expect(shoppingEvents).toHaveLength(count);

  const otherEvents = getEventsSentBy(() => {
    GTMGateway.sendScreenViewEvent("HomeScreen");
    GTMGateway.sendNonEnhanceEcommItemEvent({ category: "News", action: "News Click" });
  });
  expect(otherEvents[0]).toEqual(["screenView", { screenName: "HomeScreen", userID: null }]);
  expect(otherEvents).toHaveLength(2);
});

test.each([
  [" PLP ", "Not Available"],
  ["", "Not Available"],
  ["PLP Pria", "PLP Pria"],
])("reports a general event with the label %j as %j", (label, eventLabel) => {
  const event = {
    category: "Filter",
    action: "Sort",
    label,
    screen: "PLP",
    eventName: "choose",
    values: { size: "M" },
  };
  expect(getEventsSentBy(() => GTMGateway.sendNonEnhanceEcommItemEvent(event))).toEqual([
    ["choose", { eventCategory: "Filter", eventAction: "Sort", eventLabel, screenName: "PLP", size: "M" }],
  ]);
});

test("reports selected items and lists, except for empty lists", () => {
  const events = getEventsSentBy(() => {
    GTMGateway.sendProductListViewItem([], "PLP", "Pria");
    GTMGateway.sendProductListViewItem([item], "PLP", "");
    GTMGateway.sendEnhanceEcommItemEvent({ items: [item], screen: "Search Bar", list: "Produk" });
    GTMGateway.sendSelectItemEvent([item], "Pria", 4);
  });
  expect(events).toMatchObject([
    ["view_item_list", { item_list_name: "Produk", eventLabel: "" }],
    ["view_item_list", { eventLabel: "Produk - Search Bar", eventValue: 1, item_list_id: "L001" }],
    ["select_item", { item_list_id: "L5", eventAction: "Product Click" }],
  ]);
});

test("reports a product that is removed from a cart without vouchers", () => {
  const [event] = getEventsSentBy(() => GTMGateway.sendRemoveCartItemEvent({ name: "Kemeja" }, 1, noCoupon));
  expect(event).toMatchObject(["remove_from_cart", { items: [{ coupon: "CouponNotUse" }] }]);
});

test("removes the user id after a sign-out", () => {
  expect(getEventsSentBy(() => GTMGateway.sendUserId(null))).toEqual([[null], ["userId", "0"]]);
});

test("formats variants and prices for reports", () => {
  expect([" NotAvailable ", undefined, "M"].map(GTMGateway.getVariantValue)).toEqual(["undefined", "undefined", "M"]);
  expect(GTMGateway.getPriceNumber("Rp 150.000")).toBe("150.000");
});
