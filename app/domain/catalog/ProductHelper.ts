import { SORT_LIST_FILTER_FROM_CAT_ID } from "../../config/catalogConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { getAppConfig } from "../../gateway/AppConfig";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { createCachedLookup } from "../createCachedLookup";
import { formatRupiah } from "../formatRupiah";
import { toBackendUrl } from "../UrlAbsolute";
import { AttributeHelper } from "./AttributeHelper";
import type { CategorySummary, SortOption } from "./catalogRecords";
import { getAttributeValue } from "./getAttributeValue";
import { getPictureFiles } from "./getPictureFiles";
import { getSellingPrice } from "./getSellingPrice";
import { NOT_AVAILABLE } from "./notAvailable";
import type { ProductOption, ProductOptionValue, ProductRecord } from "./Product";
import { isVariantAvailable } from "./ProductFindHelper";

const MAX_CATEGORY_PATH_LENGTH = 98;

const findCategory = createCachedLookup<CategorySummary>((category) => String(category.id));

const NO_CATEGORIES: CategorySummary[] = [];
const NO_VALUES: ProductOptionValue[] = [];

const findOptionByLabel = (options: ProductOption[] | undefined, label: string) =>
  options?.find((option) => option.label === label);

function formatDiscountPercent(base: number, selling: number): string {
  const hasSellingPrice = selling > 0;
  return hasSellingPrice && selling !== base ? `${Math.round(100 - (selling / base) * 100)}%` : "";
}

/** Some responses contain the price 0 for a product with variants. Then only its variants have the price before a discount. */
function getLowestVariantPrice({ extension_attributes }: ProductRecord): number {
  const prices = extension_attributes?.configurable_products?.flatMap(({ price }) => price || []) ?? [];
  return prices.length > 0 ? Math.min(...prices) : 0;
}

export class ProductHelper {
  readonly product: ProductRecord;

  readonly basePriceNumber: number;
  readonly specialPriceNumber: number;
  /** Despite its name, the amount that the shopper saves. */
  readonly discountedPrice: number;
  readonly hasDiscount: boolean;
  readonly basePrice: string;
  readonly specialPrice: string;
  readonly discountPercent: string;
  /**
   * The price before the discount. Only set for cart and order items, because their `basePriceNumber` is already
   * reduced.
   */
  readonly originalPriceValue: number;

  readonly couponTitle: string;
  readonly couponValue: number;
  readonly promotionTitle: string;

  readonly imageUrl: string;
  readonly shareLink: string;

  readonly size: ProductOptionValue[];
  readonly color: ProductOptionValue[];
  /** The ids of the attributes size and colour, not of their options. */
  readonly sizeId: string;
  readonly colorId: string;
  /** The option ids of a variant's size and colour. */
  readonly orderSizeId: string;
  readonly orderColorId: string;

  readonly description: string;
  /** For cart items and results of the search service, use this field instead of `description`. */
  readonly cartDescription: string;
  readonly deliveryEstimate: string;

  constructor(product: ProductRecord) {
    this.product = product;
    const attribute = (code: string) => getAttributeValue(product.custom_attributes, code);

    this.specialPriceNumber = getSellingPrice(product);
    this.basePriceNumber = product.price || Math.max(this.specialPriceNumber, getLowestVariantPrice(product));
    this.discountedPrice = this.basePriceNumber - this.specialPriceNumber;
    this.hasDiscount = this.specialPriceNumber < this.basePriceNumber && this.specialPriceNumber !== 0;
    this.basePrice = formatRupiah(this.basePriceNumber);
    this.specialPrice = formatRupiah(this.specialPriceNumber);
    this.discountPercent = formatDiscountPercent(this.basePriceNumber, this.specialPriceNumber);
    this.originalPriceValue = product.original_price ?? 0;

    const coupon = this.processCoupon(product);
    this.couponTitle = coupon.title;
    this.couponValue = coupon.value;
    this.promotionTitle = this.getPromotions(product);

    const picture = getPictureFiles(product)[0] || attribute("image");
    this.imageUrl = picture ? ProductHelper.getImageUrl(picture) : (product.image ?? "");
    this.shareLink = `${getAppConfig().endpoint}/${attribute("url_key")}.html`;

    // Some responses contain the options in `extension_attributes`, others at the top level.
    const extensionOptions = product.extension_attributes?.configurable_product_options;
    const topLevelOptions = product.configurable_product_options;
    const getValues = (label: string) =>
      findOptionByLabel(topLevelOptions ?? extensionOptions, label)?.values ?? NO_VALUES;
    const getAttributeId = (label: string) =>
      findOptionByLabel(extensionOptions, label)?.attribute_id ||
      findOptionByLabel(topLevelOptions, label)?.attribute_id ||
      "";
    this.size = getValues("Size");
    this.color = getValues("Color");
    this.sizeId = getAttributeId("Size");
    this.colorId = getAttributeId("Color");
    this.orderSizeId = attribute("size");
    this.orderColorId = attribute("color");

    this.description = attribute("description");
    this.cartDescription = product.description ?? "";
    this.deliveryEstimate = attribute("delivery_estimate");
  }

