// Product listings: filtered, sorted and paged as the query asks.

import { type Answers, type Call, numberOf } from "../answer.ts";
import { brands } from "./brands.ts";
import { allCategories, type Category, campaigns, categoryById, departments, rootCategory } from "./categories.ts";
import { findProducts, inColors } from "./findProducts.ts";
import { colors, type Option, sizes } from "./options.ts";
import { productRecord } from "./productRecord.ts";
import { discountOf, hasPiece, isNew, type Product, products } from "./products.ts";

const sortOptions = [
  { code: "relevance", label: "Relevansi" },
  { code: "bestsellers", label: "Popularitas" },
  { code: "new", label: "Terbaru" },
  { code: "price_asc", label: "Harga Terendah" },
  { code: "price_desc", label: "Harga Tertinggi" },
  { code: "saving", label: "Diskon Tertinggi" },
];

const orders: Record<string, (one: Product, other: Product) => number> = {
  bestsellers: (one, other) => other.sold - one.sold,
  new: (one, other) => one.daysOld - other.daysOld,
  price_asc: (one, other) => one.finalPrice - other.finalPrice,
  price_desc: (one, other) => other.finalPrice - one.finalPrice,
  saving: (one, other) => discountOf(other) - discountOf(one),
};

/** Content block that names the flash sale's times. */
export const flashSegments = "90";

/** A fixed mixture, so that neighbours in a listing differ. */
const mixed = ({ id }: Product) => (id * 7919) % 10_007;

const inRange = (amount: number, range: string) => {
  const [from, to] = range.split("-");
  return amount >= (Number(from) || 0) && (!to || amount < Number(to));
};

type Query = Record<string, string>;

const tests: Record<string, (product: Product, value: string, query: Query) => boolean> = {
  cat: (product, value) => product.categories.includes(Number(value)),
  brand: (product, value) => product.brand.id === Number(value),
  size: (product, size, { color }) => hasPiece(product, { size, color }),
  color: (product, color, { size }) => hasPiece(product, { size, color }),
  price: (product, value) => inRange(product.finalPrice, value),
  root_categories: (product, value) => value === "0" || product.department === Number(value),
  discount_filter: (product, value) => inRange(discountOf(product), value),
  am_is_new: (product, value) => value !== "1" || isNew(product),
  productSearchedIds: (product, value) => product.id === Number(value),
};

const filtersIn = (query: Query) => Object.entries(query).filter(([field, value]) => field in tests && value !== "");

function filtered(found: Product[], query: Query): Product[] {
  const filters = filtersIn(query);
  return found.filter((product) =>
    filters.every(([field, value]) => value.split(",").some((choice) => tests[field]?.(product, choice, query))),
  );
}

type Choice = { value: string; title: string; count: number; child: Omit<Choice, "child">[] };

/** The group's own choices stay on offer, so that a shopper can add another of them. */
function group(
  field: string,
  title: string,
  found: Product[],
  choices: { value: string; title: string }[],
  query: Query = {},
) {
  const values: Choice[] = [];
  for (const choice of choices) {
    const count = found.filter((product) => tests[field]?.(product, choice.value, query)).length;
    if (count > 0) values.push({ ...choice, title: choice.title.replaceAll("&", "&amp;"), count, child: [] });
  }
  return { field, title, values };
}

const choicesOf = (options: Option[]) => options.map(({ id, label }) => ({ value: String(id), title: label }));
const categoryChoices = (categories: Category[]) =>
  categories.map(({ id, name }) => ({ value: String(id), title: name }));

/** Two levels below the category that is listed; a leaf offers itself. */
function categoryGroup(found: Product[], id: number) {
  const category = categoryById(id);
  const parents = category ? (category.children.length > 0 ? category.children : [category]) : departments;
  const shown = group("cat", "Kategori", found, categoryChoices(parents));
  for (const value of shown.values) {
    const children = categoryById(Number(value.value))?.children ?? [];
    const choices =
      children.length > 0
        ? categoryChoices(children)
        : [{ value: value.value, title: value.title.replaceAll("&amp;", "&") }];
    value.child = group("cat", "", found, choices).values.map(({ child: _none, ...rest }) => rest);
  }
  return shown;
}

const rupiah = (amount: number) => `Rp ${amount.toLocaleString("id-ID")}`;
const priceSteps = [100_000, 250_000, 500_000, 1_000_000];

const priceChoices = [0, ...priceSteps].map((from, place) => {
  const to = priceSteps[place];
  const title = to ? `${rupiah(from)} - ${rupiah(to)}` : `${rupiah(from)} ke atas`;
  return { value: `${from || ""}-${to ?? ""}`, title };
});

const discountChoices = [10, 20, 30, 50].map((from) => ({ value: `${from}-`, title: `${from}% ke atas` }));

function filterGroups(query: Query, base: Product[], origin: string) {
  const without = (field: string) => filtered(base, { ...query, [field]: "" });
  const categoryId = numberOf(query.categoryId ?? query.cat);
  const inCategory = without("cat").filter((product) => !categoryId || product.categories.includes(categoryId));
  const brandGroup = group("brand", "Brand", without("brand"), choicesOf(brands));
  return [
    categoryGroup(inCategory, categoryId),
    {
      ...brandGroup,
      values: brandGroup.values.map((value) => ({
        ...value,
        banner_image: `${origin}/media/brand/${value.value}-banner.png`,
        brand_content_block_id: value.value,
      })),
    },
    group("size", "Ukuran", without("size"), choicesOf(sizes), query),
    group("color", "Warna", without("color"), choicesOf(colors), query),
    group("price", "Price", without("price"), priceChoices),
    group("discount_filter", "Discount", without("discount_filter"), discountChoices),
    group("root_categories", "Divisi", without("root_categories"), categoryChoices(departments)),
    { field: "am_is_new", title: "Produk Terbaru", values: [] },
    ...(categoryId === campaigns.flashSale.id
      ? [{ field: "flash", title: "", falshSegmentTime: flashSegments, values: [] }]
      : []),
  ];
}

function list({ query, origin }: Call) {
  const base = query.q ? findProducts(query.q) : products;
  const found = filtered(base, query);
  const order = query.product_list_order || "relevance";
  const compare = orders[order];
  // What a search has found comes in its own order.
  if (compare || !query.q) found.sort((one, other) => compare?.(one, other) || mixed(one) - mixed(other));
  const size = numberOf(query.limit) || 20;
  const page = numberOf(query.p) || 1;
  return {
    items: found
      .slice((page - 1) * size, page * size)
      .map(inColors(query.q ?? "", query.color))
      .map(productRecord),
    total_count: found.length,
    filter_groups: filterGroups(query, base, origin),
    search_criteria: {
      sort_orders: [{ field: order, direction: order === "price_asc" ? "ASC" : "DESC" }],
      filter_groups: filtersIn(query).map(([field, value]) => ({ filters: [{ field, value }] })),
      page_size: size,
      current_page: page,
    },
  };
}

export const listingAnswers = {
  GetProductFromCategory: list,
  SearchProductFromCategory: list,
  GetProductFromCatId: list,
  GetKlevuSortData: () => sortOptions,
  GetSortOptions: () => sortOptions,
  GetAllCategories: () => [
    { id: rootCategory, name: "Semua" },
    ...allCategories().map(({ id, name }) => ({ id, name })),
  ],
} satisfies Answers;
