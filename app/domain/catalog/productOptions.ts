import type { ProductOptionValue, ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";
import { getProductHelper } from "./ProductHelper";

export type OptionKind = "color" | "size";

/** Option ids, or an empty text for an option that hasn't been selected. */
export type OptionSelection = Readonly<Record<OptionKind, string>>;

export const NO_OPTIONS_SELECTED: OptionSelection = { color: "", size: "" };

/** Catalogue products have `type_id`, cart and order items have `product_type`. */
export const hasOptions = ({ type_id, product_type }: ProductRecord) =>
  type_id === "configurable" || product_type === "configurable";

/** Returns only options that can be bought together with the other selected option. */
export function getAvailableOptions(
  product: ProductRecord,
  children: ProductRecord[],
  { color, size }: OptionSelection = NO_OPTIONS_SELECTED,
): { colors: ProductOptionValue[]; sizes: ProductOptionValue[] } {
  const helper = getProductHelper(product);
  const find = new ProductFindHelper(children);
  return {
    colors: helper
      .getColors(children)
      .filter(({ value_index }) => !size || find.findProduct(size, String(value_index))),
    sizes: helper
      .getSizes(children)
      .filter(({ value_index }) => !color || find.findProduct(String(value_index), color)),
  };
}

export const toggleOption = (choice: OptionSelection, kind: OptionKind, id: string): OptionSelection => ({
  ...choice,
  [kind]: choice[kind] === id ? "" : id,
});

export function preselectFirstColor(product: ProductRecord, children: ProductRecord[]): OptionSelection {
  const { colors, sizes } = getAvailableOptions(product, children);
  return {
    color: String(colors[0]?.value_index ?? ""),
    size: getOnlyValue(sizes),
  };
}

/**
 * Keeps the colour that was picked before if it can still be bought. Otherwise, only selects options without an
 * alternative.
 */
export function preselectOnlyOptions(
  product: ProductRecord,
  children: ProductRecord[],
  pickedColor = "",
): OptionSelection {
  const { colors } = getAvailableOptions(product, children);
  const isOnSale = colors.some(({ value_index }) => String(value_index) === pickedColor);
  const color = isOnSale ? pickedColor : getOnlyValue(colors);
  return { color, size: getOnlyValue(getAvailableOptions(product, children, { color, size: "" }).sizes) };
}

const getOnlyValue = (values: ProductOptionValue[]) => (values.length === 1 ? String(values[0]?.value_index) : "");

/** Without a size, the first variant of the colour provides the price and the pictures. */
export function findSelectedVariant<Child extends ProductRecord>(
  children: readonly Child[],
  { color, size }: OptionSelection,
): Child | undefined {
  const find = new ProductFindHelper(children);
  return size ? find.findProduct(size, color) : find.findFirstProductByColor(color);
}
