/*
 * Mounts `usePages` with lists of orders and stores, and checks which items are shown and which
 * pages were requested. Most tests script the responses in the order of the requests, so one
 * request too many or too few shifts the responses that follow. The tests of refreshes with
 * changed orders use `createOrderBackEnd` instead, which cuts pages out of a list that can change
 * and can hold responses back. Actions run inside `act` with a flush, so that the state is settled
 * before it is read.
 */
import { act, renderHook } from "@testing-library/react-native";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { appEvents } from "../platform/appEvents";
import { getOrderListing } from "../state/customer";
import { getStoreLocator } from "../state/storeLocator";
import { createErrorResponse, flushPendingWork, respondInTurn, type SentRequest, testShop } from "./testShop";
import { usePages } from "./usePages";

const ORDERS = "GET rest/V1/orders/mine";
/**
 * `total_count` stays 5 however many ids are passed, so a page can contradict it on purpose.
 */
const page = (...ids: number[]) => ({ items: ids.map((entity_id) => ({ entity_id })), total_count: 5 });

async function openOrders(response: unknown) {
  const { wrapper, requests: sentRequests } = testShop({ [ORDERS]: response });
  CustomerHelper.setSignedIn(true);
  // Each render passes a new `args` object. The request key is made from its JSON, so the list
  // starts again when `searchValue` changes, not at each render.
  const { result, rerender, unmount } = await renderHook(
    (searchValue: string) =>
      usePages(getOrderListing, { queryOrder: { customer_id: 5, fieldName: "status", searchValue } }, { pageSize: 2 }),
    { initialProps: "sent", wrapper },
  );
  await act(flushPendingWork);
  return {
    closeScreen: unmount,
    getShownIds: () => result.current.items.map(({ entity_id }) => entity_id),
    getState: () => result.current,
    // Calls the actions without waiting in between, so that their requests overlap. Without
    // arguments, it just flushes pending work.
    callActions: (...actions: ("loadMore" | "reload" | "refreshInBackground")[]) =>
      act(async () => {
        for (const action of actions) result.current[action]();
        await flushPendingWork();
      }),
    changeGroup: async (group: string) => {
      await rerender(group);
      await act(flushPendingWork);
    },
    requestedPages: () =>
      sentRequests.map(({ request }) => /\[current_page\]=(\d+)/.exec(decodeURIComponent(request))?.[1]),
  };
}

test("loads a failed page again, and shows an order once that two pages contain", async () => {
  // In turn: page 1, a failed page 2, page 2 again with order 4 repeated, and page 3.
  const orders = await openOrders(respondInTurn(page(5, 4), createErrorResponse(500, "Sibuk"), page(4, 3), page(2)));
  await orders.callActions("loadMore");
  expect([orders.getShownIds(), orders.getState().error?.message]).toEqual([[5, 4], "Sibuk"]);
  // `loadMore` first retries the failed page and then asks for the next one, which is the same
  // page and already pending. So page 2 is sent once here.
  await orders.callActions("loadMore");
  await orders.callActions("loadMore");
  // The list is complete by now, so this call sends nothing.
  await orders.callActions("loadMore");
  expect(orders.getShownIds()).toEqual([5, 4, 3, 2]);
  expect(orders.getState()).toMatchObject({ isEnd: true, isLoading: false, latestPage: { total_count: 5 } });
  expect(orders.requestedPages()).toEqual(["1", "2", "2", "3"]);
});

test.each([
  ["leaves out the total number", undefined],
  ["only counts the items of the page", 2],
])("loads all pages, and ends the list at a repeated one, if the back end %s", async (_name, total_count) => {
  const fullPage = (...ids: number[]) => ({ ...page(...ids), total_count });
  // The third page repeats the second. It brings nothing new, which ends the list when the total
  // can't.
  const orders = await openOrders(respondInTurn(fullPage(5, 4), fullPage(3, 2), fullPage(3, 2)));
  // The third call comes after the end of the list and must not send a fourth request.
  for (let count = 1; count <= 3; count++) await orders.callActions("loadMore");
  expect(orders.getShownIds()).toEqual([5, 4, 3, 2]);
  expect(orders.requestedPages()).toEqual(["1", "2", "3"]);
});

