import { ProductHelper } from "../catalog/ProductHelper";
import { summarizeOrderItem } from "./productSummary";

const createItem = (image: string) => ({
  item_id: 2,
  extension_attributes: { product_info: { custom_attributes: [{ attribute_code: "image", value: image }] } },
});

test.each([
  ["its own picture", "/navy.png", "/navy.png"],
  ["the picture of its product if it has none", "no_selection", "/kemeja.png"],
])("shows an ordered variant with %s", (_name, image, shownImage) => {
  const item = { ...createItem(image), parent_item: createItem("/kemeja.png") };
  expect(summarizeOrderItem(item).imageUrl).toBe(ProductHelper.getImageUrl(shownImage));
});
