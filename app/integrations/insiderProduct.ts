/*
 * Translates products between the shop and the marketing service. In one direction a product
 * becomes the record that the service is told about; in the other, the products it recommends
 * become the shop's own, wrapped in page content so that they can be shown like a row of a CMS
 * page.
 */
import { CMSItem } from "../domain/catalog/CMSItem";
import { Product, type ProductRecord } from "../domain/catalog/Product";
import { getProductHelper } from "../domain/catalog/ProductHelper";
import type { MarketingProduct, RecommendedProduct } from "../platform/marketing";

/** The marketing service expects "Rp" instead of "IDR". */
export const CURRENCY = "Rp";

/**
 * Fills the image field when a product has no image, so that it is never empty.
 */
const IMAGE_URL_PLACEHOLDER = "image URL";

export function insiderProductFromProduct(product: ProductRecord): MarketingProduct {
  const helper = getProductHelper(product);
  const price = helper.basePriceNumber;
  // A missing original price counts as 0. With an original price of 100000 and a price of 80000,
  // `unitPrice` is 100000 and `salePrice` 80000. Without an original price, `unitPrice` is 80000
  // and `salePrice` is left out, since 80000 is not below 0.
  const originalPrice = product.original_price ?? 0;
  return {
    id: String(product.sku),
    name: product.name ?? "",
    taxonomy: helper.getCategories(),
    imageUrl: helper.imageUrl || IMAGE_URL_PLACEHOLDER,
    unitPrice: originalPrice || price,
    currency: CURRENCY,
    ...(price < originalPrice && { salePrice: price }),
  };
}

/**
 * Assigning onto a real `CMSItem` keeps the defaults and methods of the class, which a plain
 * object would lack.
 */
const createPageNode = (type: string, content: Partial<CMSItem>) => Object.assign(new CMSItem(), { type, ...content });

/**
 * Builds three levels: a row, in it one "products" node, and in that a "product" node for each
 * product. An empty list still gives the outer two.
 */
export function createProductsRow(products: readonly ProductRecord[]): CMSItem {
  const children = products.map((product) => createPageNode("product", { product }));
  return createPageNode("row", { children: [createPageNode("products", { children })] });
}

export const convertToCMSItem = (recommended: readonly RecommendedProduct[]): CMSItem =>
  createProductsRow(recommended.map(toProduct));

function toProduct(recommended: RecommendedProduct): Product {
  const { item_id, name, image_url, in_stock, price, original_price } = recommended;
  const product = new Product();
  // The current price goes here as text, while `price` below holds the original one, so a discount
  // stays recognisable. The assignment below doesn't touch this field.
  product.extension_attributes.final_price = String(price.IDR);
  // `Number` turns a stock flag of true into status 1 and false into 0. The picture goes in as a
  // custom attribute named "image".
  return Object.assign(product, {
    id: Number(item_id),
    name,
    price: original_price.IDR,
    status: Number(in_stock),
    custom_attributes: [{ attribute_code: "image", value: image_url }],
  });
}
