import { day, formatInJakartaTime, formatUtcTime } from "../time.ts";
import { createProductDescription } from "./createProductDescription.ts";
import type { Color } from "./options.ts";
import { hasBackView, pictureViews, shirtOfferTitle } from "./productKinds.ts";
import { disabledProducts, getDiscountPercent, isNew, isSoldOut, type Product, type Variant } from "./products.ts";

export const colorAttributeId = "277";
export const sizeAttributeId = "558";

const optionAttributes = [
  { code: "color", label: "Color", attributeId: colorAttributeId },
  { code: "size", label: "Size", attributeId: sizeAttributeId },
] as const;

/** Returns the variant's colour and size. Some variants only have a colour, and others only have a size. */
export const getVariantOptions = (variant: Variant) =>
  optionAttributes.flatMap((attribute) => {
    const option = variant[attribute.code];
    return option ? { ...attribute, option } : [];
  });

/** Carts and orders describe the chosen variant in this way. */
export const createProductOption = (variant: Variant) => ({
  extension_attributes: {
    configurable_item_options: getVariantOptions(variant).map(({ attributeId, option }) => ({
      option_id: attributeId,
      option_value: option.id,
    })),
  },
});

/** The file name contains the ids that `drawPicture` needs. Its first letters are folders, as in the real back end. */
function getPicturePath(product: Product, color: Color | undefined, view: number) {
  const name = `${product.look.drawing}-${product.id}-${color?.id ?? 0}-${view}.png`;
  return `/${name[0]}/${name[1]}/${name}`;
}

export const getFrontPicturePath = (product: Product, color = product.colors[0]) =>
  getPicturePath(product, color, pictureViews.front);

export function getPicturePaths(product: Product, color = product.colors[0]) {
  const { front, back, closeUp, onColor } = pictureViews;
  const views = hasBackView(product.look) ? [front, back, closeUp, onColor] : [front, closeUp, onColor];
  return views.map((view) => getPicturePath(product, color, view));
}

export const getProductPictureUrl = (origin: string, file: string) => `${origin}/media/catalog/product${file}`;

const formatAmount = (amount: number) => amount.toFixed(6);

/** The shop's editors have saved names with HTML entities, such as "Kaus Supima&reg; Polos". */
export const getSavedName = ({ name }: Product) => name.replaceAll("®", "&reg;").replaceAll("™", "&trade;");

export const toAttribute = (attribute_code: string, value: string | number) => ({
  attribute_code,
  value: String(value),
});

export function getProductOptions({ id: product_id, variants: [variant], colors, sizes }: Product) {
  if (!variant) return [];
  const optionsByCode = { color: colors, size: sizes };
  return getVariantOptions(variant).map(({ code, label, attributeId }, position) => ({
    id: product_id * 2 + position,
    attribute_id: attributeId,
    label,
    position,
    values: optionsByCode[code].map(({ id }) => ({ value_index: id })),
    product_id,
  }));
}

/** The back end escapes these texts, as in "Buy 1 &amp; Get 1". */
function getProductLabels(product: Product) {
  const labels = [];
  const discountPercent = getDiscountPercent(product);
  if (product.promo === shirtOfferTitle) {
    labels.push({ name: "Beli 3 &amp; Hemat", priority: 1, product_label_text: "beli 3 &amp; hemat" });
  }
  if (isNew(product)) labels.push({ name: "New", priority: 1, product_label_text: "new" });
  if (discountPercent > 0) {
    labels.push({ name: "Discount Percent", priority: 2, product_label_text: `${discountPercent}%` });
  }
  return labels;
}

