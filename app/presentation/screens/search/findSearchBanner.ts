import type { SearchBanner } from "../../../domain/catalog/contentRecords";

/** If several banners match the keyword, the last one counts. */
export function findSearchBanner(banners: readonly SearchBanner[] = [], keyword: string): SearchBanner | undefined {
  const wanted = keyword.toLowerCase();
  return banners.filter(({ showForTerms }) => showForTerms?.some((term) => term.toLowerCase() === wanted)).at(-1);
}
