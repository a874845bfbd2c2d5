import type { SearchBanner } from "../../../domain/catalog/contentRecords";
import { getCurrentJakartaTime, reformatJakartaTime } from "../../../domain/jakartaTime";

export type BannerPlace = "showOnQuickSearch" | "showOnLandingPage";

/** If several banners match, returns the last one. */
export function findSearchBanner(banners: readonly SearchBanner[] = [], keyword: string, place: BannerPlace) {
  const isKeyword = (term: string) => term.toLowerCase() === keyword.toLowerCase();
  const matchingBanners = banners.filter(
    (banner) => banner.showForTerms?.some(isKeyword) && banner[place] !== false && isCurrentBanner(banner),
  );
  return matchingBanners.at(-1);
}

const SORTABLE_DAY = "YYYYMMDD";

function isCurrentBanner({ startDate, endDate }: SearchBanner): boolean {
  const today = getCurrentJakartaTime().format(SORTABLE_DAY);
  const firstDay = reformatJakartaTime(startDate, SORTABLE_DAY);
  const lastDay = reformatJakartaTime(endDate, SORTABLE_DAY);
  return firstDay <= today && (lastDay === "" || today <= lastDay);
}