test("skips pages whose stores are all closed, also after an error, and ends the list at a repeated one", async () => {
  const storePage = (enabled: boolean, ...codes: string[]) => ({
    items: codes.map((source_code) => ({ source_code, enabled })),
  });
  const [firstPage, openPage, lastPage] = [
    storePage(false, "A", "B"),
    storePage(true, "C", "D"),
    storePage(false, "E", "F"),
  ];
  // Page 1 has no open store, so page 2 follows at once and fails. No page was stored, so the
  // retry starts at page 1 again and reaches the open stores C and D on page 2.
  const responses = [firstPage, createErrorResponse(503), firstPage, openPage, lastPage, lastPage];
  const { wrapper, requests } = testShop({ "GET rest/V1/inventory/sources/storeSearch": respondInTurn(...responses) });
  const { result } = await renderHook(() => usePages(getStoreLocator, {}, { pageSize: 2 }), { wrapper });
  await act(flushPendingWork);
  expect(result.current).toMatchObject({ items: [], error: { status: 503 } });
  // The first pass requests pages 1 and 2 again. The second requests page 3, which has no open
  // store, and page 4, which repeats it and ends the list.
  for (const isEnd of [false, true]) {
    await act(async () => {
      result.current.loadMore();
      await flushPendingWork();
    });
    expect(result.current).toMatchObject({ items: openPage.items, isEnd, isLoading: false });
  }
  const requestedPages = requests.map(({ request }) => /current_page=(\d)/.exec(request)?.[1]);
  expect(requestedPages).toEqual(["1", "2", "1", "2", "3", "4"]);
});

test("requests at most two empty pages at once, although the back end counts more orders", async () => {
  // Each response is empty but claims five orders. Without a limit, the search for a page with
  // items would go on and on.
  const orders = await openOrders(page());
  expect(orders.requestedPages()).toEqual(["1", "2"]);
});

test("requests no further page after the shopper has closed the screen", async () => {
  const { promise, resolve } = Promise.withResolvers();
  const orders = await openOrders(promise);
  // Closing replaces the set of pending parts, so the late response counts as outdated. Otherwise
  // the empty page would lead to a request for page 2.
  await orders.closeScreen();
  resolve(page());
  await flushPendingWork();
  expect(orders.requestedPages()).toEqual(["1"]);
});

test("starts a new list for another group, even if that can't be loaded", async () => {
  const orders = await openOrders(respondInTurn(page(5, 4), createErrorResponse(500, "Sibuk"), page(9)));
  await orders.changeGroup("waiting");
  expect([orders.getShownIds(), orders.getState().error?.message]).toEqual([[], "Sibuk"]);
  // The old list is still the loaded one, so `loadMore` also asks for the first page. `reload`
  // finds that request pending, and one request is sent.
  await orders.callActions("loadMore", "reload");
  expect(orders.getShownIds()).toEqual([9]);
  expect(orders.requestedPages()).toEqual(["1", "1", "1"]);
});

const NO_LIMIT = Number.POSITIVE_INFINITY;

function createOrderBackEnd(maxPageSize = NO_LIMIT) {
  const delayedResponses: (() => void)[] = [];
  const backEnd = {
    ids: [9, 8, 7, 6, 5],
    receivedRequests: [] as string[],
    isDelaying: false,
    // Cuts the page when the request arrives, even if the response is delayed. For example, size 2
    // on page 2 gives `slice(2, 4)`, the orders 7 and 6. A size of 4 with a maximum of 3 gives
    // three orders.
    respond: ({ request }: SentRequest) => {
      const query = new URLSearchParams(request.split("?")[1]);
      const pageNumber = Number(query.get("searchCriteria[current_page]"));
      const pageSize = Number(query.get("searchCriteria[page_size]"));
      backEnd.receivedRequests.push(`${pageSize} on page ${pageNumber}`);
      const actualSize = Math.min(pageSize, maxPageSize);
      const response = page(...backEnd.ids.slice((pageNumber - 1) * actualSize, pageNumber * actualSize));
      return backEnd.isDelaying ? new Promise((resolve) => delayedResponses.push(() => resolve(response))) : response;
    },
    sendDelayedResponse: (which: "oldest" | "newest") =>
      act(async () => {
        // Does nothing if no response is waiting.
        const respond = which === "oldest" ? delayedResponses.shift() : delayedResponses.pop();
        respond?.();
        await flushPendingWork();
      }),
  };
  return backEnd;
}

// Four orders are shown before the refresh, so it asks for four at once. If three arrive, a
// request for two on page 2 fills the gap: 10, 9, 8 and then 8, 7 give 10, 9, 8, 7.
test.each([
  ["a new order", [10, 9, 8, 7, 6, 5], NO_LIMIT, ["4 on page 1"]],
  ["a deleted order", [9, 7, 6, 5], NO_LIMIT, ["4 on page 1"]],
  ["fewer orders than before", [9, 7, 6], NO_LIMIT, ["4 on page 1", "2 on page 2"]],
  ["a back end that sends three at most", [10, 9, 8, 7, 6, 5], 3, ["4 on page 1", "2 on page 2"]],
])(
  "refreshes all shown orders with as few requests as possible, and can load more afterwards: %s",
  async (_name, currentIds, maxPageSize, expectedRequests) => {
    const backEnd = createOrderBackEnd(maxPageSize);
    const orders = await openOrders(backEnd.respond);
    await orders.callActions("loadMore");
    // Changes the object in place, because `respond` reads its fields from there.
    Object.assign(backEnd, { ids: currentIds, receivedRequests: [] });
    // The second refresh is ignored while the first is pending.
    await orders.callActions("refreshInBackground", "refreshInBackground");
    expect([orders.getShownIds(), backEnd.receivedRequests]).toEqual([currentIds.slice(0, 4), expectedRequests]);
    await orders.callActions("loadMore");
    expect(orders.getShownIds()).toEqual(currentIds);
  },
);

