import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { ItemOf } from "./createEpic";
import type { RequestOutcome } from "./RequestScheduler";

export type PagedState<List, Args = unknown> = {
  /** Identifies the arguments of the latest request. */
  requestedKey?: string;
  /** Identifies `loadedArgs`, the arguments of the loaded `pages`. */
  loadedKey?: string;
  loadedArgs?: Args;
  /**
   * The responses. After a refresh, one response can contain several pages. An item can be in two responses, if the
   * list has changed between them. `usePages` removes such duplicates.
   */
  pages: readonly List[];
  lastPage: number;
  isEnd: boolean;
  errors: LoadErrors;
  isLoading: boolean;
};

/** What a request loads. "shownPages" refreshes all pages that are already visible. */
export type ListPart = "firstPage" | "nextPage" | "shownPages";

type LoadErrors = Partial<Record<ListPart, APIError>>;

export const NO_PAGES = { pages: [], lastPage: 0, isEnd: false, errors: {}, isLoading: false };

/** Keeps the errors of other parts, because their data is still missing. The first page, however, starts a new list. */
export function getRemainingErrors(errors: LoadErrors, part: ListPart): LoadErrors {
  if (part === "firstPage") return {};
  const { [part]: _cleared, ...otherErrors } = errors;
  return otherErrors;
}

export type FetchPage<List> = (currentPage: number, pageSize: number) => Promise<RequestOutcome<List[]>>;

/**
 * Requests all shown items at once. If the back end limits the page size, the rest is loaded page by page. For example,
 * the list shows 5 pages of 10 items, and the back end sends at most 25 items:
 *
 *     fetchPage(1, 50)    items 1 to 25
 *     fetchPage(3, 10)    items 21 to 30
 *     fetchPage(4, 10)    items 31 to 40
 *     fetchPage(5, 10)    items 41 to 50
 */
export async function fetchShownPages<List extends ListData<unknown>>(
  fetchPage: FetchPage<List>,
  shown: PagedState<List>,
  { pageSize, idField }: { pageSize: number; idField: string },
): Promise<RequestOutcome<List[]>> {
  const countItems = (pages: readonly List[]) => getUniqueItems(pages, idField).length;
  let pages: List[] = [];
  let currentPage = 1;
  let outcome = await fetchPage(currentPage, shown.lastPage * pageSize);
  while (outcome.status === "success") {
    const previousCount = countItems(pages);
    pages = [...pages, ...outcome.result];
    const count = countItems(pages);
    const isComplete = count >= countItems(shown.pages);
    const hasNewItems = count > previousCount;
    if (isComplete || !hasNewItems) return { ...outcome, result: pages };
    const pageOfFirstMissingItem = Math.floor(count / pageSize) + 1;
    // Never request a page twice, even if duplicates lower the count.
    currentPage = Math.max(currentPage + 1, pageOfFirstMissingItem);
    outcome = await fetchPage(currentPage, pageSize);
  }
  return outcome;
}

const getReceivedIds = ({ ids, receivedIds = ids }: ListData<unknown>) => receivedIds.map(String);

/**
 * Requests pages until one contains an item that the list can add, or the list ends. For example, all stores of a page
 * can be closed, and the list doesn't show them.
 */
export async function fetchNewItems<List extends ListData<unknown>>(
  fetchPage: FetchPage<List>,
  list: Pick<PagedState<List>, "pages" | "lastPage">,
  pageSize: number,
): Promise<RequestOutcome<List[]>> {
  const knownIds = new Set(list.pages.flatMap(getReceivedIds));
  const isNew = (id: string | number) => !knownIds.has(String(id));
  let newPages: List[] = [];
  let outcome = await fetchPage(list.lastPage + 1, pageSize);
  while (outcome.status === "success") {
    newPages = [...newPages, ...outcome.result];
    const addsItems = outcome.result.some(({ ids }) => ids.some(isNew));
    const receivedIds = outcome.result.flatMap(getReceivedIds);
    // After the last page, some back ends send it again.
    const isRepeated = receivedIds.length > 0 && !receivedIds.some(isNew);
    const canLoadMore = !isRepeated && outcome.params?.canLoadMore !== false;
    // Some back ends count items that they never send. If a further page is empty, wait until the shopper scrolls on.
    const isStillEmpty = receivedIds.length === 0 && newPages.length > 1;
    if (addsItems || !canLoadMore || isStillEmpty) return { ...outcome, result: newPages, params: { canLoadMore } };
    for (const id of receivedIds) knownIds.add(id);
    outcome = await fetchPage(list.lastPage + newPages.length + 1, pageSize);
  }
  return outcome;
}

/** A refresh replaces the first `refreshedPageCount` entries of `list.pages`. The others were loaded meanwhile. */
export function mergePages<List, Args>(
  list: PagedState<List, Args>,
  part: ListPart,
  { pages, isEnd, refreshedPageCount }: { pages: readonly List[]; isEnd: boolean; refreshedPageCount: number },
): PagedState<List, Args> {
  if (part === "firstPage") return { ...list, pages, lastPage: pages.length, isEnd };
  if (part === "nextPage")
    return { ...list, pages: [...list.pages, ...pages], lastPage: list.lastPage + pages.length, isEnd };
  // The part is "shownPages". If the shopper has loaded the next page during the refresh, keep it and its `isEnd`.
  const newerPages = list.pages.slice(refreshedPageCount);
  if (newerPages.length > 0) return { ...list, pages: [...pages, ...newerPages] };
  return { ...list, pages, isEnd };
}

export function getUniqueItems<List extends ListData<unknown>>(pages: readonly List[], idField: string) {
  const { getDataArray, transformListData } = DataListTransformation;
  return getDataArray(transformListData(pages.flatMap(getDataArray), idField)) as ItemOf<List>[];
}
