import { useCallback, useEffect, useRef, useState } from "react";
import { PageSize } from "../config/queryConstants";
import type { ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { Request } from "../state/feature";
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
  /** Asks for the next page, or again for one that has failed. */
  loadMore: () => void;
  /** Asks for the first page; what is shown stays until it has come. Always the same function. */
  reload: () => void;
  /** Asks for all pages again that are shown, for a shopper who comes back and looks at one in their midst. */
  renew: () => void;
};

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;

type Paged<List> = {
  /** Names the question that was asked last. */
  asked?: string;
  /** Names the question that the items answer. */
  answered?: string;
  items: readonly ItemOf<List>[];
  newest?: List;
  lastPage: number;
  isEnd: boolean;
  error?: APIError;
  isLoading: boolean;
};

type Options = {
  pageSize?: number;
  /** Under other arguments the list stays as it is until their first page has come. */
  keepsShown?: boolean;
};

const NO_PAGES = { items: [], lastPage: 0, isEnd: false, isLoading: false };

/**
 * A list that one screen reads page by page. `args` are the request's payload without the page; undefined holds the
 * request back, and others begin a new list. A record that comes with two pages stands once. What a lost connection has
 * kept away comes once that is back.
 *
 *     const orders = usePages(getOrderListing, { queryOrder });
 *     <PagedList pages={orders} renderItem={…} />
 */
export function usePages<Args extends unknown[], Payload, List extends ListData<unknown>>(
  request: Request<Args, Payload, List>,
  args: Omit<NoInfer<Payload>, "currentPage" | "pageSize"> | undefined,
  { pageSize = PageSize.Default, keepsShown = false }: Options = {},
): Pages<ItemOf<List>, List> {
  const dispatch = useAppDispatch();
  const [sender] = useState(() => ({}));
  const [paged, setPaged] = useState<Paged<List>>(NO_PAGES);
  const key = useRequestKey(request, [args]);
  const latest = useLatest({ key, args, paged });
  /** The pages under way: the next one waits for them, a first one takes their place. */
  const awaited = useRef<{ key: string; first: number; last: number; isNew: boolean }>(undefined);

  const ask = useCallback(
    async (first: number, last = first) => {
      const { key, args } = latest.current;
      if (key === undefined) return;
      const asked = { key, first, last, isNew: true };
      awaited.current = asked;
      queueMicrotask(() => {
        asked.isNew = false;
      });
      setPaged((current) => {
        const shown = keepsShown || current.answered === key ? current : NO_PAGES;
        return { ...shown, asked: key, error: undefined, isLoading: true };
      });
      const { more, key: id = "id" } = request.options.list ?? {};
      const pages: List[] = [];
      let end: End<List>;
      do {
        const currentPage = first + pages.length;
        const type = (currentPage > 1 && more) || request.type;
        const payload = { ...args, currentPage, pageSize };
        end = await sendFor<List>(dispatch, { request: { type, payload }, sender, isRead: true });
        if (awaited.current !== asked) return;
        if (end.how === "success") pages.push(end.result);
      } while (end.how === "success" && end.params?.canLoadMore !== false && first + pages.length <= asked.last);
      awaited.current = undefined;
      setPaged((current) => {
        const ended = { ...current, isLoading: false };
        if (end.how === "replaced") return ended;
        if (end.how === "failure") return { ...ended, error: end.error };
        const earlier = first > 1 ? current.items : [];
        const items = pages.reduce((all, page) => joined(all, page, id), earlier);
        const isEnd = end.params?.canLoadMore === false;
        return { ...ended, answered: key, items, newest: end.result, lastPage: first + pages.length - 1, isEnd };
      });
    },
    [dispatch, sender, latest, request, pageSize, keepsShown],
  );

  const reload = useCallback(() => {
    const { current } = awaited;
    // Effects of one drawing that ask for the same page mean one request.
    if (!(current?.isNew && current.first === 1 && current.key === latest.current.key)) void ask(1);
  }, [ask, latest]);

  const loadMore = useCallback(() => {
    const { paged, key } = latest.current;
    if (paged.isEnd || paged.answered !== key) return;
    const next = paged.lastPage + 1;
    if (awaited.current) awaited.current.last = next;
    else void ask(next);
  }, [ask, latest]);

  const renew = useCallback(() => {
    if (!awaited.current) void ask(1, latest.current.paged.lastPage);
  }, [ask, latest]);

  useReconnection(paged.error, () => {
    renew();
    loadMore();
  });

  useEffect(() => {
    // A choice that has failed, or takes too long, is taken back: what is shown answers the one before.
    if (key !== undefined && latest.current.paged.answered === key) {
      awaited.current = undefined;
      setPaged((current) => ({ ...current, asked: key, error: undefined, isLoading: false }));
    } else reload();
  }, [key, latest, reload]);

  const isAsked = paged.asked === key;
  const { items, newest, isEnd, error, ...shown }: Paged<List> = isAsked || keepsShown ? paged : NO_PAGES;
  const isLoading = key !== undefined && (!isAsked || shown.isLoading);
  return { items, newest, isEnd, error, isLoading, loadMore, reload, renew };
}

function joined<List extends ListData<unknown>>(earlier: readonly ItemOf<List>[], page: List, key: string) {
  const idOf = (item: unknown) => String((item as Record<string, unknown>)[key]);
  const known = new Set(earlier.map(idOf));
  const items = page.ids.map((id) => page.byId[id] as ItemOf<List>);
  return [...earlier, ...items.filter((item) => !known.has(idOf(item)))];
}
