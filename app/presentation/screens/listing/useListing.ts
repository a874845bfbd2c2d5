import { useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { useOutcome, useRequest } from "../../../data/useOutcome";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { Product } from "../../../domain/catalog/Product";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import {
  getListFilterFromCatId,
  getProductFromCatId,
  loadMoreProductFromCatId,
  type ProductListing,
} from "../../../state/product";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { type ListingState, pageOf } from "./listingState";

/** The pages that have arrived, and the state of the listing that they belong to. */
type Shown = {
  state: ListingState;
  products: Product[];
  lastPage: number;
  total: number;
  filterGroups: FilterItemModel[];
  /** The order that the back end reports. */
  sortCode?: string;
  /** The shopper asked for more than there is. */
  isEnd: boolean;
};

/** A listing is reloaded without a word, and loaded under a busy sign. */
type Status = "new" | "loading" | "reloading" | "loaded" | "failed";

/**
 * Loads a listing. Each of these screens holds its own products, and takes up the answers to its own requests only:
 * others may be open below it, in other tabs, or be on their way out.
 */
export function useListing(openingState: () => ListingState) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState(openingState);
  const [shown, setShown] = useState<Shown>();
  const [status, setStatus] = useState<Status>("new");
  const awaited = useRef<{ state: ListingState; page: number }>(undefined);

  const takeUp = (answer: ProductListing) => {
    const request = awaited.current;
    if (!request) return;
    awaited.current = undefined;
    setStatus("loaded");
    const { items = [], total_count = 0, filter_groups = [], search_criteria } = answer;
    const earlier = request.page > 1 ? shown : undefined;
    setShown({
      state: request.state,
      products: earlier ? [...earlier.products, ...items] : items,
      lastPage: request.page,
      total: total_count,
      filterGroups: filter_groups.length > 0 ? filter_groups : (earlier?.filterGroups ?? []),
      sortCode: search_criteria?.sort_orders?.[0]?.field,
      isEnd: items.length === 0,
    });
    // The filter screens read them there.
    if (filter_groups.length > 0) dispatch(getListFilterFromCatId(filter_groups));
  };

  const giveUp = ({ message }: APIError) => {
    if (!awaited.current) return;
    awaited.current = undefined;
    setStatus("failed");
    // What is shown stays, and so does what the bar says about it.
    if (shown) setState(shown.state);
    // A page without products says itself that they can't be loaded.
    if (message || shown) DropDownHolder.showErrorAlert(message);
  };

  const outcome = { success: takeUp, error: giveUp };
  const askForFirst = useRequest(getProductFromCatId, outcome);
  const askForMore = useRequest(loadMoreProductFromCatId, outcome);

  const send = (request: { state: ListingState; page: number }, as: Status = "loading") => {
    awaited.current = request;
    setStatus(as);
    const ask = request.page > 1 ? askForMore : askForFirst;
    ask(...pageOf(request.state, request.page));
  };

  /** The back end is asked for one listing at a time: what another one's request has displaced is asked for again. */
  const sendAgain = () => {
    if (awaited.current) send(awaited.current, status);
  };
  const anyEnd = { success: sendAgain, error: sendAgain };
  useOutcome(getProductFromCatId, anyEnd);
  useOutcome(loadMoreProductFromCatId, anyEnd);

  return {
    state,
    shown,
    status,
    /** Changes what the next request asks for. */
    setState,
    /** Asks for the first page. */
    load(next = state, as?: "reloading") {
      setState(next);
      if (next.categoryId !== undefined) send({ state: next, page: 1 }, as);
    },
    loadMore() {
      // What is on its way may replace the products that the next page would follow.
      if (!shown || awaited.current) return;
      if (shown.products.length < shown.total) send({ state: shown.state, page: shown.lastPage + 1 });
      else setShown({ ...shown, isEnd: true });
    },
  };
}
