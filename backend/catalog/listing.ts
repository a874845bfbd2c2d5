import { escapeHtml } from "../../app/domain/escapeHtml.ts";
import { getPage, type HandlerRequest, type Handlers, toNumber } from "../handler.ts";
import { brands } from "./brands.ts";
import {
  allCategories,
  type Category,
  campaigns,
  departments,
  findCategoryById,
  getCategoryName,
  rootCategory,
} from "./categories.ts";
import { findProducts, putMatchingColorsFirst } from "./findProducts.ts";
import { formatRupiah } from "./formatRupiah.ts";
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

const defaultSortOrder = "relevance";

const sortComparators: Record<string, (one: Product, other: Product) => number> = {
  bestsellers: (one, other) => other.sold - one.sold,
  new: (one, other) => one.daysOld - other.daysOld,
  price_asc: (one, other) => one.finalPrice - other.finalPrice,
  price_desc: (one, other) => other.finalPrice - one.finalPrice,
  saving: (one, other) => getDiscountPercent(other) - getDiscountPercent(one),
};

export const flashSaleBlockId = "90";

/** Sorting by this key separates similar products, and always results in the same order. */
const getShuffleKey = ({ id }: Product) => (id * 7919) % 10_007;

/** Ranges have the form "100000-250000". Either limit can be missing. */
const isInRange = (amount: number, range: string) => {
  const [from, to] = range.split("-");
  return amount >= (Number(from) || 0) && (!to || amount < Number(to));
};

type Query = Record<string, string>;

const allDepartments = "0";

const filterPredicates: Record<string, (product: Product, value: string, query: Query) => boolean> = {
  cat: (product, value) => product.categoryIds.includes(Number(value)),
  brand: (product, value) => product.brand.id === Number(value),
  size: (product, size, { color }) => hasVariantInStock(product, { size, color }),
  color: (product, color, { size }) => hasVariantInStock(product, { size, color }),
  price: (product, value) => isInRange(product.finalPrice, value),
  root_categories: (product, value) => value === allDepartments || product.departmentId === Number(value),
  discount_filter: (product, value) => isInRange(getDiscountPercent(product), value),
  am_is_new: (product, value) => value !== "1" || isNew(product),
  productSearchedIds: (product, value) => product.id === Number(value),
};

const getActiveFilters = (query: Query) =>
  Object.entries(query).filter(([field, value]) => field in filterPredicates && value !== "");

function applyFilters(candidates: Product[], query: Query): Product[] {
  const filters = getActiveFilters(query);
  const matchesFilter = (product: Product, field: string, values: string) =>
    values.split(",").some((value) => filterPredicates[field]?.(product, value, query));
  return candidates.filter((product) => filters.every(([field, values]) => matchesFilter(product, field, values)));
}

type FilterOption = { value: string; title: string };

const brandWithoutStory = "8 Penjuru";

const toFilterOptions = (options: Option[]) => options.map(({ id, label }) => ({ value: String(id), title: label }));
const toCategoryOptions = (categories: Category[]) =>
  categories.map(({ id, name }) => ({ value: String(id), title: name }));

const getChildrenOrSelf = (category: Category) => (category.children.length > 0 ? category.children : [category]);

const priceLimits = [100_000, 250_000, 500_000, 1_000_000];

const priceOptions = [0, ...priceLimits].map((from, index) => {
  const to = priceLimits[index];
  const title = to ? `${formatRupiah(from)} - ${formatRupiah(to)}` : `${formatRupiah(from)} ke atas`;
  return { value: `${from || ""}-${to ?? ""}`, title };
});

const discountOptions = [10, 20, 30, 50].map((from) => ({ value: `${from}-`, title: `${from}% ke atas` }));

