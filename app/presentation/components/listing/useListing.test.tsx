import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { createListingState, withSortOrder } from "./listingState";
import { useListing } from "./useListing";

const PRODUCTS = "GET rest/V1/catalog/category/products";

const page = (...ids: number[]) => ({ items: ids.map((id) => ({ id })), total_count: 50 });

async function openListings(response: unknown, ...categories: number[]) {
  const { store, requests } = testShop({ [PRODUCTS]: response });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const listings: (() => ReturnType<typeof useListing>)[] = [];
  for (const catId of categories) {
    const { result } = await renderHook(() => useListing(() => createListingState({ catId })), { wrapper });
    listings.push(() => result.current);
  }
  const ids = (listing = listings[0]) => listing?.().shown?.products.map(({ id }) => id);
  const getQueries = () => requests.map(({ request }) => new URLSearchParams(request.split("?")[1]));
  return { listings, ids, getQueries };
}

test("loads two listings at the same time, each with its own products", async () => {
  const byCategory = ({ request }: { request: string }) => page(request.includes("cat=30") ? 1 : 2);
  const { listings, ids } = await openListings(byCategory, 30, 40);
  await act(async () => {
    for (const listing of listings) listing().load();
    await flushPendingWork();
  });
  expect(listings.map(ids)).toEqual([[1], [2]]);
});

test("doesn't load the next page while the first page of another sort order is loading", async () => {
  const {
    listings: [listing],
    ids,
  } = await openListings(respondInTurn(page(1, 2), page(2, 1)), 30);
  await act(async () => {
    listing?.().load();
    await flushPendingWork();
  });
  await act(async () => {
    listing?.().load(withSortOrder(createListingState({ catId: 30 }), "price_asc"));
    listing?.().loadMore();
    await flushPendingWork();
  });
  expect(ids()).toEqual([2, 1]);
});

test("keeps the products and the sort order after a failure, and requests the same page at the next tap", async () => {
  const show = jest.spyOn(DropDownHolder, "showErrorAlert");
  const responses = respondInTurn(
    page(1, 2),
    createErrorResponse(500, "Sibuk"),
    page(3),
    createErrorResponse(500, "Sibuk"),
  );
  const {
    listings: [listing],
    ids,
    getQueries,
  } = await openListings(responses, 30);
  const run = (action: "load" | "loadMore") =>
    act(async () => {
      listing?.()[action]();
      await flushPendingWork();
    });
  await run("load");
  await run("loadMore");
  expect(ids()).toEqual([1, 2]);
  expect(show).toHaveBeenCalledWith("Sibuk");
  await run("loadMore");
  expect(ids()).toEqual([1, 2, 3]);
  expect(getQueries().map((query) => query.get("p"))).toEqual(["1", "2", "2"]);

  await act(async () => {
    const { state, load } = listing?.() ?? {};
    if (state) load?.(withSortOrder(state, "price_asc"));
    await flushPendingWork();
  });
  expect([ids(), listing?.().state.selection.product_list_order]).toEqual([[1, 2, 3], "relevance"]);
});

test("sends one request for a repeated choice, and none for a return to the visible products", async () => {
  const pendingResponse = new Promise(() => {});
  const {
    listings: [listing],
    ids,
    getQueries,
  } = await openListings(respondInTurn(page(1, 2), pendingResponse), 30);
  const initialState = createListingState({ catId: 30 });
  const onEnd = jest.fn();
  const show = (state = initialState) =>
    act(async () => {
      void listing?.()
        .loadAndWait({ ...state })
        .then(onEnd);
      await flushPendingWork();
    });
  await show();
  expect(onEnd.mock.calls).toEqual([[true]]);

  await show(withSortOrder(initialState, "price_asc"));
  await show(withSortOrder(initialState, "price_asc"));
  expect([onEnd.mock.calls.length, getQueries().length]).toEqual([1, 2]);
  await show();
  expect(onEnd.mock.calls).toEqual([[true], [true]]);
  expect([ids(), getQueries().length]).toEqual([[1, 2], 2]);
});
