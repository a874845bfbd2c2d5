import type { ProductRecord } from "../catalog/Product";
import { getProductHelper } from "../catalog/ProductHelper";
import { hasOptions, NO_OPTIONS_SELECTED, type OptionSelection } from "../catalog/productOptions";

/** The back end only accepts a variant if the colour is sent first, followed by the size. */
export function createCartItem(product: ProductRecord, { color, size }: OptionSelection = NO_OPTIONS_SELECTED) {
  const { colorId, sizeId } = getProductHelper(product);
  const configurable_item_options = [
    { option_id: colorId, option_value: Number(color) },
    { option_id: sizeId, option_value: Number(size) },
  ];
  const isVariantSelected = hasOptions(product) && color !== "" && size !== "";
  return {
    sku: product.parent_sku || product.sku || "",
    qty: 1,
    product_option: isVariantSelected ? { extension_attributes: { configurable_item_options } } : {},
  };
}
