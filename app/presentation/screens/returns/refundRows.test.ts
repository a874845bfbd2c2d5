/*
 * Checks which items of a refund become rows, and what a row takes from the parent.
 */
import type { Refund } from "../../../domain/order/orderRecords";
import { getRefundRows } from "./refundRows";

test("shows a refunded variant with the page and price of its parent, and skips items whose product is missing", () => {
  // Products 77 and 78 share the SKU S1. The price of variant 78 is 0, so the row takes 200,000
  // from parent 77. Product 80 has no parent and keeps its own id and price, and 81 is not among
  // the products.
  const refund: Refund = {
    entity_id: 400,
    items: [
      { sku: "S1", product_id: 77, price: 200_000, qty: 1 },
      { sku: "S1", product_id: 78, price: 0, qty: 1 },
      { sku: "S2", product_id: 80, price: 50_000, qty: 1 },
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
  // `toMatchObject` ignores the other fields of a row, but still requires exactly two rows.
  expect(getRefundRows(refund)).toMatchObject([
    { productPageId: 77, price: "Rp 200.000" },
    { productPageId: 80, price: "Rp 50.000" },
  ]);
});
