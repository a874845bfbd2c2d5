import { settings } from "../../config/settings";
import {
  CategorySummary,
  categoryRecord,
  FeaturedCategory,
  type MegaMenuNode,
  megaMenuNodeRecord,
} from "../../domain/catalog/catalogRecords";
import { searchBannersRecord } from "../../domain/catalog/contentRecords";
import type { FilterItemModel } from "../../domain/catalog/Listing";
import { APIGateWay } from "../../gateway/APIGateWay";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { toQueryString } from "../../gateway/queryString";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import type { MegaMenu } from "../../state/category";
import { getString } from "../../theme/getString";
import { defineRepository, get } from "../repository";

const resource = MagentoResource.Category;

const megaMenu = { children: [megaMenuNodeRecord] };

type SortOrders = { default: string; value: Record<string, string> };

function addShowAllEntry(heading: MegaMenuNode): MegaMenuNode {
  if (!heading.children) return heading;
  const { name, link_type, link_type_data, thumbnail } = heading;
  const showAllEntry = {
    name: getString("allOfCategory", { name }),
    link_type,
    link_type_data,
    thumbnail,
    level: 2,
    children: [],
  };
  return { ...heading, children: [showAllEntry, ...heading.children] };
}

export const CategoryRepository = defineRepository({
  /** The main menu. Each heading with a list of entries, even an empty one, also gets an entry for all its products. */
  async getCategory(): Promise<MegaMenu> {
    const menu = await transformClass(get(resource.GetCategoryMegaMenus()), megaMenu);
    return { ...menu, children: menu.children?.map(addShowAllEntry) };
  },

  /** The menu of the catalogue screen. */
  getCategoryListing: () => transformClass(get(resource.GetCategoryListingMegaMenus()), megaMenu),
  getCategoryById: (id: number | string) => transformClass(get(resource.GetCategoryById(id)), categoryRecord),
  getFeatureCategory: (id: number | string) =>
    transformClassArray(get(resource.GetFeatureCategory(id)), FeaturedCategory),
  getAllCategories: () => transformClassArray(get(resource.GetAllCategories()), CategorySummary),
  getCategoryTree: () => get<unknown>(resource.GetCategoryTree()),

  async getSortOption(categoryId: number | string, filters: FilterItemModel[] = []) {
    const filterValues = filters.map(({ field, values }) => {
      const uniqueValues = new Set(values.map(({ value }) => value));
      return [field, [...uniqueValues].join(",")];
    });
    const query = toQueryString(Object.fromEntries(filterValues.filter(([, values]) => values)));
    const orders: SortOrders = JSON.parse(await get<string>(resource.GetSortOptions(categoryId, query)));
    return Object.entries(orders.value).map(([key, value]) => ({ key, value, default: key === orders.default }));
  },

  getKlevuSearchBannerData() {
    const path = `klevu-js-v1/klevu-js-api/klevu-${getAppConfig().klevuBannerAppId}-banner.json`;
    return transformClass(new APIGateWay().directLink(`${settings.searchBannerUrl}/${path}`), searchBannersRecord);
  },
});