// If page 3 arrives first, its orders 6 and 5 join the old 9, 8, 7, 6, and the repeated 6 is
// dropped. If the refresh arrives first, 10, 9, 8, 7 are shown and the next page is still loading.
test.each([
  ["the next page arrives first", "newest", { ids: [9, 8, 7, 6, 5], isLoading: false }],
  ["the next page arrives last", "oldest", { ids: [10, 9, 8, 7], isLoading: true }],
] as const)("loads the next page during a refresh: %s", async (_name, firstResponse, stateAfterFirst) => {
  const backEnd = createOrderBackEnd();
  const orders = await openOrders(backEnd.respond);
  await orders.callActions("loadMore");
  Object.assign(backEnd, { ids: [10, 9, 8, 7, 6, 5], receivedRequests: [], isDelaying: true });
  await orders.callActions("refreshInBackground", "loadMore", "loadMore");
  expect(backEnd.receivedRequests).toEqual(["4 on page 1", "2 on page 3"]);
  const getShownState = () => ({ ids: orders.getShownIds(), isLoading: orders.getState().isLoading });
  await backEnd.sendDelayedResponse(firstResponse);
  expect(getShownState()).toEqual(stateAfterFirst);
  // One response is left, so "oldest" fits both cases.
  await backEnd.sendDelayedResponse("oldest");
  expect(getShownState()).toEqual({ ids: backEnd.ids, isLoading: false });
});

test("keeps the orders after a failed refresh, and ignores the response to a refresh after a reload", async () => {
  const { promise, resolve } = Promise.withResolvers();
  const orders = await openOrders(
    respondInTurn(page(5, 4), page(3, 2), createErrorResponse(500, "Sibuk"), promise, page(6, 5)),
  );
  await orders.callActions("loadMore");
  await orders.callActions("refreshInBackground");
  expect([orders.getShownIds(), orders.getState().error?.message]).toEqual([[5, 4, 3, 2], "Sibuk"]);
  // The refresh takes the held promise and the reload takes the last page. The reload starts a new
  // set of pending parts, which makes the refresh outdated.
  await orders.callActions("refreshInBackground", "reload");
  resolve(page(5, 4, 3, 2));
  await orders.callActions();
  expect(orders.getShownIds()).toEqual([6, 5]);
});

test("loads missing pages when the connection is back", async () => {
  const orders = await openOrders(
    respondInTurn(createErrorResponse(504), page(5, 4), createErrorResponse(504), page(5, 4), page(3)),
  );
  const reconnect = () =>
    act(async () => {
      appEvents.emit("reconnection");
      await flushPendingWork();
    });
  await reconnect();
  expect(orders.getShownIds()).toEqual([5, 4]);
  // The refresh in the background must not hide the error of the missing page.
  await orders.callActions("loadMore");
  // Errors are stored for each part of the list, so a successful refresh leaves the one of the
  // next page in place.
  await orders.callActions("refreshInBackground");
  expect(orders.getState().error).toMatchObject({ status: 504 });
  await reconnect();
  expect(orders.getShownIds()).toEqual([5, 4, 3]);
  // No error is left, so this reconnection repeats nothing.
  await reconnect();
  expect(orders.requestedPages()).toEqual(["1", "1", "2", "1", "2"]);
});

test("repeats a failed refresh with the next page, and when the connection is back", async () => {
  const old = [page(5, 4), page(3, 2)];
  const orders = await openOrders(
    respondInTurn(...old, createErrorResponse(504), createErrorResponse(504), page(1), page(6, 5, 4, 3, 2)),
  );
  await orders.callActions("loadMore");
  await orders.callActions("refreshInBackground");
  // Retries the refresh, which fails again, and loads page 3 with order 1. The new page is added
  // although the refresh failed.
  await orders.callActions("loadMore");
  expect([orders.getShownIds(), orders.getState().error?.status]).toEqual([[5, 4, 3, 2, 1], 504]);
  await act(async () => {
    appEvents.emit("reconnection");
    await flushPendingWork();
  });
  // The refresh replaces the three loaded pages, so order 1 is gone and order 6 is new.
  expect([orders.getShownIds(), orders.getState().error]).toEqual([[6, 5, 4, 3, 2], undefined]);
});
