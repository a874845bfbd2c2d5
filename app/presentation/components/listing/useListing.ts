import { useEffect, useEffectEvent, useRef, useState } from "react";
import { SORT_ORDER } from "../../../config/catalogConstants";
import { useAppDispatch } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { DataListTransformation } from "../../../gateway/DataListTransformation";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { getProductFromCatId, type ProductListing } from "../../../state/product";
import { useLastDefined } from "../base/useLastDefined";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { type ListingState, toListingRequest } from "./listingState";

const NO_FILTERS: FilterItemModel[] = [];

type LoadOptions = { isSilent: boolean };

/**
 * Loads a listing. The previous products stay visible until the new ones have arrived:
 * 1. `load` stores the new filters and sort order as `requestedState`. The buttons show them at once, through `state`.
 * 2. Until the response arrives, the old products belong to `visibleState`.
 * 3. Then `visibleState` becomes `requestedState`. After an error, it's the other way round.
 */
export function useListing(createInitialState: () => ListingState) {
  const dispatch = useAppDispatch();
  const [initialState] = useState(createInitialState);
  const [requestedState, setRequestedState] = useState<ListingState>();
  const state = requestedState ?? initialState;
  const [isLatestLoadSilent, setLatestLoadSilent] = useState(false);

  const query = requestedState?.categoryId === undefined ? undefined : toListingRequest(requestedState);
  const pages = usePages(getProductFromCatId, query, { keepPreviousData: true });
  const { items: products, latestPage, isEnd, error, isLoading } = pages;
  // `usePages` reports `isLoading` from the first render with a new query. Otherwise, the old products would count as the
  // requested ones here.
  const isLoaded = latestPage !== undefined && !isLoading && !error;
  const visibleState = useLastDefined(isLoaded ? requestedState : undefined);
  const latestFilters = latestPage?.filter_groups?.length ? latestPage.filter_groups : undefined;
  const filterGroups = useLastDefined(latestFilters) ?? NO_FILTERS;
  /** Set when the shopper tries to load more after the final page. Only then does the list show that it has ended. */
  const [finalPage, setFinalPage] = useState<ProductListing>();

  useEffect(() => {
    if (!latestPage) return;
    const listing = { ...latestPage, ...DataListTransformation.transformListData(products, "id") };
    // `ToogleSwitchNormal` reads the filters of the latest listing. So far, no screen shows that.
    dispatch(getProductFromCatId.success(listing, { canLoadMore: !isEnd }));
  }, [dispatch, latestPage, products, isEnd]);

  const resolveWait = useRef<(isShown: boolean) => void>(undefined);
  useEffect(() => {
    if (visibleState === requestedState) resolveWait.current?.(true);
  }, [visibleState, requestedState]);

  const handleError = useEffectEvent(({ status, message }: APIError) => {
    resolveWait.current?.(false);
    // The old products stay visible, so restore their filters and sort order.
    if (visibleState) setRequestedState(visibleState);
    // Without old products, the screen itself shows the error. An alert only adds something if it has a message, and not
    // for a category that no longer exists.
    if (visibleState || (message && status !== 404)) DropDownHolder.showErrorAlert(message);
  });
  useEffect(() => {
    if (error) handleError(error);
  }, [error]);

  const load = (next = state, { isSilent }: LoadOptions = { isSilent: false }) => {
    setLatestLoadSilent(isSilent);
    setRequestedState(next);
    if (requestedState && isSameQuery(next, requestedState)) pages.reload();
  };

  const reportedSortCode = isLoading ? undefined : latestPage?.search_criteria?.sort_orders?.[0]?.field;
  // The back end can report "price" for "price_asc". Such a code isn't in `SORT_ORDER`.
  const appliedSortCode = Object.values(SORT_ORDER).find((code) => code === reportedSortCode);
  const shown = latestPage &&
    visibleState && {
      state: visibleState,
      products,
      // The back end's total can be missing, or count products that it no longer lists.
      total: products.length > 0 ? latestPage.total_count || products.length : 0,
      filterGroups,
      isEnd: latestPage === finalPage,
    };

  return {
    initialState,
    state,
    shown,
    /** The requested sort order, until the back end reports which one it has applied. */
    sortCode: appliedSortCode ?? String(state.selection.product_list_order ?? ""),
    isBusy: isLoading && !isLatestLoadSilent,
    isLoading,
    hasFailed: error !== undefined,
    load,
    /** Updates the visible products, for example their prices, when the shopper comes back. */
    refresh: pages.refreshInBackground,
    /**
     * Resolves to true when the products are visible, and to false after an error. The filter screen waits for this
     * promise before it closes. `next` must be a new object.
     */
    loadAndWait: (next: ListingState) =>
      new Promise<boolean>((resolve) => {
        resolveWait.current = resolve;
        load(next);
      }),
    loadMore({ isSilent }: LoadOptions = { isSilent: false }) {
      setLatestLoadSilent(isSilent);
      if (pages.isEnd) setFinalPage(latestPage);
      else pages.loadMore();
    },
  };
}

const isSameQuery = (first: ListingState, second: ListingState) =>
  JSON.stringify(toListingRequest(first)) === JSON.stringify(toListingRequest(second));
