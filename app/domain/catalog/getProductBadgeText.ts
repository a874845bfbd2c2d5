import type { ProductRecord } from "./Product";

/** Returns a text such as "NEW". A discount gets no badge, because the price already shows it. */
export function getProductBadgeText(
  { extension_attributes, product_labels }: ProductRecord,
  textField: "name" | "product_label_text" = "product_label_text",
): string | undefined {
  const labels = extension_attributes ? extension_attributes.product_labels : product_labels;
  const label = labels?.[0];
  if (label?.priority !== 1 || !label.name || label.name === "Discount Percent") return undefined;
  return label[textField]?.toUpperCase();
}
