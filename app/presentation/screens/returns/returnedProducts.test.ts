import type { Order, OrderItem, Refund } from "../../../domain/order/orderRecords";
import { getReturnedProducts } from "./getReturnedProducts";
import { getRefundRows } from "./refundRows";

const attribute = (attribute_code: string, value: string) => ({ attribute_code, value });
const shirt: OrderItem = {
  item_id: 11,
  parent_item_id: 10,
  name: "Kemeja Rapi M",
  parent_item: { name: "Kemeja Rapi" },
  extension_attributes: { product_info: { custom_attributes: [attribute("size", "601")] } },
};
const order: Order = { entity_id: 900, items: [shirt] };

test("shows quantity and product of each returned item, even if the response doesn't describe it", () => {
  const items = [
    { order_item_id: 10, qty_requested: 1 },
    { order_item_id: 10, qty_requested: 2 },
    { order_item_id: 99, qty_requested: 1 },
  ];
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
  expect(getShownProducts([])).toEqual([
    ["Kemeja Rapi", "", "601", 1],
    ["Kemeja Rapi", "", "601", 2],
  ]);
  expect(getShownProducts([parent, shirt])[0]).toEqual(["Kemeja Rapi", "501", "601", 1]);
});

test("shows a refunded variant once, with a link to its parent product", () => {
  const refund: Refund = {
    entity_id: 400,
    items: [
      { sku: "S1", product_id: 77, price: 200_000, qty: 1 },
      { sku: "S1", product_id: 78, price: 200_000, qty: 1 },
      { sku: "S2", product_id: 80, qty: 1 },
      { sku: "S3", product_id: 81, qty: 1 },
    ],
    extension_attributes: {
      products: [
        { id: 77, type_id: "configurable" },
        { id: 78, type_id: "simple" },
        { id: 80, type_id: "simple" },
      ],
    },
  };
  expect(getRefundRows(refund).map(({ productPageId }) => productPageId)).toEqual([77, 80]);
});
