import type { Refund } from "../../../domain/order/orderRecords";
import { getRefundRows } from "./refundRows";

test("links a refunded variant to its parent product, and skips items whose product is missing", () => {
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
