import type { ProductRecord } from "../catalog/Product";
import { createCartItem } from "./createCartItem";

const configurable_product_options = [
  { label: "Size", attribute_id: "558" },
  { label: "Color", attribute_id: "277" },
] as never;

const color = { option_id: "277", option_value: 11 };
const size = { option_id: "558", option_value: 21 };
const createProductOption = (...configurable_item_options: object[]) => ({
  extension_attributes: { configurable_item_options },
});
const chosen = createProductOption(color, size);

test.each<[string, ProductRecord, string, object]>([
  ["a configurable product of the catalogue", { sku: "S1", type_id: "configurable" }, "S1", chosen],
  ["a configurable product of the cart", { sku: "S1-2", parent_sku: "S1", product_type: "configurable" }, "S1", chosen],
  ["a simple product", { sku: "P1", parent_sku: "", type_id: "simple" }, "P1", {}],
])("creates a cart item from %s", (_name, product, sku, product_option) => {
  const item = createCartItem({ ...product, configurable_product_options }, { color: "11", size: "21" });
  expect(item).toEqual({ sku, qty: 1, product_option });
});

test("sends only the options that are selected", () => {
  const product: ProductRecord = { type_id: "configurable", configurable_product_options };
  expect(createCartItem(product, { color: "11", size: "" }).product_option).toEqual(createProductOption(color));
  expect(createCartItem(product, { color: "", size: "21" }).product_option).toEqual(createProductOption(size));
  expect(createCartItem(product).product_option).toEqual({});
});
