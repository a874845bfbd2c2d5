import type { SearchBanner } from "../../../domain/catalog/contentRecords";

export function findSearchBanner(banners: readonly SearchBanner[] = [], keyword: string): SearchBanner | undefined {
  const isKeyword = (term: string) => term.toLowerCase() === keyword.toLowerCase();
  const matchingBanners = banners.filter(({ showForTerms }) => showForTerms?.some(isKeyword));
  return matchingBanners.at(-1);
}
