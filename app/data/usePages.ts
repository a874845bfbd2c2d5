import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { PageSize } from "../config/queryConstants";
import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { type End, sendFor } from "./flowRunner";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";
import { useRequestKey } from "./useLoad";
import { useReconnection } from "./useReconnection";

/** What a list shows, and where it stands. Whether there is more is said by `isEnd`, never by the number of items. */
export type Pages<Item, Page = unknown> = {
  items: readonly Item[];
  /** The page that was answered last, with what it says about the whole list. */
  newest?: Page;
  isEnd: boolean;
  error?: APIError;
  isLoading: boolean;
  /** Asks for the next page, and again for what has failed. */
  loadMore: () => void;
  /** Asks for the first page; what is shown stays until it has come. Who asks again doesn't begin the wait anew. */
  reload: () => void;
  /** Asks again for all that is shown, without a busy sign: for a shopper who comes back and looks at a part of it. */
  renew: () => void;
};

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;

type Paged<List> = {
  /** Names the question that was asked last. */
  asked?: string;
  /** Names the question that the pages answer. */
  answered?: string;
  /** As they came: what one of them tells again may be gone from the other once that is renewed. */
  pages: readonly List[];
  lastPage: number;
  isEnd: boolean;
  /** What could not be read. */
  errors: Partial<Record<Part, APIError>>;
  isLoading: boolean;
};

type Options = {
  pageSize?: number;
  /** Under other arguments the list stays as it is until their first page has come. */
  keepsShown?: boolean;
};

/** A first page takes the place of all that is under way; the next one and those shown come side by side. */
type Part = "first" | "next" | "shown";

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
  { pageSize = PageSize.Default, keepsShown = false }: Options = {},
): Pages<ItemOf<List>, List> {
  const dispatch = useAppDispatch();
  const [paged, setPaged] = useState<Paged<List>>(NO_PAGES);
  const key = useRequestKey(request, [args]);
  const latest = useLatest({ key, args, paged });
  const id = request.options.list?.idField ?? "id";
  /** Each first page begins another set: what was under way before it counts no longer. */
  const awaited = useRef(new Set<Part>());

  const ask = useCallback(
    async (wanted: Part) => {
      const { key, args, paged } = latest.current;
      const part = paged.answered === key ? wanted : "first";
      const isComing = awaited.current.has("first") || awaited.current.has(part);
      if (key === undefined || isComing || (part === "next" && paged.isEnd)) return;
      if (part === "first") awaited.current = new Set();
      const parts = awaited.current.add(part);
      const isLoading = part !== "shown" || parts.size > 1;
      setPaged((current) => {
        // What else could not be read is still missing, or old.
        const { [part]: _own, ...others } = current.errors;
        return { ...current, asked: key, errors: part === "first" ? {} : others, isLoading };
      });
      const shown = part === "shown" ? paged.pages : [];
      const found: List[] = [];
      const count = (pages: readonly List[]) => itemsOf(pages, id).length;
      let currentPage = part === "next" ? paged.lastPage + 1 : 1;
      let size = part === "shown" ? paged.lastPage * pageSize : pageSize;
      let before: number;
      let end: End<List>;
      do {
        before = count(found);
        const payload = { ...args, currentPage, pageSize: size };
        end = await sendFor<List>(dispatch, { request: { type: request.type, payload }, sender: {}, isRead: true });
        if (awaited.current !== parts || end.how === "replaced") return;
        if (end.how === "success") found.push(end.result);
        // A back end may give fewer at once than are shown: the rest comes page by page.
        currentPage = size > pageSize ? Math.floor(count(found) / pageSize) + 1 : currentPage + 1;
        size = pageSize;
      } while (before < count(found) && count(found) < count(shown));
      parts.delete(part);
      setPaged((current) => {
        const ended = { ...current, isLoading: parts.has("next") };
        if (end.how === "failure") return { ...ended, errors: { ...current.errors, [part]: end.error } };
        const earlier = part === "next" ? current.pages : [];
        const later = part === "shown" ? current.pages.slice(shown.length) : [];
        const isEnd = later.length > 0 ? current.isEnd : end.params?.canLoadMore === false;
        const lastPage = part === "shown" ? current.lastPage : currentPage - 1;
        return { ...ended, answered: key, pages: [...earlier, ...found, ...later], lastPage, isEnd };
      });
    },
    [dispatch, latest, request, id, pageSize],
  );

  const retry = useCallback(() => {
    for (const part of Object.keys(latest.current.paged.errors)) void ask(part as Part);
  }, [ask, latest]);
  const actions = useMemo(() => {
    const loadMore = () => {
      retry();
      void ask("next");
    };
    return { loadMore, reload: () => void ask("first"), renew: () => void ask("shown") };
  }, [ask, retry]);

  const [error] = Object.values(paged.errors);
  useReconnection(error, retry);

  useEffect(() => {
    awaited.current = new Set();
    // A choice that has failed, or takes too long, is taken back: what is shown answers the one before.
    if (latest.current.paged.answered !== key) actions.reload();
    else setPaged((current) => ({ ...current, asked: key, errors: {}, isLoading: false }));
  }, [key, latest, actions]);

  const { pages, isEnd }: Paged<List> = keepsShown || paged.answered === key ? paged : NO_PAGES;
  const isAsked = paged.asked === key;
  const isLoading = key !== undefined && (!isAsked || paged.isLoading);
  const items = useMemo(() => itemsOf(pages, id), [pages, id]);
  return { items, newest: pages.at(-1), isEnd, error: isAsked ? error : undefined, isLoading, ...actions };
}

/** Of a record that comes twice the first stays. */
function itemsOf<List extends ListData<unknown>>(pages: readonly List[], id: string) {
  const { getDataArray, transformListData } = DataListTransformation;
  const records = pages.flatMap(getDataArray) as Record<string, unknown>[];
  return getDataArray(transformListData(records, id)) as ItemOf<List>[];
}
