import { getProductBadgeText } from "./getProductBadgeText";
import type { ProductBadge } from "./Product";

const fresh = { name: "New", product_label_text: "new" };
const reduced = { name: "Discount Percent", priority: 1, product_label_text: "25%" };

test.each<[string, ProductBadge[], string | undefined]>([
  ["the first label", [{ ...fresh, priority: 1 }, reduced], "NEW"],
  ["no label with a lower priority", [{ ...fresh, priority: 2 }], undefined],
  ["no discount label", [reduced, { ...fresh, priority: 1 }], undefined],
])("shows %s", (_name, product_labels, badge) => {
  expect(getProductBadgeText({ extension_attributes: { product_labels } })).toBe(badge);
  expect(getProductBadgeText({ product_labels })).toBe(badge);
});
