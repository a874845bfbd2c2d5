import { escapedText, type RecordType } from "../../gateway/transformClass";

export class ProductOptionValue {
  /** The option id of a colour or size. `AttributeHelper` looks up the label. */
  value_index = 0;
}

export class ProductOption {
  /**
   * Describes what the default values don't show: items of lists, optional fields and escaped texts. `fieldTypes` is a
   * function, because some classes refer to each other.
   */
  static readonly fieldTypes = () => ({ values: [ProductOptionValue] });

  attribute_id = "";
  id = 0;
  /** "Color" or "Size". */
  label = "";
  position = 0;
  product_id = 0;
  values: ProductOptionValue[] = [];
}

export class CategoryLink {
  position = 0;
  category_id = "";
}

export class RecommendationCampaign {
  title = "";
  id = 0;
}

export class CustomAttributeModel {
  attribute_code = "";
  value = "";
}

export class CustomerOptionsModel {
  product_sku = "";
  option_id = 0;
  title = "";
  type = "";
  sort_order = 0;
  is_require = false;
  price = 0;
  price_type = "";
  sku = "";
  max_characters = 0;
  image_sizeX = 0;
  image_sizeY = 0;
  file_extension = "";
  value = "";
  label = "";
}

export class MediaViewModel {
  id = 0;
  mediaType = "";
  label = "";
  position = 0;
  disabled = false;
  /** The path below the media folder of the catalogue. */
  file = "";
}

export class ProductLinkModel {
  sku = "";
  linkType = "";
  linkedProductSku = "";
  linkedProductType = "";
  position = 0;
}

export class TierPriceModel {
  customerGroupId = 0;
  qty = 0;
  value = 0;
  percentageValue = 0;
  websiteId = 0;
}

const productBadge = { name: "", priority: 0, product_label_text: "" };
export type ProductBadge = RecordType<typeof productBadge>;

const itemDiscount = { title: "", amount: 0 };
export type ItemDiscount = RecordType<typeof itemDiscount>;

export class ProductAttributes {
  static readonly fieldTypes = () => ({
    configurable_product_options: [ProductOption],
    configurable_product_links: [0],
    category_links: [CategoryLink],
    configurable_products: [Product],
    recommendation_campaigns: [RecommendationCampaign],
    promo_options: [""],
    product_labels: [productBadge],
    show_promo: 0,
    show_coupon: 0,
  });

  configurable_product_options: ProductOption[] = [];
  configurable_product_links: number[] = [];
  final_price = "";
  coupon_item_label = "";
  size_guide_image = "";
  category_links: CategoryLink[] = [];
  /** 0 if the product can't be bought. */
  is_salable = 1;
  configurable_products: Product[] = [];
  recommendation_campaigns: RecommendationCampaign[] = [];
  category_path = "";
  brand_name = "";
  promo_options: string[] = [];
  product_labels: ProductBadge[] = [];
  show_promo?: number;
  show_coupon?: number;
}

/** A product of the catalogue, or a variant of a configurable product. */
export class Product {
  static readonly fieldTypes = () => ({
    name: escapedText,
    extension_attributes: ProductAttributes,
    product_links: [ProductLinkModel],
    options: [CustomerOptionsModel],
    media_gallery_entries: [MediaViewModel],
    tier_prices: [TierPriceModel],
    custom_attributes: [CustomAttributeModel],
    discount_detail: [itemDiscount],
    promo_options: [""],
    product_labels: [productBadge],
    description: "",
    configurable_product_options: [ProductOption],
    show_promo: 0,
    show_coupon: 0,
  });

  id = 0;
  sku = "";
  name = "";
  attribute_set_id = 0;
  price = 0;
  /** 1 if the product is enabled, and 2 if it is disabled. */
  status = 1;
  visibility = 0;
  /** "configurable" or "simple". Cart and order items have `product_type` instead. */
  type_id = "";
  product_type = "";
  created_at = "";
  updated_at = "";
  weight = "";
  extension_attributes = new ProductAttributes();
  product_links: ProductLinkModel[] = [];
  options: CustomerOptionsModel[] = [];
  media_gallery_entries: MediaViewModel[] = [];
  tier_prices: TierPriceModel[] = [];
  custom_attributes: CustomAttributeModel[] = [];

  // Only cart items have these fields. They are listed here, because the type of cart items is derived from this class.
  item_id = 0;
  qty = 0;
  image = "";
  original_price = 0;
  discount_percent = 0;
  discount_detail: ItemDiscount[] = [];
  product_id = 0;
  /** The SKU of the configurable product to which this variant belongs. */
  parent_sku = "";
  is_free = false;
  /** A gift that the shopper can't change or delete. */
  free_item = false;
  category_id = "";
  /** The remaining stock, such as "3". Only set if few items are left. */
  alert_qty = "";
  brand_id = "";
  size_id = "";

  // Some responses contain these fields here, others in `extension_attributes`.
  category_path = "";
  brand_name = "";
  promo_options: string[] = [];
  product_labels: ProductBadge[] = [];

  configurable_product_options?: ProductOption[];
  show_promo?: number;
  show_coupon?: number;

  /** Only for cart items and results of the search service. Other products have a custom attribute instead. */
  description?: string;

  isConfigurableProduct(): boolean {
    return this.type_id === "configurable";
  }
}

/**
 * The shape of products that aren't converted to a `Product`, such as cart items, results of the search service, and
 * products in content pages. Any field can be missing.
 */
export const productRecord = {
  ...new Product(),
  ...Product.fieldTypes(),
  extension_attributes: { ...new ProductAttributes(), ...ProductAttributes.fieldTypes() },
  options: [{ label: "", value: "" }],
  media_gallery_entries: [{ file: "", disabled: false }],
};
export type ProductRecord = RecordType<typeof productRecord>;
