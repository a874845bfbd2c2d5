import type { ProductRecord } from "../catalog/Product";
import { getProductHelper } from "../catalog/ProductHelper";
import { hasOptions, NO_OPTIONS_SELECTED, type OptionSelection } from "../catalog/productOptions";

export function createCartItem(product: ProductRecord, { color, size }: OptionSelection = NO_OPTIONS_SELECTED) {
  // The back end identifies a variant by the parent product and the selected options.
  const sku = product.parent_sku || product.sku || "";
  const isVariantSelected = hasOptions(product) && (color !== "" || size !== "");
  if (!isVariantSelected) return { sku, qty: 1, product_option: {} };

  const { colorId: colorAttributeId, sizeId: sizeAttributeId } = getProductHelper(product);
  // The back end only accepts the options in this order. An option that isn't selected has the value 0.
  const configurable_item_options = [
    { option_id: colorAttributeId, option_value: Number(color) },
    { option_id: sizeAttributeId, option_value: Number(size) },
  ].filter(({ option_value }) => option_value > 0);
  return { sku, qty: 1, product_option: { extension_attributes: { configurable_item_options } } };
}
