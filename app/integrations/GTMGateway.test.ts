import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { getRecordedCalls } from "../platform/recordCall";
import { GTMGateway } from "./GTMGateway";

const item = { item_id: "1" };

function getEventsSentBy(report: () => void) {
  getRecordedCalls().length = 0;
  report();
  return getRecordedCalls().map(({ values }) => values);
}

const answerTracking = (enable: string) => MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable });

beforeEach(() => answerTracking("authorized"));

test.each([
  ["authorized", 3],
  ["unavailable", 3],
  ["denied", 0],
  ["", 0],
])("shopping events after the tracking answer %j: %s", (answer, count) => {
  answerTracking(answer);
  const shopping = getEventsSentBy(() => {
    GTMGateway.sendProductListViewItem([item], "PLP", "Pria");
    GTMGateway.sendViewItemEvent({ name: "Kemeja" }, "PDP on Page");
    GTMGateway.sendRemoveCartItemEvent({ name: "Kemeja" }, "M", "Navy", 1, 0, "");
  });
  expect(shopping).toHaveLength(count);

  const others = getEventsSentBy(() => {
    GTMGateway.sendScreenViewEvent("HomeScreen");
    GTMGateway.sendNonEnhanceEcommItemEvent("News", "News Click");
  });
  expect(others[0]).toEqual(["screenView", { screenName: "HomeScreen", userID: null }]);
  expect(others).toHaveLength(2);
});

test.each([
  [" PLP ", "Not Available"],
  ["", "Not Available"],
  ["PLP Pria", "PLP Pria"],
])("a general event labelled %j", (label, eventLabel) => {
  const custom = [{ key: "eventAction", value: "Sort" }];
  const report = () => GTMGateway.sendNonEnhanceEcommItemEvent("Filter", "Choose", label, "PLP", custom, "choose");
  expect(getEventsSentBy(report)).toEqual([
    ["choose", { eventCategory: "Filter", eventAction: "Sort", eventLabel, screenName: "PLP" }],
  ]);
});

test("events about lists", () => {
  const events = getEventsSentBy(() => {
    GTMGateway.sendProductListViewItem([], "PLP", "Pria");
    GTMGateway.sendProductListViewItem([item], "PLP", "");
    GTMGateway.sendEnhanceEcommItemEvent([item], "Search Bar", "Produk");
    GTMGateway.sendSelectItemEvent([item], "Pria", 4);
  });
  expect(events).toMatchObject([
    ["view_item_list", { item_list_name: "Produk", eventLabel: "" }],
    ["view_item_list", { eventLabel: "Produk - Search Bar", eventValue: 1, item_list_id: "L001" }],
    ["select_item", { item_list_id: "L5", eventAction: "Product Click" }],
  ]);
});

test("a product taken out of a cart without vouchers", () => {
  const [event] = getEventsSentBy(() => GTMGateway.sendRemoveCartItemEvent({ name: "Kemeja" }, "M", "Navy", 1, 0, ""));
  expect(event).toMatchObject(["remove_from_cart", { items: [{ item_variant: "M", coupon: "CouponNotUse" }] }]);
});

test("a shopper who signs out is forgotten", () => {
  expect(getEventsSentBy(() => GTMGateway.sendUserId(null))).toEqual([[null], ["userId", "0"]]);
});

test("texts for reports", () => {
  expect([" NotAvailable ", undefined, "M"].map(GTMGateway.getVariantValue)).toEqual(["undefined", "undefined", "M"]);
  expect(GTMGateway.getPriceNumber("Rp 150.000")).toBe("150.000");
});