  isConfigurableProduct(): boolean {
    return this.product.type_id === "configurable";
  }

  processCoupon({ discount_detail }: ProductRecord): { title: string; value: number } {
    const discounts = discount_detail ?? [];
    return {
      title: discounts.map(({ title }) => `${title ?? ""} `).join(""),
      value: discounts.reduce((sum, { amount = 0 }) => sum + amount, 0),
    };
  }

  getPromotions({ extension_attributes }: ProductRecord): string {
    const { show_promo, promo_options } = extension_attributes ?? {};
    return show_promo && promo_options ? promo_options.join(", ") : "";
  }

  getBrand(): string {
    return new AttributeHelper().getBrand(getAttributeValue(this.product.custom_attributes, "brand"));
  }

  getSizes(variants?: ProductRecord[]): ProductOptionValue[] {
    return this.filterAvailableValues(this.size, "size", variants);
  }

  getColors(variants?: ProductRecord[]): ProductOptionValue[] {
    return this.filterAvailableValues(this.color, "color", variants);
  }

  private filterAvailableValues(
    values: ProductOptionValue[],
    code: string,
    variants: ProductRecord[] = [],
  ): ProductOptionValue[] {
    const availableVariants = variants.filter(isVariantAvailable);
    const availableIds = new Set(
      availableVariants.map((variant) => getAttributeValue(variant.custom_attributes, code)),
    );
    return values.filter((value) => availableIds.has(String(value.value_index)));
  }

  getCategories(): string[] {
    const root = getAttributeValue(this.product.custom_attributes, "root_categories");
    const links = this.product.extension_attributes?.category_links ?? [];
    return [root, ...links.map((link) => link.category_id)].map(ProductHelper.getCategoryNameById);
  }

  /** Joins the category names for analytics, but leaves out names that would make the text too long. */
  getCategoryName(): string {
    let path = "";
    for (const name of this.getCategories()) {
      if (path.length + name.length <= MAX_CATEGORY_PATH_LENGTH) path += path ? `/${name}` : name;
    }
    return path || NOT_AVAILABLE;
  }

  static getCategoryNameById(id: string): string {
    const categories = MemoryGateway.get(MEMORY_GATEWAY.ALL_CATEGORIES) ?? NO_CATEGORIES;
    return findCategory(categories, id)?.name ?? "";
  }

  static getImageUrl(path: string): string {
    return toBackendUrl(path, getAppConfig().mediaSuffix);
  }

  static getDetailImageUrl(path: string): string {
    return toBackendUrl(path, getAppConfig().mediaDetailSuffix);
  }

  /** `sort_order` is the name of a query parameter, and `direction` its value, such as "price_asc". */
  static convertSortData(options?: SortOption[] | null) {
    return (options ?? []).map(({ code, label }) => ({
      sort_order: SORT_LIST_FILTER_FROM_CAT_ID.SORT,
      direction: code,
      title: label,
    }));
  }
}

const HELPER_LIFETIME_MS = 60_000;
const helperCache = new WeakMap<ProductRecord, { helper: ProductHelper; createdAt: number }>();

/**
 * Caches the helper, because many cards and price views need it. The cache expires after a minute, so that the prices
 * of a sale start and end on time.
 */
export function getProductHelper(product: ProductRecord): ProductHelper {
  const now = Date.now();
  const cached = helperCache.get(product);
  if (cached && now - cached.createdAt < HELPER_LIFETIME_MS) return cached.helper;

  const helper = new ProductHelper(product);
  helperCache.set(product, { helper, createdAt: now });
  return helper;
}
