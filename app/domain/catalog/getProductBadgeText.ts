import type { ProductRecord } from "./Product";

/** The word on a product's picture, such as "NEW". A discount is told by the price. */
export function getProductBadgeText(
  { extension_attributes, product_labels }: ProductRecord,
  textField: "name" | "product_label_text" = "product_label_text",
): string | undefined {
  const [label] = (extension_attributes ? extension_attributes.product_labels : product_labels) ?? [];
  if (label?.priority !== 1 || !label.name || label.name === "Discount Percent") return undefined;
  return label[textField]?.toUpperCase();
}
