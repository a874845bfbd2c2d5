import { type HandlerRequest, type Handlers, toNumber } from "../handler.ts";
import { brands } from "./brands.ts";
import {
  type Category,
  campaigns,
  departments,
  findCategoryById,
  getAllCategories,
  rootCategoryId,
} from "./categories.ts";
import { findProducts, putMatchingColorsFirst } from "./findProducts.ts";
import { colors, type Option, sizes } from "./options.ts";
import { toProductRecord } from "./productRecord.ts";
import { getDiscountPercent, hasVariantInStock, isNew, type Product, products } from "./products.ts";

const sortOptions = [
  { code: "relevance", label: "Relevansi" },
  { code: "bestsellers", label: "Popularitas" },
  { code: "new", label: "Terbaru" },
  { code: "price_asc", label: "Harga Terendah" },
  { code: "price_desc", label: "Harga Tertinggi" },
  { code: "saving", label: "Diskon Tertinggi" },
];

const sortComparators: Record<string, (one: Product, other: Product) => number> = {
  bestsellers: (one, other) => other.sold - one.sold,
  new: (one, other) => one.daysOld - other.daysOld,
  price_asc: (one, other) => one.finalPrice - other.finalPrice,
  price_desc: (one, other) => other.finalPrice - one.finalPrice,
  saving: (one, other) => getDiscountPercent(other) - getDiscountPercent(one),
};

/** The content block with the time slots of the flash sale. */
export const flashSaleBlockId = "90";

/** Mixes the products in a fixed order, so that similar products aren't listed next to each other. */
const getShuffleKey = ({ id }: Product) => (id * 7919) % 10_007;

const isInRange = (amount: number, range: string) => {
  const [from, to] = range.split("-");
  return amount >= (Number(from) || 0) && (!to || amount < Number(to));
};

type Query = Record<string, string>;

const filterPredicates: Record<string, (product: Product, value: string, query: Query) => boolean> = {
  cat: (product, value) => product.categoryIds.includes(Number(value)),
  brand: (product, value) => product.brand.id === Number(value),
  size: (product, size, { color }) => hasVariantInStock(product, { size, color }),
  color: (product, color, { size }) => hasVariantInStock(product, { size, color }),
  price: (product, value) => isInRange(product.finalPrice, value),
  root_categories: (product, value) => value === "0" || product.departmentId === Number(value),
  discount_filter: (product, value) => isInRange(getDiscountPercent(product), value),
  am_is_new: (product, value) => value !== "1" || isNew(product),
  productSearchedIds: (product, value) => product.id === Number(value),
};

const getActiveFilters = (query: Query) =>
  Object.entries(query).filter(([field, value]) => field in filterPredicates && value !== "");

function applyFilters(found: Product[], query: Query): Product[] {
  const filters = getActiveFilters(query);
  return found.filter((product) =>
    filters.every(([field, value]) =>
      value.split(",").some((choice) => filterPredicates[field]?.(product, choice, query)),
    ),
  );
}

type FilterChoice = { value: string; title: string; count: number; child: Omit<FilterChoice, "child">[] };

function createFilterGroup(
  field: string,
  title: string,
  found: Product[],
  choices: { value: string; title: string }[],
  query: Query = {},
) {
  const values: FilterChoice[] = [];
  for (const choice of choices) {
    const count = found.filter((product) => filterPredicates[field]?.(product, choice.value, query)).length;
    if (count > 0) values.push({ ...choice, title: choice.title.replaceAll("&", "&amp;"), count, child: [] });
  }
  return { field, title, values };
}

const toFilterChoices = (options: Option[]) => options.map(({ id, label }) => ({ value: String(id), title: label }));
const toCategoryChoices = (categories: Category[]) =>
  categories.map(({ id, name }) => ({ value: String(id), title: name }));

