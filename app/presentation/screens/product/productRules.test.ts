import type { ProductStock } from "../../../domain/catalog/catalogRecords";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { isProductSoldOut } from "./productRules";

const shirt: ProductRecord = {
  type_id: "configurable",
  configurable_product_options: [{ label: "Size", values: [{ value_index: 21 }] }] as never,
};
const createVariant = (is_salable: number): ProductRecord => ({
  status: 1,
  extension_attributes: { is_salable },
  custom_attributes: [{ attribute_code: "size", value: "21" }],
});
const [variantInStock, soldOutVariant] = [createVariant(1), createVariant(0)];

const simpleProduct: ProductRecord = { type_id: "simple" };
const emptyStock = { qty: 0, stock_status: 0 };

test.each<[string, ProductRecord, ProductRecord[] | undefined, ProductStock | undefined, isSoldOut: boolean]>([
  ["a shirt with an available size", shirt, [soldOutVariant, variantInStock], undefined, false],
  ["a shirt without available sizes", shirt, [soldOutVariant], undefined, true],
  ["a shirt whose variants are still loading", shirt, undefined, undefined, false],
  ["a cart item without stock, whose product is still loading", { product_type: "configurable" }, [], emptyStock, true],
  ["a simple product without stock", simpleProduct, [], emptyStock, true],
  ["a simple product with a negative quantity", simpleProduct, [], { qty: -1 }, true],
  ["a simple product whose stock is unknown", simpleProduct, [], { qty: 0 }, false],
  ["a simple product that can be ordered without stock", simpleProduct, [], { qty: 0, stock_status: 1 }, false],
])("detects whether a product is sold out: %s", (_name, product, variants, stock, isSoldOut) => {
  expect(isProductSoldOut(product, variants, stock)).toBe(isSoldOut);
});