function createFilterGroups(query: Query, candidates: Product[], origin: string) {
  /** Counts the products that the shopper would see after choosing an option. Leaves out options without products. */
  const countProducts = (field: string, options: FilterOption[], products = candidates) => {
    // Ignore the group's own filter, so that the shopper can choose further options in the group.
    const available = applyFilters(products, { ...query, [field]: "" });
    return options
      .map(({ value, title }) => {
        const count = available.filter((product) => filterPredicates[field]?.(product, value, query)).length;
        return { value, title: escapeHtml(title), count };
      })
      .filter(({ count }) => count > 0);
  };
  const createGroup = (field: string, title: string, options: FilterOption[]) => ({
    field,
    title,
    values: countProducts(field, options).map((option) => ({ ...option, child: [] })),
  });

  const categoryId = toNumber(query.categoryId ?? query.cat);
  const category = findCategoryById(categoryId);
  const categoryProducts = candidates.filter(({ categoryIds }) => !categoryId || categoryIds.includes(categoryId));
  const countCategories = (categories: Category[]) =>
    countProducts("cat", toCategoryOptions(categories), categoryProducts);
  const categoryOptions = (category ? getChildrenOrSelf(category) : departments).flatMap((subcategory) =>
    countCategories([subcategory]).map((option) => ({
      ...option,
      child: countCategories(getChildrenOrSelf(subcategory)),
    })),
  );
  const brandGroup = createGroup("brand", "Brand", toFilterOptions(brands));
  // "falsh" is the back end's own spelling.
  const flashSaleGroup = { field: "flash", title: "", falshSegmentTime: flashSaleBlockId, values: [] };
  return [
    { field: "cat", title: "Kategori", values: categoryOptions },
    {
      ...brandGroup,
      values: brandGroup.values.map((option) => ({
        ...option,
        banner_image: `${origin}/media/brand/${option.value}-banner.png`,
        brand_content_block_id: option.title === brandWithoutStory ? 0 : option.value,
      })),
    },
    createGroup("size", "Ukuran", toFilterOptions(sizes)),
    createGroup("color", "Warna", toFilterOptions(colors)),
    createGroup("price", "Price", priceOptions),
    createGroup("discount_filter", "Discount", discountOptions),
    createGroup("root_categories", "Divisi", toCategoryOptions(departments)),
    { field: "am_is_new", title: "Produk Terbaru", values: [] },
    ...(categoryId === campaigns.flashSale.id ? [flashSaleGroup] : []),
  ];
}

function getProductListing({ query, origin }: HandlerRequest) {
  // Rejects unknown categories.
  if (query.categoryId) getCategoryName(toNumber(query.categoryId));
  const candidates = query.q ? findProducts(query.q) : products;
  const found = applyFilters(candidates, query);
  const order = query.product_list_order || defaultSortOrder;
  const compare = sortComparators[order];
  // The results of a search are already sorted by relevance.
  if (compare || !query.q) {
    found.sort((one, other) => compare?.(one, other) || getShuffleKey(one) - getShuffleKey(other));
  }
  const size = toNumber(query.limit) || 20;
  const page = toNumber(query.p) || 1;
  return {
    items: putMatchingColorsFirst(getPage(found, page, size), query.q ?? "", query.color).map(toProductRecord),
    total_count: found.length,
    filter_groups: createFilterGroups(query, candidates, origin),
    search_criteria: {
      // The back end reports "price_asc" and "price_desc" as "price", with a direction.
      sort_orders: [{ field: order.replace(/^price_.+/, "price"), direction: order === "price_asc" ? "ASC" : "DESC" }],
      filter_groups: getActiveFilters(query).map(([field, value]) => ({ filters: [{ field, value }] })),
      page_size: size,
      current_page: page,
    },
  };
}

export const listingHandlers = {
  GetProductFromCategory: getProductListing,
  SearchProductFromCategory: getProductListing,
  GetProductFromCatId: getProductListing,
  GetKlevuSortData: () => sortOptions,
  GetSortOptions: () =>
    JSON.stringify({
      default: defaultSortOrder,
      value: Object.fromEntries(sortOptions.map(({ code, label }) => [code, label])),
    }),
  GetAllCategories: () => [rootCategory, ...allCategories.map(({ id, name }) => ({ id, name }))],
} satisfies Handlers;
