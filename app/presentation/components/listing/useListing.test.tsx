import { act, renderHook } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { selectProductFromCatId } from "../../../state/product";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { createListingState, type ListingState, withSortOrder } from "./listingState";
import { useListing } from "./useListing";

const createPage = (...ids: number[]) => ({ items: ids.map((id) => ({ id })), total_count: 50 });

const initialState = createListingState({ catId: 30 });
const sortedByPrice = withSortOrder(initialState, "price_asc");

function testListings(response: unknown) {
  const { store, wrapper, requests } = testShop({ "GET rest/V1/catalog/category/products": response });
  const openListing = async (state: ListingState) => {
    const { result } = await renderHook(() => useListing(() => state), { wrapper });
    return () => result.current;
  };
  const getQueries = () => requests.map(({ request }) => new URLSearchParams(request.split("?")[1]));
  return { store, openListing, getQueries };
}

type Listing = ReturnType<typeof useListing>;

const getProductIds = ({ shown }: Listing) => shown?.products.map(({ id }) => id);

const actAndWait = (action: () => void) =>
  act(async () => {
    action();
    await flushPendingWork();
  });

test.each([
  ["doesn't count products that the back end no longer lists", { items: [], total_count: 3 }, 0],
  ["counts the products if the back end doesn't", { items: [{ id: 1 }, { id: 2 }] }, 2],
])("%s", async (_name, response, total) => {
  const { openListing } = testListings(response);
  const getListing = await openListing(initialState);
  await actAndWait(() => getListing().load());
  expect(getListing().shown?.total).toBe(total);
});

test("loads two listings at the same time, each with its own products", async () => {
  const { openListing } = testListings(({ request }: { request: string }) =>
    createPage(request.includes("cat=30") ? 1 : 2),
  );
  const getFirst = await openListing(initialState);
  const getSecond = await openListing(createListingState({ catId: 40 }));
  await actAndWait(() => {
    getFirst().load();
    getSecond().load();
  });
  expect([getFirst(), getSecond()].map(getProductIds)).toEqual([[1], [2]]);
});

test("doesn't load the next page while the first page of another sort order is loading", async () => {
  const { openListing } = testListings(respondInTurn(createPage(1, 2), createPage(2, 1)));
  const getListing = await openListing(initialState);
  await actAndWait(() => getListing().load());
  await actAndWait(() => {
    getListing().load(sortedByPrice);
    getListing().loadMore();
  });
  expect(getProductIds(getListing())).toEqual([2, 1]);
});

test("keeps the products and the sort order after a failure, and requests the same page at the next tap", async () => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert");
  const failure = createErrorResponse(500, "Sibuk");
  const responses = respondInTurn(createPage(1, 2), failure, createPage(3), failure);
  const { store, openListing, getQueries } = testListings(responses);
  const getListing = await openListing(initialState);
  await actAndWait(() => getListing().load());
  await actAndWait(() => getListing().loadMore());
  expect(getProductIds(getListing())).toEqual([1, 2]);
  expect(showError).toHaveBeenCalledWith("Sibuk");
  await actAndWait(() => getListing().loadMore());
  expect(getProductIds(getListing())).toEqual([1, 2, 3]);
  expect(selectProductFromCatId(store.getState()).data?.ids).toEqual([1, 2, 3]);
  expect(getQueries().map((query) => query.get("p"))).toEqual(["1", "2", "2"]);

  await actAndWait(() => getListing().load(sortedByPrice));
  expect(getProductIds(getListing())).toEqual([1, 2, 3]);
  expect(getListing().state.selection.product_list_order).toBe("relevance");
});

test("sends one request for a repeated choice, and none for a return to the visible products", async () => {
  const pendingResponse = new Promise(() => {});
  const { openListing, getQueries } = testListings(respondInTurn(createPage(1, 2), pendingResponse));
  const getListing = await openListing(initialState);
  const onEnd = jest.fn();
  // The filter screen creates a new state object for each choice, so copy the state here, too.
  const show = (state: ListingState) =>
    actAndWait(() =>
      getListing()
        .loadAndWait({ ...state })
        .then(onEnd),
    );
  await show(initialState);
  expect(onEnd.mock.calls).toEqual([[true]]);

  await show(sortedByPrice);
  await show(sortedByPrice);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(getQueries()).toHaveLength(2);
  await show(initialState);
  expect(onEnd.mock.calls).toEqual([[true], [true]]);
  expect(getProductIds(getListing())).toEqual([1, 2]);
  expect(getQueries()).toHaveLength(2);
});
