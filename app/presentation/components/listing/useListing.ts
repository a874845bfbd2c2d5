import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { getProductFromCatId, type ProductListing } from "../../../state/product";
import { useNewest } from "../base/useNewest";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { type ListingState, queryOf } from "./listingState";

const NO_FILTERS: FilterItemModel[] = [];

/** Loads a listing, which shows its products until those of another choice have come. */
export function useListing(openingState: () => ListingState) {
  const dispatch = useAppDispatch();
  const [opening] = useState(openingState);
  /** What the products are asked for by. */
  const [asked, setAsked] = useState<ListingState>();
  const state = asked ?? opening;
  const [isQuiet, setQuiet] = useState(false);

  const query = asked?.categoryId === undefined ? undefined : queryOf(asked);
  const pages = usePages(getProductFromCatId, query, { keepPreviousData: true });
  const { latestPage, error, isLoading } = pages;
  /** What the products on screen answer. */
  const shown = useNewest(latestPage && !isLoading && !error ? asked : undefined);
  const filterGroups =
    useNewest(latestPage?.filter_groups?.length ? latestPage.filter_groups : undefined) ?? NO_FILTERS;
  /** The last page, once the shopper has asked for more than there is. */
  const [end, setEnd] = useState<ProductListing>();

  useEffect(() => {
    // Others ask there how the latest listing was filtered.
    if (latestPage) dispatch(getProductFromCatId.success(latestPage));
  }, [dispatch, latestPage]);

  const awaited = useRef<(isShown: boolean) => void>(undefined);
  useEffect(() => {
    if (shown === asked) awaited.current?.(true);
  }, [shown, asked]);

  const giveUp = useEffectEvent((message: string) => {
    awaited.current?.(false);
    // What is shown stays, and so does what the bar says about it.
    if (shown) setAsked(shown);
    // A page without products says itself that they can't be loaded.
    if (message || shown) DropDownHolder.showErrorAlert(message);
  });
  useEffect(() => {
    if (error) giveUp(error.message);
  }, [error]);

  /** Asks for the first page. */
  const load = (next = state, isQuiet = false) => {
    setQuiet(isQuiet);
    setAsked(next);
    if (asked && isSameQuery(next, asked)) pages.reload();
  };

  return {
    state,
    shown: latestPage &&
      shown && {
        state: shown,
        products: pages.items,
        total: latestPage.total_count ?? 0,
        filterGroups,
        /** The order that the back end reports. */
        sortCode: latestPage.search_criteria?.sort_orders?.[0]?.field,
        /** The shopper asked for more than there is. */
        isEnd: latestPage === end,
      },
    /** A reload without a word shows no busy sign. */
    isBusy: isLoading && !isQuiet,
    isLoading,
    hasFailed: error !== undefined,
    load,
    /** For who comes back: the products stay where they are, and get the prices of now. */
    renew: pages.refreshInBackground,
    /** For the filter screen, which stays open until the products of its choice are there. */
    show: (next: ListingState) =>
      new Promise<boolean>((resolve) => {
        awaited.current = resolve;
        load(next);
      }),
    loadMore(isQuiet = false) {
      setQuiet(isQuiet);
      if (pages.isEnd) setEnd(latestPage);
      else pages.loadMore();
    },
  };
}

const isSameQuery = (one: ListingState, other: ListingState) =>
  JSON.stringify(queryOf(one)) === JSON.stringify(queryOf(other));
