import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { getProductFromCatId, type ProductListing } from "../../../state/product";
import { useLastDefined } from "../base/useLastDefined";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { type ListingState, toListingRequest } from "./listingState";

const NO_FILTERS: FilterItemModel[] = [];

/** Loads a listing, which shows its products until those of another choice have come. */
export function useListing(createInitialState: () => ListingState) {
  const dispatch = useAppDispatch();
  const [opening] = useState(createInitialState);
  /** What the products are asked for by. */
  const [requested, setRequested] = useState<ListingState>();
  const state = requested ?? opening;
  const [isSilent, setSilent] = useState(false);

  const query = requested?.categoryId === undefined ? undefined : toListingRequest(requested);
  const pages = usePages(getProductFromCatId, query, { keepPreviousData: true });
  const { latestPage, error, isLoading } = pages;
  /** What the products on screen answer. */
  const shown = useLastDefined(latestPage && !isLoading && !error ? requested : undefined);
  const filterGroups =
    useLastDefined(latestPage?.filter_groups?.length ? latestPage.filter_groups : undefined) ?? NO_FILTERS;
  /** The last page, once the shopper has asked for more than there is. */
  const [end, setEnd] = useState<ProductListing>();

  useEffect(() => {
    // Others ask there how the latest listing was filtered.
    if (latestPage) dispatch(getProductFromCatId.success(latestPage));
  }, [dispatch, latestPage]);

  const awaited = useRef<(isShown: boolean) => void>(undefined);
  useEffect(() => {
    if (shown === requested) awaited.current?.(true);
  }, [shown, requested]);

  const handleError = useEffectEvent((message: string) => {
    awaited.current?.(false);
    // What is shown stays, and so does what the bar says about it.
    if (shown) setRequested(shown);
    // A page without products says itself that they can't be loaded.
    if (message || shown) DropDownHolder.showErrorAlert(message);
  });
  useEffect(() => {
    if (error) handleError(error.message);
  }, [error]);

  /** Asks for the first page. */
  const load = (next = state, isSilent = false) => {
    setSilent(isSilent);
    setRequested(next);
    if (requested && isSameQuery(next, requested)) pages.reload();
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
    isBusy: isLoading && !isSilent,
    isLoading,
    hasFailed: error !== undefined,
    load,
    /** For who comes back: the products stay where they are, and get the prices of now. */
    refresh: pages.refreshInBackground,
    /** For the filter screen, which stays open until the products of its choice are there. */
    loadAndWait: (next: ListingState) =>
      new Promise<boolean>((resolve) => {
        awaited.current = resolve;
        load(next);
      }),
    loadMore(isSilent = false) {
      setSilent(isSilent);
      if (pages.isEnd) setEnd(latestPage);
      else pages.loadMore();
    },
  };
}

const isSameQuery = (one: ListingState, other: ListingState) =>
  JSON.stringify(toListingRequest(one)) === JSON.stringify(toListingRequest(other));
