import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { getProductFromCatId, type ProductListing } from "../../../state/product";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { type ListingState, queryOf } from "./listingState";

const NO_FILTERS: FilterItemModel[] = [];

/** Loads a listing, which shows its products until those of another choice have come. */
export function useListing(openingState: () => ListingState) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState(openingState);
  /** What the products are asked for by. */
  const [asked, setAsked] = useState<ListingState>();
  /** What the products on screen answer. */
  const [shown, setShown] = useState<ListingState>();
  const [filterGroups, setFilterGroups] = useState(NO_FILTERS);
  const [isQuiet, setQuiet] = useState(false);
  const [isEnd, setEnd] = useState(false);

  const query = useMemo(() => asked && queryOf(asked), [asked]);
  const pages = usePages(getProductFromCatId, query, { keepsShown: true });
  const { newest, error, isLoading } = pages;

  const awaited = useRef<(isShown: boolean) => void>(undefined);

  const takeUp = useEffectEvent((page: ProductListing) => {
    setShown(asked);
    setEnd(false);
    awaited.current?.(true);
    if (page.filter_groups?.length) setFilterGroups(page.filter_groups);
    // Others ask there how the latest listing was filtered.
    dispatch(getProductFromCatId.success(page));
  });
  useEffect(() => {
    if (newest) takeUp(newest);
  }, [newest]);

  const giveUp = useEffectEvent((message: string) => {
    awaited.current?.(false);
    // What is shown stays, and so does what the bar says about it.
    if (shown) {
      setState(shown);
      setAsked(shown);
    }
    // A page without products says itself that they can't be loaded.
    if (message || shown) DropDownHolder.showErrorAlert(message);
  });
  useEffect(() => {
    if (error) giveUp(error.message);
  }, [error]);

  /** Asks for the first page. */
  const load = (next = state, isQuiet = false) => {
    setState(next);
    setQuiet(isQuiet);
    if (next.categoryId === undefined) return;
    setAsked(next);
    if (asked && isSameQuery(next, asked)) pages.reload();
  };

  return {
    state,
    shown: newest &&
      shown && {
        state: shown,
        products: pages.items,
        total: newest.total_count ?? 0,
        filterGroups,
        /** The order that the back end reports. */
        sortCode: newest.search_criteria?.sort_orders?.[0]?.field,
        /** The shopper asked for more than there is. */
        isEnd,
      },
    /** A reload without a word shows no busy sign. */
    isBusy: isLoading && !isQuiet,
    isLoading,
    hasFailed: error !== undefined,
    load,
    /** For the filter screen, which stays open until the products of its choice are there. */
    show: (next: ListingState) =>
      new Promise<boolean>((resolve) => {
        awaited.current = resolve;
        load(next);
      }),
    loadMore(isQuiet = false) {
      setQuiet(isQuiet);
      if (pages.isEnd) setEnd(true);
      else pages.loadMore();
    },
  };
}

const isSameQuery = (one: ListingState, other: ListingState) =>
  JSON.stringify(queryOf(one)) === JSON.stringify(queryOf(other));
