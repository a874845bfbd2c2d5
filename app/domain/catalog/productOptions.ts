// The colours and sizes that a shopper picks a configurable product by.

import type { ProductOptionValue, ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";
import { getProductHelper } from "./ProductHelper";

export type OptionKind = "color" | "size";

/** Option ids; an empty text while nothing is chosen. */
export type OptionSelection = Readonly<Record<OptionKind, string>>;

export const NO_OPTIONS_SELECTED: OptionSelection = { color: "", size: "" };

/** Cart and order lines name their type differently. */
export const hasOptions = ({ type_id, product_type }: ProductRecord) =>
  type_id === "configurable" || product_type === "configurable";

/** The options on sale, without those that nothing on sale combines with the other choice. */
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

/** Choosing what is chosen takes the choice back. */
export const toggleOption = (choice: OptionSelection, kind: OptionKind, id: string): OptionSelection => ({
  ...choice,
  [kind]: choice[kind] === id ? "" : id,
});

/** The first colour, and the size when there is only one. */
export function preselectFirstColor(product: ProductRecord, children: ProductRecord[]): OptionSelection {
  const { colors, sizes } = getAvailableOptions(product, children);
  return {
    color: String(colors[0]?.value_index ?? ""),
    size: getOnlyValue(sizes),
  };
}

/** What is left to choose where a colour may have been picked before: it counts while it is on sale. */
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

/** The child whose price and pictures stand for a choice: without a size the first one of the colour. */
export function findSelectedVariant<Child extends ProductRecord>(
  children: readonly Child[],
  { color, size }: OptionSelection,
): Child | undefined {
  const find = new ProductFindHelper(children);
  return size ? find.findProduct(size, color) : find.findFirstProductByColor(color);
}
