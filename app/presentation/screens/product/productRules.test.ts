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

test.each<[string, ProductRecord, variants: ProductRecord[] | undefined, isOutOfStock: boolean, isSoldOut: boolean]>([
  ["a shirt with an available size", shirt, [soldOutVariant, variantInStock], false, false],
  ["a shirt without available sizes", shirt, [soldOutVariant], false, true],
  ["a shirt whose variants are still loading", shirt, undefined, false, false],
  ["a cart item without stock, whose product is still loading", { product_type: "configurable" }, [], true, true],
  ["a simple product without stock", { type_id: "simple" }, [], true, true],
])("detects whether a product is sold out: %s", (_name, product, variants, isOutOfStock, isSoldOut) => {
  expect(isProductSoldOut(product, variants, isOutOfStock)).toBe(isSoldOut);
});
