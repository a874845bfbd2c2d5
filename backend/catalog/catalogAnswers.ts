import { type Answers, type Call, filterValues, numberOf, pageOf, Refusal, textOf } from "../answer.ts";
import { brands } from "./brands.ts";
import {
  allCategories,
  type Category,
  campaignById,
  campaigns,
  categoryById,
  departments,
  rootCategory,
} from "./categories.ts";
import { men } from "./men.ts";
import { colors, type Option, sizes } from "./options.ts";
import { fullProductRecord, pictureAddress, picturesOf, urlKey, variantRecord } from "./productRecord.ts";
import { isNew, type Product, productById, productBySku, products, variantById, variantBySku } from "./products.ts";

const optionsOf = (options: Option[]) => options.map(({ id, label }) => ({ label, value: String(id) }));
const byLabel = (one: Option, other: Option) => one.label.localeCompare(other.label, "id");

/** More than the house has get made-up names. */
function brandOptions(count: number): Option[] {
  const more = Array.from({ length: Math.max(0, count - brands.length) }, (_none, place) => {
    const { label } = brands[place % brands.length] as Option;
    return { id: 2001 + place, label: `${label} ${Math.floor(place / brands.length) + 2}` };
  });
  return [...brands, ...more].sort(byLabel);
}

function treeOf({ id, name, level, children }: Category): object {
  return { id, name, level, children_data: children.map(treeOf) };
}

/** Divisions and groups have a banner; the sale, men's goods and deeper listings begin with the strip of their neighbours. */
const hasBanner = (id: number, level: number) =>
  id !== rootCategory && id !== campaigns.sale.id && categoryById(id)?.parent !== men.id && level <= 2;

function categoryRecord(id: number) {
  const category = categoryById(id) ?? campaignById(id) ?? (id === rootCategory ? { id, name: "Semua" } : undefined);
  if (!category) throw new Refusal(404, "Kategori tidak ditemukan.");
  const level = categoryById(id)?.level ?? 1;
  const banner = { attribute_code: "image", value: `/media/catalog/category/${id}.png` };
  return {
    id,
    name: category.name,
    level: level + 1,
    custom_attributes: hasBanner(id, level) ? [banner] : [],
    extension_attributes: { convert_description: { children: [] } },
  };
}

function productNamed(id: string): Product {
  const product = productById(numberOf(id));
  if (!product) throw new Refusal(404, "Produk ini sudah tidak tersedia.");
  return product;
}

function findByIds({ query }: Call) {
  const ids = filterValues(query, "entity_id");
  const skus = filterValues(query, "sku");
  const found = ids ? ids.map((id) => productById(Number(id))) : (skus ?? []).map(productBySku);
  const present = [...new Set(found.filter((product) => product !== undefined))];
  return { ...pageOf(present, query), items: present.map(fullProductRecord) };
}

/** Others of the same shelf, then the same brand's. */
function relatedTo(product: Product) {
  const shelf = product.shelves.at(-2) ?? rootCategory;
  const others = products.filter((other) => other.id !== product.id);
  const near = others.filter(({ categories }) => categories.includes(shelf)).slice(0, 10);
  const sameBrand = others.filter((other) => other.brand === product.brand && !near.includes(other)).slice(0, 10);
  return { near, sameBrand };
}

const idsOf = (found: Product[]) => found.map(({ id }) => String(id));

function resolveLink(link: string) {
  const path = link.replace(/^\/+/, "").split("?")[0] ?? "";
  const categoryId = path.match(/^category\/(\d+)$/)?.[1];
  if (categoryId) return { entity_type: "category", entity_id: Number(categoryId) };
  const key =
    path
      .replace(/\.html$/, "")
      .split("/")
      .pop() ?? "";
  const product = products.find((one) => urlKey(one) === key);
  if (product) return { entity_type: "product", entity_id: product.id };
  if (/^mobile-.*-page$/.test(key)) return { entity_type: "cms-page", entity_id: key };
  const slug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, "-");
  const category = allCategories().find(({ name }) => slug(name) === key);
  if (category) return { entity_type: "category", entity_id: category.id };
  throw new Refusal(404, "Halaman tidak ditemukan.");
}

export const catalogAnswers = {
  GetAttributeSet: ({ shop }) => [
    { attribute_code: "brand", options: [{ label: " ", value: "" }, ...optionsOf(brandOptions(shop.brandCount))] },
    { attribute_code: "size", options: optionsOf(sizes) },
    { attribute_code: "color", options: optionsOf(colors) },
  ],
  GetColorAttributeSet: () => colors.map(({ id, hex }) => ({ value: String(id), label: hex })),
  getAppLinkbyUrl: ({ query }) => resolveLink(textOf(query.url)),

  GetCategoryTree: () => ({ id: rootCategory, name: "Semua", level: 1, children_data: departments.map(treeOf) }),
  GetCategoryById: ({ params }) => categoryRecord(numberOf(params.categoryId)),
  GetFeatureCategory: ({ params }) => {
    const category = categoryById(numberOf(params.categoryId));
    return (category?.children ?? []).map(({ id, name }) => ({ category_id: String(id), category_name: name }));
  },

  GetProductLabel: () => [
    {
      products: idsOf(products.filter(isNew)).join(","),
      label_id: 4,
      pos: 1,
      name: "New",
      status: 1,
      cat_style: "background:#11B443;color:#ffffff;",
    },
    {
      products: idsOf(products.filter(({ promo }) => promo !== undefined)).join(","),
      label_id: 5,
      pos: 2,
      name: "Promo",
      status: 1,
      cat_style: "background:#EB0029;color:#ffffff;",
    },
  ],
  SearchProducts: findByIds,
  GetRelatedProducts: ({ params }) => {
    const { near, sameBrand } = relatedTo(productNamed(params.productId ?? ""));
    return [
      { type: "related", ids: idsOf(near) },
      { type: "upsell", ids: idsOf(sameBrand) },
    ];
  },
  GetChildrenProducts: ({ params }) => {
    const product = productBySku(params.sku ?? "");
    return (product?.variants ?? []).map((variant) => variantRecord(product as Product, variant));
  },
  GetProductStockStatus: ({ params }) => {
    const sku = params.sku ?? "";
    const product = productBySku(sku);
    if (!product) throw new Refusal(404, "Produk ini sudah tidak tersedia.");
    // The application takes 0 for unknown and only less for sold out.
    return { qty: (variantBySku(sku)?.stock ?? product.stock) || -1 };
  },
  /** For the product's own page, which shows them as wide as the phone and larger. */
  GetProductImageById: ({ params, origin }) => {
    const id = numberOf(params.productId);
    const product = productById(id);
    if (!product) return [];
    return picturesOf(product, variantById(id)?.color).map((file) => `${pictureAddress(origin, file)}?width=860`);
  },
} satisfies Answers;
