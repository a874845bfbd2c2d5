// The colours and sizes that a shopper picks a configurable product by.

import type { ProductOptionValue, ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";
import { productHelper } from "./ProductHelper";

export type OptionKind = "color" | "size";

/** Option ids; an empty text while nothing is chosen. */
export type ProductChoice = Readonly<Record<OptionKind, string>>;

export const NOTHING_CHOSEN: ProductChoice = { color: "", size: "" };

/** Cart and order lines name their type differently. */
export const hasOptions = ({ type_id, product_type }: ProductRecord) =>
  type_id === "configurable" || product_type === "configurable";

/** The options on sale, without those that nothing on sale combines with the other choice. */
export function offeredOptions(
  product: ProductRecord,
  children: ProductRecord[],
  { color, size }: ProductChoice = NOTHING_CHOSEN,
): { colors: ProductOptionValue[]; sizes: ProductOptionValue[] } {
  const helper = productHelper(product);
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
export const toggleOption = (choice: ProductChoice, kind: OptionKind, id: string): ProductChoice => ({
  ...choice,
  [kind]: choice[kind] === id ? "" : id,
});

/** The first colour, and the size when there is only one. */
export function initialChoice(product: ProductRecord, children: ProductRecord[]): ProductChoice {
  const { colors, sizes } = offeredOptions(product, children);
  return {
    color: String(colors[0]?.value_index ?? ""),
    size: onlyOne(sizes),
  };
}

/** What is left to choose where a colour may have been picked before: it counts while it is on sale. */
export function openChoice(product: ProductRecord, children: ProductRecord[], pickedColor = ""): ProductChoice {
  const { colors } = offeredOptions(product, children);
  const isOnSale = colors.some(({ value_index }) => String(value_index) === pickedColor);
  const color = isOnSale ? pickedColor : onlyOne(colors);
  return { color, size: onlyOne(offeredOptions(product, children, { color, size: "" }).sizes) };
}

const onlyOne = (values: ProductOptionValue[]) => (values.length === 1 ? String(values[0]?.value_index) : "");

/** The child whose price and pictures stand for a choice: without a size the first one of the colour. */
export function chosenProduct<Child extends ProductRecord>(
  children: readonly Child[],
  { color, size }: ProductChoice,
): Child | undefined {
  const find = new ProductFindHelper(children);
  return size ? find.findProduct(size, color) : find.findFirstProductByColor(color);
}