/** Offers two levels of subcategories, or the category itself if it has none. */
function createCategoryFilterGroup(found: Product[], id: number) {
  const category = findCategoryById(id);
  const parents = category ? (category.children.length > 0 ? category.children : [category]) : departments;
  const shown = createFilterGroup("cat", "Kategori", found, toCategoryChoices(parents));
  for (const value of shown.values) {
    const children = findCategoryById(Number(value.value))?.children ?? [];
    const choices =
      children.length > 0
        ? toCategoryChoices(children)
        : [{ value: value.value, title: value.title.replaceAll("&amp;", "&") }];
    value.child = createFilterGroup("cat", "", found, choices).values.map(({ child: _none, ...rest }) => rest);
  }
  return shown;
}

const formatRupiah = (amount: number) => `Rp ${amount.toLocaleString("id-ID")}`;
const priceSteps = [100_000, 250_000, 500_000, 1_000_000];

const priceChoices = [0, ...priceSteps].map((from, index) => {
  const to = priceSteps[index];
  const title = to ? `${formatRupiah(from)} - ${formatRupiah(to)}` : `${formatRupiah(from)} ke atas`;
  return { value: `${from || ""}-${to ?? ""}`, title };
});

const discountChoices = [10, 20, 30, 50].map((from) => ({ value: `${from}-`, title: `${from}% ke atas` }));

function createFilterGroups(query: Query, base: Product[], origin: string) {
  // A filter group ignores its own filter, so that the shopper can choose further values in it.
  const without = (field: string) => applyFilters(base, { ...query, [field]: "" });
  const categoryId = toNumber(query.categoryId ?? query.cat);
  const inCategory = without("cat").filter((product) => !categoryId || product.categoryIds.includes(categoryId));
  const brandGroup = createFilterGroup("brand", "Brand", without("brand"), toFilterChoices(brands));
  return [
    createCategoryFilterGroup(inCategory, categoryId),
    {
      ...brandGroup,
      values: brandGroup.values.map((value) => ({
        ...value,
        banner_image: `${origin}/media/brand/${value.value}-banner.png`,
        brand_content_block_id: value.value,
      })),
    },
    createFilterGroup("size", "Ukuran", without("size"), toFilterChoices(sizes), query),
    createFilterGroup("color", "Warna", without("color"), toFilterChoices(colors), query),
    createFilterGroup("price", "Price", without("price"), priceChoices),
    createFilterGroup("discount_filter", "Discount", without("discount_filter"), discountChoices),
    createFilterGroup("root_categories", "Divisi", without("root_categories"), toCategoryChoices(departments)),
    { field: "am_is_new", title: "Produk Terbaru", values: [] },
    ...(categoryId === campaigns.flashSale.id
      ? [{ field: "flash", title: "", falshSegmentTime: flashSaleBlockId, values: [] }]
      : []),
  ];
}

function getListing({ query, origin }: HandlerRequest) {
  const base = query.q ? findProducts(query.q) : products;
  const found = applyFilters(base, query);
  const order = query.product_list_order || "relevance";
  const compare = sortComparators[order];
  // Search results are already sorted by relevance.
  if (compare || !query.q)
    found.sort((one, other) => compare?.(one, other) || getShuffleKey(one) - getShuffleKey(other));
  const size = toNumber(query.limit) || 20;
  const page = toNumber(query.p) || 1;
  return {
    items: found
      .slice((page - 1) * size, page * size)
      .map(putMatchingColorsFirst(query.q ?? "", query.color))
      .map(toProductRecord),
    total_count: found.length,
    filter_groups: createFilterGroups(query, base, origin),
    search_criteria: {
      sort_orders: [{ field: order, direction: order === "price_asc" ? "ASC" : "DESC" }],
      filter_groups: getActiveFilters(query).map(([field, value]) => ({ filters: [{ field, value }] })),
      page_size: size,
      current_page: page,
    },
  };
}

export const listingHandlers = {
  GetProductFromCategory: getListing,
  SearchProductFromCategory: getListing,
  GetProductFromCatId: getListing,
  GetKlevuSortData: () => sortOptions,
  GetSortOptions: () => sortOptions,
  GetAllCategories: () => [
    { id: rootCategoryId, name: "Semua" },
    ...getAllCategories().map(({ id, name }) => ({ id, name })),
  ],
} satisfies Handlers;