export function toProductRecord(product: Product) {
  const pictures = getPicturePaths(product);
  const created = formatUtcTime(Date.now() - product.daysOld * day);
  return {
    id: product.id,
    sku: product.sku,
    name: getSavedName(product),
    attribute_set_id: 13,
    price: product.price,
    status: disabledProducts.includes(product) ? 2 : 1,
    visibility: 4,
    type_id: product.variants.length > 0 ? "configurable" : "simple",
    created_at: created,
    updated_at: created,
    weight: 1,
    extension_attributes: {
      website_ids: [1],
      category_links: product.subcategoryIds.map((id, position) => ({ position, category_id: String(id) })),
      configurable_product_options: getProductOptions(product),
      configurable_product_links: product.variants.map(({ id }) => id),
      final_price: formatAmount(product.finalPrice),
      is_salable: isSoldOut(product) ? 0 : 1,
      brand_name: product.brand.label,
      show_promo: product.promo ? 1 : 0,
      promo_options: product.promo ? [product.promo] : [],
      show_coupon: 1,
      coupon_item_label: product.promo && product.id % 3 === 0 ? "VOUCHER" : "",
      product_labels: getProductLabels(product),
      recommendation_campaigns: [],
    },
    product_links: [],
    options: [],
    // The shop's editors have hidden the first picture.
    media_gallery_entries: ["/h/i/hidden.png", ...pictures].map((file, position) => ({
      id: product.id * 10 + position,
      media_type: "image",
      label: null,
      position,
      disabled: position === 0,
      types: position === 1 ? ["image", "small_image", "thumbnail"] : [],
      file,
    })),
    tier_prices: [],
    custom_attributes: [
      toAttribute("description", createProductDescription(product)),
      toAttribute("image", pictures[0] ?? ""),
      toAttribute("url_key", getProductUrlKey(product)),
      toAttribute("brand", product.brand.id),
      toAttribute("root_categories", product.departmentId),
      toAttribute("is_returnable", 2),
    ],
  };
}

export const getProductUrlKey = ({ name, sku }: Product) => `${name.toLowerCase().replace(/[^a-z0-9]+/g, "-")}-${sku}`;

/** Each special price ends today. The back end writes the last day as the first second of that day. */
function getSpecialPriceAttributes({ price, finalPrice }: Product) {
  if (finalPrice === price) return [];
  const today = formatInJakartaTime(Date.now()).slice(0, 10);
  return [toAttribute("special_price", formatAmount(finalPrice)), toAttribute("special_to_date", `${today} 00:00:00`)];
}

export const getVariantName = (product: Product, variant: Variant) =>
  [getSavedName(product), ...getVariantOptions(variant).map(({ option }) => option.label)].join(" ");

export function toVariantRecord(product: Product, variant: Variant) {
  const picture = getFrontPicturePath(product, variant.color);
  const options = getVariantOptions(variant);
  return {
    id: variant.id,
    sku: variant.sku,
    name: getVariantName(product, variant),
    attribute_set_id: 13,
    price: product.price,
    status: 1,
    visibility: 1,
    type_id: "simple",
    media_gallery_entries: [
      { id: variant.id, media_type: "image", label: "", position: 1, disabled: false, file: picture },
    ],
    custom_attributes: [
      ...options.map(({ code, option }) => toAttribute(code, option.id)),
      toAttribute("image", picture),
      toAttribute("brand", product.brand.id),
      ...getSpecialPriceAttributes(product),
    ],
  };
}

/** Some of the company's own services send the extension attributes at the top level, and the price as an attribute. */
export function toFlatProductRecord(product: Product) {
  const { extension_attributes, custom_attributes, ...record } = toProductRecord(product);
  const price = toAttribute("minimal_price", product.finalPrice);
  return { ...extension_attributes, ...record, custom_attributes: [...custom_attributes, price] };
}

/** Unlike in listings, the `price` of a product with variants is 0. */
export function toProductRecordWithVariants(product: Product) {
  const record = toProductRecord(product);
  const configurable_products = product.variants.map((variant) => ({
    ...toVariantRecord(product, variant),
    extension_attributes: { is_salable: variant.stock > 0 ? 1 : 0, final_price: formatAmount(product.finalPrice) },
  }));
  return {
    ...record,
    price: configurable_products.length > 0 ? 0 : product.price,
    extension_attributes: { ...record.extension_attributes, configurable_products },
  };
}
