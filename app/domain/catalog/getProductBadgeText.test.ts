import { getProductBadgeText } from "./getProductBadgeText";
import type { ProductBadge } from "./Product";

const newLabel = { name: "New", product_label_text: "new" };
const discountLabel = { name: "Discount Percent", priority: 1, product_label_text: "25%" };

test.each<[string, ProductBadge[], string | undefined]>([
  ["the first label", [{ ...newLabel, priority: 1 }, discountLabel], "NEW"],
  ["escaped characters", [{ name: "Offer", priority: 1, product_label_text: "Buy 1 &amp; Get 1" }], "BUY 1 & GET 1"],
  ["no label with a lower priority", [{ ...newLabel, priority: 2 }], undefined],
  ["nothing if the first label is a discount", [discountLabel, { ...newLabel, priority: 1 }], undefined],
])("shows %s", (_name, product_labels, badge) => {
  expect(getProductBadgeText({ extension_attributes: { product_labels } })).toBe(badge);
  expect(getProductBadgeText({ product_labels })).toBe(badge);
});
