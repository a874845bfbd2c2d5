import type { ProductRecord } from "../../../domain/catalog/Product";
import { isSoldOut } from "./productRules";

const shirt: ProductRecord = {
  type_id: "configurable",
  configurable_product_options: [{ label: "Size", values: [{ value_index: 21 }] }] as never,
};
const child = (is_salable: number): ProductRecord => ({
  status: 1,
  extension_attributes: { is_salable },
  custom_attributes: [{ attribute_code: "size", value: "21" }],
});

test.each<[string, ProductRecord, ProductRecord[] | undefined, boolean, boolean]>([
  ["a shirt with an available size", shirt, [child(0), child(1)], false, false],
  ["a shirt without available sizes", shirt, [child(0)], false, true],
  ["a shirt whose variants are still loading", shirt, undefined, false, false],
  ["a cart item without stock", { product_type: "configurable" }, [], true, true],
  ["a simple product without stock", { type_id: "simple" }, [], true, true],
])("detects whether a product is sold out: %s", (_name, product, children, isOutOfStock, expected) => {
  expect(isSoldOut(product, children, isOutOfStock)).toBe(expected);
});
