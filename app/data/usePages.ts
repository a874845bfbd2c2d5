import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { PageSize } from "../config/queryConstants";
import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { sendScreenRequest } from "./epicMiddleware";
import type { RequestOutcome } from "./RequestScheduler";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";
import { useRequestKey } from "./useLoad";
import { useRetryOnReconnect } from "./useRetryOnReconnect";

/** The number of items doesn't show whether the list is complete, because duplicates are removed. Use `isEnd`. */
export type PagedItems<Item, Page = unknown> = {
  items: readonly Item[];
  /** The last page. Its other fields, such as `total_count`, describe the whole list. */
  latestPage?: Page;
  isEnd: boolean;
  error?: APIError;
  isLoading: boolean;
  /** Loads the next page, and whatever has failed. */
  loadMore: () => void;
  /** Loads the first page again. The items stay until it arrives. Does nothing while a first page is loading. */
  reload: () => void;
  /** Loads all pages again without a loading indicator, for a shopper who returns to the screen. */
  refreshInBackground: () => void;
};

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;

type PagedState<List> = {
  /** Identifies the arguments of the latest request. */
  requestedKey?: string;
  /** Identifies the arguments to which the pages belong. */
  loadedKey?: string;
  /** May contain duplicates, because a refresh can remove a record from one page that is still in another. */
  pages: readonly List[];
  lastPage: number;
  isEnd: boolean;
  errors: Partial<Record<LoadTarget, APIError>>;
  isLoading: boolean;
};

type Options = {
  pageSize?: number;
  /** After the arguments have changed, the old list stays until the new first page arrives. */
  keepPreviousData?: boolean;
};

/** Loading the first page replaces all other requests. The next page and the shown pages can load at the same time. */
type LoadTarget = "first" | "next" | "shown";

const NO_PAGES = { pages: [], lastPage: 0, isEnd: false, errors: {}, isLoading: false };

/**
 * Loads a list page by page for one screen. `args` is the payload without the page. While it is undefined, nothing is
 * requested. Changed arguments start a new list.
 *
 *     const orders = usePages(getOrderListing, { queryOrder });
 *     <PagedList pages={orders} renderItem={…} />
 */
export function usePages<Args extends unknown[], Payload, List extends ListData<unknown>>(
  request: RequestDefinition<Args, Payload, List>,
  args: Omit<NoInfer<Payload>, "currentPage" | "pageSize"> | undefined,
  { pageSize = PageSize.Default, keepPreviousData = false }: Options = {},
): PagedItems<ItemOf<List>, List> {
  const dispatch = useAppDispatch();
  const [paged, setPaged] = useState<PagedState<List>>(NO_PAGES);
  const key = useRequestKey(request, [args]);
  const latest = useLatest({ key, args, paged });
  const id = request.options.list?.idField ?? "id";
  /** Loading a first page replaces this set. Requests that belong to an earlier set ignore their responses. */
  const pendingTargets = useRef(new Set<LoadTarget>());

  const load = useCallback(
    async (requestedTarget: LoadTarget) => {
      const { key, args, paged } = latest.current;
      const target = paged.loadedKey === key ? requestedTarget : "first";
      const isPending = pendingTargets.current.has("first") || pendingTargets.current.has(target);
      if (key === undefined || isPending || (target === "next" && paged.isEnd)) return;
      if (target === "first") pendingTargets.current = new Set();
      const targets = pendingTargets.current.add(target);
      const isLoading = target !== "shown" || targets.size > 1;
      setPaged((current) => {
        // The errors of other requests stay, because their data is still missing or outdated.
        const { [target]: _own, ...others } = current.errors;
        return { ...current, requestedKey: key, errors: target === "first" ? {} : others, isLoading };
      });
      const shown = target === "shown" ? paged.pages : [];
      const loadedPages: List[] = [];
      const count = (pages: readonly List[]) => getUniqueItems(pages, id).length;
      let currentPage = target === "next" ? paged.lastPage + 1 : 1;
      let size = target === "shown" ? paged.lastPage * pageSize : pageSize;
      let before: number;
      let outcome: RequestOutcome<List>;
      do {
        before = count(loadedPages);
        const payload = { ...args, currentPage, pageSize: size };
        outcome = await sendScreenRequest<List>(dispatch, {
          request: { type: request.type, payload },
          sender: {},
          isReadOnly: true,
        });
        if (pendingTargets.current !== targets || outcome.status === "replaced") return;
        if (outcome.status === "success") loadedPages.push(outcome.result);
        // The back end may limit the page size. Then the rest is loaded page by page.
        currentPage = size > pageSize ? Math.floor(count(loadedPages) / pageSize) + 1 : currentPage + 1;
        size = pageSize;
      } while (before < count(loadedPages) && count(loadedPages) < count(shown));
      targets.delete(target);
      setPaged((current) => {
        const ended = { ...current, isLoading: targets.has("next") };
        if (outcome.status === "failure") return { ...ended, errors: { ...current.errors, [target]: outcome.error } };
        const earlier = target === "next" ? current.pages : [];
        const later = target === "shown" ? current.pages.slice(shown.length) : [];
        const isEnd = later.length > 0 ? current.isEnd : outcome.params?.canLoadMore === false;
        const lastPage = target === "shown" ? current.lastPage : currentPage - 1;
        return { ...ended, loadedKey: key, pages: [...earlier, ...loadedPages, ...later], lastPage, isEnd };
      });
    },
    [dispatch, latest, request, id, pageSize],
  );

  const retry = useCallback(() => {
    for (const target of Object.keys(latest.current.paged.errors)) void load(target as LoadTarget);
  }, [load, latest]);
  const actions = useMemo(() => {
    const loadMore = () => {
      retry();
      void load("next");
    };
    return { loadMore, reload: () => void load("first"), refreshInBackground: () => void load("shown") };
  }, [load, retry]);

  const [error] = Object.values(paged.errors);
  useRetryOnReconnect(error, retry);

  useEffect(() => {
    pendingTargets.current = new Set();
    // The shopper has returned to the arguments of the shown list, so there is nothing to load.
    if (latest.current.paged.loadedKey !== key) actions.reload();
    else setPaged((current) => ({ ...current, requestedKey: key, errors: {}, isLoading: false }));
  }, [key, latest, actions]);

  const { pages, isEnd }: PagedState<List> = keepPreviousData || paged.loadedKey === key ? paged : NO_PAGES;
  const isRequested = paged.requestedKey === key;
  const isLoading = key !== undefined && (!isRequested || paged.isLoading);
  const items = useMemo(() => getUniqueItems(pages, id), [pages, id]);
  return { items, latestPage: pages.at(-1), isEnd, error: isRequested ? error : undefined, isLoading, ...actions };
}

function getUniqueItems<List extends ListData<unknown>>(pages: readonly List[], id: string) {
  const { getDataArray, transformListData } = DataListTransformation;
  const records = pages.flatMap(getDataArray) as Record<string, unknown>[];
  return getDataArray(transformListData(records, id)) as ItemOf<List>[];
}
