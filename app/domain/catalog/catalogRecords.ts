import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { CMSItem } from "./CMSItem";

/** Read the value with `getAttributeValue`, because some values aren't texts. */
export class CustomAttribute {
  static readonly fieldTypes = () => ({ value: keepTypes() });

  attribute_code = "";
  value = "";
}

export class OptionLabel {
  label = "";
  value = "";
}

export class AttributeOptions {
  static readonly fieldTypes = () => ({ options: [OptionLabel] });

  attribute_code = "";
  options: OptionLabel[] = [];
}

export type AttributeSet = AttributeOptions[];

export class CategorySummary {
  id = 0;
  name = "";
}

export const megaMenuNodeRecord = withRequiredKey("name", {
  name: "",
  id: 0,
  level: 0,
  link_type: "",
  link_type_data: "",
  thumbnail: "",
  header_image: "",
  background_color: "",
  text_color: "",
  get children() {
    return [megaMenuNodeRecord];
  },
});
export type MegaMenuNode = RecordType<typeof megaMenuNodeRecord>;

export const categoryRecord = withRequiredKey("id", {
  id: 0,
  name: "",
  level: 0,
  custom_attributes: [CustomAttribute],
  extension_attributes: { convert_description: { children: [CMSItem] } },
});
export type CategoryRecord = RecordType<typeof categoryRecord>;

export class FeaturedCategory {
  category_id = "";
  category_name = "";
}

/**
 * `stock_status` is 0 if the product is sold out, and 1 if it is available. Some back ends send a negative `qty` for a
 * sold-out product instead. `qty: 0` alone means that the stock is unknown. `max_sale_qty` is the limit for a cart.
 */
export const productStockRecord = { qty: 0, stock_status: 0, stock_item: { max_sale_qty: 0 } };
export type ProductStock = RecordType<typeof productStockRecord>;

export class SortOption {
  code = "";
  label = "";
}

export type ReviewRating = { rating_name: string; percent: number; value: number };
