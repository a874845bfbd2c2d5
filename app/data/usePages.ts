import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { PageSize } from "../config/queryConstants";
import type { ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import type { ItemOf } from "./createEpic";
import { sendScreenRequest } from "./epicMiddleware";
import {
  type FetchPage,
  fetchNewItems,
  fetchShownPages,
  getRemainingErrors,
  getUniqueItems,
  type ListPart,
  mergePages,
  NO_PAGES,
  type PagedState,
} from "./pagedState";
import { useAppDispatch } from "./store";
import { useLatestRef } from "./useLatestRef";
import { useRequestKey } from "./useLoad";
import { useRetryOnReconnect } from "./useRetryOnReconnect";

export type PagedItems<Item, Page = unknown, Args = unknown> = {
  items: readonly Item[];
  /** The arguments to which `items` belong. With `keepPreviousData`, these can be older than the current ones. */
  loadedArgs?: Args;
  /** The last page, for fields that describe the whole list, such as `total_count`. */
  latestPage?: Page;
  /** Whether the list is complete. The number of `items` doesn't show that, because duplicates are removed. */
  isEnd: boolean;
  error?: APIError;
  isLoading: boolean;
  /** Loads the next page, and repeats failed requests. */
  loadMore: () => void;
  /** Loads the first page again. The old items stay visible until the response arrives. */
  reload: () => void;
  /** Loads all pages again without a loading indicator, for example when the shopper returns to the screen. */
  refreshInBackground: () => void;
};

type PageArgs<Payload> = Omit<Payload, "currentPage" | "pageSize">;

type Options = {
  pageSize?: number;
  /** Keeps showing the old list after `args` has changed, until the first page of the new list arrives. */
  keepPreviousData?: boolean;
};

/**
 * Loads a list page by page. `args` is the payload without `currentPage` and `pageSize`. While `args` is undefined, no
 * request is sent. When `args` changes, a new list starts.
 *
 *     const orders = usePages(getOrderListing, { queryOrder });
 *     <PagedList pages={orders} renderItem={…} />
 */
export function usePages<Args extends unknown[], Payload, List extends ListData<unknown>>(
  request: RequestDefinition<Args, Payload, List>,
  args: PageArgs<NoInfer<Payload>> | undefined,
  { pageSize = PageSize.Default, keepPreviousData = false }: Options = {},
): PagedItems<ItemOf<List>, List, PageArgs<Payload>> {
  const dispatch = useAppDispatch();
  const [paged, setPaged] = useState<PagedState<List, PageArgs<Payload>>>(NO_PAGES);
  const key = useRequestKey(request, [args]);
  const latest = useLatestRef({ key, args, paged });
  const { idField = "id", loadMoreType = request.type } = request.options.list ?? {};
  /**
   * The parts of the list that are being loaded. A new list or a reload starts a new set, so that responses to older
   * requests are ignored.
   */
  const pendingParts = useRef(new Set<ListPart>());

  const load = useCallback(
    async (requestedPart: ListPart) => {
      // `before` is the list when the request starts. It can change until the response arrives, so updates use `current`.
      const { key, args, paged: before } = latest.current;
      // If the arguments have changed since the pages were loaded, start with the first page.
      const part = before.loadedKey === key ? requestedPart : "firstPage";
      const isPending = pendingParts.current.has("firstPage") || pendingParts.current.has(part);
      const isComplete = part === "nextPage" && before.isEnd;
      if (key === undefined || isPending || isComplete) return;

      if (part === "firstPage") pendingParts.current = new Set();
      const ownParts = pendingParts.current;
      ownParts.add(part);
      const isOutdated = () => pendingParts.current !== ownParts;
      // A refresh alone shows no loading indicator, because it runs in the background.
      const isLoading = part !== "shownPages" || ownParts.has("nextPage");
      setPaged((current) => {
        const errors = getRemainingErrors(current.errors, part);
        return { ...current, requestedKey: key, errors, isLoading };
      });

      const fetchPage: FetchPage<List> = async (currentPage, size) => {
        const payload = { ...args, currentPage, pageSize: size };
        const outcome = await sendScreenRequest<List>(dispatch, {
          request: { type: currentPage > 1 ? loadMoreType : request.type, payload },
          // With a new sender, the requests of a list don't replace each other.
          sender: {},
          isReadOnly: true,
        });
        if (isOutdated()) return { status: "cancelled" };
        return outcome.status === "success" ? { ...outcome, result: [outcome.result] } : outcome;
      };
      const outcome = await (part === "shownPages"
        ? fetchShownPages(fetchPage, before, { pageSize, idField })
        : fetchNewItems(fetchPage, part === "nextPage" ? before : NO_PAGES, pageSize));
      if (outcome.status === "cancelled") return;

      ownParts.delete(part);
      const isNextPageLoading = ownParts.has("nextPage");
      if (outcome.status === "failure") {
        setPaged((current) => ({
          ...current,
          errors: { ...current.errors, [part]: outcome.error },
          isLoading: isNextPageLoading,
        }));
        return;
      }
      const isEnd = outcome.params?.canLoadMore === false;
      setPaged((current) => {
        const refreshedPageCount = before.pages.length;
        const merged = mergePages(current, part, { pages: outcome.result, isEnd, refreshedPageCount });
        return { ...merged, loadedKey: key, loadedArgs: args, isLoading: isNextPageLoading };
      });
    },
    [dispatch, latest, request, idField, loadMoreType, pageSize],
  );

  const retry = useCallback(() => {
    for (const part of Object.keys(latest.current.paged.errors)) void load(part as ListPart);
  }, [load, latest]);
  const actions = useMemo(() => {
    const loadMore = () => {
      retry();
      void load("nextPage");
    };
    return { loadMore, reload: () => void load("firstPage"), refreshInBackground: () => void load("shownPages") };
  }, [load, retry]);

  const [error] = Object.values(paged.errors);
  useRetryOnReconnect(error, retry);

  useEffect(() => {
    const isLoaded = latest.current.paged.loadedKey === key;
    // If the arguments have changed back before the new list was loaded, the old list is still valid.
    if (isLoaded) setPaged((current) => ({ ...current, requestedKey: key, errors: {}, isLoading: false }));
    else actions.reload();
    return () => {
      pendingParts.current = new Set();
    };
  }, [key, latest, actions]);

  const { pages, isEnd, loadedArgs }: typeof paged = keepPreviousData || paged.loadedKey === key ? paged : NO_PAGES;
  const isRequested = paged.requestedKey === key;
  const isLoading = key !== undefined && (!isRequested || paged.isLoading);
  const items = useMemo(() => getUniqueItems(pages, idField), [pages, idField]);
  const shown = { items, loadedArgs, latestPage: pages.at(-1), isEnd };
  return { ...shown, error: isRequested ? error : undefined, isLoading, ...actions };
}
