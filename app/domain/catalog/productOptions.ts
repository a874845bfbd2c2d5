import type { ProductOptionValue, ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";
import { getProductHelper } from "./ProductHelper";

export type OptionKind = "color" | "size";

/** The ids of the selected options. An id is empty if the shopper hasn't selected that option. */
export type OptionSelection = Readonly<Record<OptionKind, string>>;

export const NO_OPTIONS_SELECTED: OptionSelection = { color: "", size: "" };

export const hasOptions = ({ type_id, product_type }: ProductRecord) =>
  type_id === "configurable" || product_type === "configurable";

/** With a selected size, returns only the colours that are available in this size, and vice versa. */
export function getAvailableOptions(
  product: ProductRecord,
  variants: ProductRecord[],
  { color, size }: OptionSelection = NO_OPTIONS_SELECTED,
): { colors: ProductOptionValue[]; sizes: ProductOptionValue[] } {
  const helper = getProductHelper(product);
  const finder = new ProductFindHelper(variants);
  const isAvailable = (colorId: string, sizeId: string) => finder.findProduct(sizeId, colorId) !== undefined;
  return {
    colors: helper.getColors(variants).filter(({ value_index }) => !size || isAvailable(String(value_index), size)),
    sizes: helper.getSizes(variants).filter(({ value_index }) => !color || isAvailable(color, String(value_index))),
  };
}

export const toggleProductOption = (selection: OptionSelection, kind: OptionKind, id: string): OptionSelection => ({
  ...selection,
  [kind]: selection[kind] === id ? "" : id,
});

/** Selects the first colour if `pickedColor`, the shopper's earlier choice, isn't available. */
export function preselectColorAndOnlySize(
  product: ProductRecord,
  variants: ProductRecord[],
  pickedColor = "",
): OptionSelection {
  const { colors, sizes } = getAvailableOptions(product, variants);
  const color = hasOption(colors, pickedColor) ? pickedColor : String(colors[0]?.value_index ?? "");
  return { color, size: getOnlyOptionId(sizes) };
}

/**
 * Selects the colour or size if there is only one. Keeps `pickedColor`, the shopper's earlier choice, if this colour is
 * still available.
 */
export function preselectSingleOptions(
  product: ProductRecord,
  variants: ProductRecord[],
  pickedColor = "",
): OptionSelection {
  const { colors } = getAvailableOptions(product, variants);
  const color = hasOption(colors, pickedColor) ? pickedColor : getOnlyOptionId(colors);
  const { sizes } = getAvailableOptions(product, variants, { color, size: "" });
  return { color, size: getOnlyOptionId(sizes) };
}

const hasOption = (values: ProductOptionValue[], id: string) =>
  values.some(({ value_index }) => String(value_index) === id);

const getOnlyOptionId = (values: ProductOptionValue[]) => (values.length === 1 ? String(values[0]?.value_index) : "");

/** If no size is selected, returns the first variant of the colour, because the screens need a price and pictures. */
export function findSelectedVariant<Variant extends ProductRecord>(
  product: ProductRecord,
  variants: readonly Variant[],
  { color, size }: OptionSelection,
): Variant | undefined {
  const finder = new ProductFindHelper(variants);
  if (!size) return finder.findFirstProductByColor(color);
  // The variants can have a colour even if shoppers can't choose it.
  const hasColors = getProductHelper(product).color.length > 0;
  return hasColors ? finder.findProduct(size, color) : finder.findFirstProductBySize(size);
}
