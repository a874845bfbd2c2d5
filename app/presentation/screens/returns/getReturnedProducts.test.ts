/*
 * Checks how returned products get their details when the saved request and the order each know
 * only a part of them.
 */
import type { Order, OrderItem } from "../../../domain/order/orderRecords";
import { getReturnedProducts } from "./getReturnedProducts";

const attribute = (attribute_code: string, value: string) => ({ attribute_code, value });
/**
 * A variant with the size but without a brand. Its `parent_item_id` links it to item 10, the id
 * used in the request.
 */
const shirt: OrderItem = {
  item_id: 11,
  parent_item_id: 10,
  name: "Kemeja Rapi M",
  parent_item: { name: "Kemeja Rapi" },
  extension_attributes: { product_info: { custom_attributes: [attribute("size", "601")] } },
};
const order: Order = { entity_id: 900, items: [shirt] };

test("takes missing details of returned products from the order, and skips unknown items", () => {
  const items = [
    { order_item_id: 10, qty_requested: 1 },
    { order_item_id: 10, qty_requested: 2 },
    { order_item_id: 99, qty_requested: 1 },
  ];
  // The parent is the counterpart of the shirt: it has the brand but no size.
  const parent: OrderItem = {
    item_id: 10,
    name: "Kemeja Rapi",
    extension_attributes: { product_info: { custom_attributes: [attribute("brand", "501")] } },
  };
  const getShownProducts = (itemsOrder: OrderItem[]) =>
    getReturnedProducts({ items, itemsOrder }, order).map(({ product, quantity }) => [
      product.name,
      product.brandId,
      product.sizeId,
      quantity,
    ]);
  // Id 10 finds the shirt through its parent id. The two entries for it stay separate rows, and
  // the unknown id 99 gives none.
  expect(getShownProducts([])).toEqual([
    ["Kemeja Rapi", "", "601", 1],
    ["Kemeja Rapi", "", "601", 2],
  ]);
  // With both records present, the brand 501 comes from the parent and the size 601 from the
  // variant.
  expect(getShownProducts([parent, shirt])[0]).toEqual(["Kemeja Rapi", "501", "601", 1]);
});
