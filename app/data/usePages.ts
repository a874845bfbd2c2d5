import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { PageSize } from "../config/queryConstants";
import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { type RequestOutcome, sendScreenRequest } from "./epicMiddleware";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";
import { useRequestKey } from "./useLoad";
import { useRetryOnReconnect } from "./useRetryOnReconnect";

/** What a list shows, and where it stands. Whether there is more is said by `isEnd`, never by the number of items. */
export type PagedItems<Item, Page = unknown> = {
  items: readonly Item[];
  /** The page that was answered last, with what it says about the whole list. */
  latestPage?: Page;
  isEnd: boolean;
  error?: APIError;
  isLoading: boolean;
  /** Asks for the next page, and again for what has failed. */
  loadMore: () => void;
  /** Asks for the first page; what is shown stays until it has come. Who asks again doesn't begin the wait anew. */
  reload: () => void;
  /** Asks again for all that is shown, without a busy sign: for a shopper who comes back and looks at a part of it. */
  refreshInBackground: () => void;
};

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;

type PagedState<List> = {
  /** Names the question that was asked last. */
  requestedKey?: string;
  /** Names the question that the pages answer. */
  loadedKey?: string;
  /** As they came: what one of them tells again may be gone from the other once that is renewed. */
  pages: readonly List[];
  lastPage: number;
  isEnd: boolean;
  /** What could not be read. */
  errors: Partial<Record<LoadTarget, APIError>>;
  isLoading: boolean;
};

type Options = {
  pageSize?: number;
  /** Under other arguments the list stays as it is until their first page has come. */
  keepPreviousData?: boolean;
};

/** A first page takes the place of all that is under way; the next one and those shown come side by side. */
type LoadTarget = "first" | "next" | "shown";

const NO_PAGES = { pages: [], lastPage: 0, isEnd: false, errors: {}, isLoading: false };

/**
 * A list that one screen reads page by page. `args` are the request's payload without the page; undefined holds the
 * request back, and others begin a new list. A record that comes with two pages stands once. What a lost connection has
 * kept away comes once that is back.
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
  /** Each first page begins another set: what was under way before it counts no longer. */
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
        // What else could not be read is still missing, or old.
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
        // A back end may give fewer at once than are shown: the rest comes page by page.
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
    // A choice that has failed, or takes too long, is taken back: what is shown answers the one before.
    if (latest.current.paged.loadedKey !== key) actions.reload();
    else setPaged((current) => ({ ...current, requestedKey: key, errors: {}, isLoading: false }));
  }, [key, latest, actions]);

  const { pages, isEnd }: PagedState<List> = keepPreviousData || paged.loadedKey === key ? paged : NO_PAGES;
  const isRequested = paged.requestedKey === key;
  const isLoading = key !== undefined && (!isRequested || paged.isLoading);
  const items = useMemo(() => getUniqueItems(pages, id), [pages, id]);
  return { items, latestPage: pages.at(-1), isEnd, error: isRequested ? error : undefined, isLoading, ...actions };
}

/** Of a record that comes twice the first stays. */
function getUniqueItems<List extends ListData<unknown>>(pages: readonly List[], id: string) {
  const { getDataArray, transformListData } = DataListTransformation;
  const records = pages.flatMap(getDataArray) as Record<string, unknown>[];
  return getDataArray(transformListData(records, id)) as ItemOf<List>[];
}
