import { decodeHtmlEntities } from "../../gateway/Utilities";
import type { ProductRecord } from "./Product";

/** Returns a text such as "NEW". The wishlist shows the `name` of the label, all other screens its text. */
export function getProductBadgeText(
  { extension_attributes, product_labels }: ProductRecord,
  textField: "name" | "product_label_text" = "product_label_text",
): string | undefined {
  const [label] = (extension_attributes ? extension_attributes.product_labels : product_labels) ?? [];
  const isMainLabel = label?.priority === 1 && Boolean(label.name);
  // A discount gets no badge, because the price already shows it.
  const isDiscount = label?.name === "Discount Percent";
  const text = isMainLabel && !isDiscount ? label[textField] : undefined;
  return text && decodeHtmlEntities(text).toUpperCase();
}
