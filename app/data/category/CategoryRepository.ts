import { settings } from "../../config/settings";
import type {
  CategoryRecord,
  CategorySummary,
  FeatureCategory,
  MegaMenuNode,
} from "../../domain/catalog/catalogRecords";
import type { SearchBanners } from "../../domain/catalog/contentRecords";
import type { FilterItemModel } from "../../domain/catalog/Listing";
import { APIGateWay } from "../../gateway/APIGateWay";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { queryText } from "../../gateway/queryText";
import type { MegaMenu } from "../../state/category";
import { get, repository } from "../repository";

const resource = MagentoResource.Category;

/** Labels by code, and the code that holds without a choice. */
type SortOrders = { default: string; value: Record<string, string> };

/** The first entry under each heading of the main menu leads where the heading itself leads. */
function withAllOf(heading: MegaMenuNode): MegaMenuNode {
  if (!heading.children) return heading;
  const { name, link_type, link_type_data, thumbnail } = heading;
  const all = { name: `Semua Kategori ${name}`, link_type, link_type_data, thumbnail, level: 2, children: [] };
  return { ...heading, children: [all, ...heading.children] };
}

export const CategoryRepository = repository({
  async getCategory(): Promise<MegaMenu> {
    const menu = await get<MegaMenu>(resource.GetCategoryMegaMenus());
    return Array.isArray(menu.children) ? { ...menu, children: menu.children.map(withAllOf) } : menu;
  },

  getCategoryListing: () => get<MegaMenu>(resource.GetCategoryListingMegaMenus()),
  getCategoryById: (id: number | string) => get<CategoryRecord>(resource.GetCategoryById(id)),
  getFeatureCategory: (id: number | string) => get<FeatureCategory[]>(resource.GetFeatureCategory(id)),
  getAllCategories: () => get<CategorySummary[]>(resource.GetAllCategories()),
  getCategoryTree: () => get<unknown>(resource.GetCategoryTree()),

  /** How a category can be sorted under these filters. */
  async getSortOption(categoryId: number | string, filters: FilterItemModel[] = []) {
    const picked = filters.map(({ field, values }) => [
      field,
      [...new Set(values.map(({ value }) => value))].join(","),
    ]);
    const query = queryText(Object.fromEntries(picked.filter(([, values]) => values)));
    const orders: SortOrders = JSON.parse(await get<string>(resource.GetSortOptions(categoryId, query)));
    return Object.entries(orders.value).map(([key, value]) => ({ key, value, default: key === orders.default }));
  },

  /** A file that the search service keeps for the shop; it needs no token and gets none. */
  getKlevuSearchBannerData() {
    const file = `klevu-js-v1/klevu-js-api/klevu-${getAppConfig().klevuBannerAppId}-banner.json`;
    return new APIGateWay().directLink<SearchBanners>(`${settings.searchBannerAddress}/${file}`);
  },
});
