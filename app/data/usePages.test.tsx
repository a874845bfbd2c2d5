import { act, renderHook } from "@testing-library/react-native";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { appEvents } from "../platform/appEvents";
import { getOrderListing } from "../state/customer";
import { errorResponse, flushPendingWork, respondInTurn, type SentRequest, testShop } from "./testShop";
import { usePages } from "./usePages";

const ORDERS = "GET rest/V1/orders/mine";
const page = (...ids: number[]) => ({ items: ids.map((entity_id) => ({ entity_id })), total_count: 5 });

async function openOrders(answer: unknown) {
  const { wrapper, requests } = testShop({ [ORDERS]: answer });
  CustomerHelper.setSignedIn(true);
  const { result, rerender } = await renderHook(
    (searchValue: string) =>
      usePages(getOrderListing, { queryOrder: { customer_id: 5, fieldName: "status", searchValue } }, { pageSize: 2 }),
    { initialProps: "sent", wrapper },
  );
  await act(flushPendingWork);
  return {
    shown: () => result.current.items.map(({ entity_id }) => entity_id),
    state: () => result.current,
    press: (...actions: ("loadMore" | "reload" | "refreshInBackground")[]) =>
      act(async () => {
        for (const action of actions) result.current[action]();
        await flushPendingWork();
      }),
    choose: async (group: string) => {
      await rerender(group);
      await act(flushPendingWork);
    },
    pagesAsked: () => requests.map(({ request }) => /current_?page\]?=(\d+)/i.exec(decodeURIComponent(request))?.[1]),
  };
}

test("a page that has failed is asked for again, and one that comes twice stands once", async () => {
  const orders = await openOrders(respondInTurn(page(5, 4), errorResponse(500, "Sibuk"), page(4, 3), page(2)));
  await orders.press("loadMore");
  expect([orders.shown(), orders.state().error?.message]).toEqual([[5, 4], "Sibuk"]);
  await orders.press("loadMore");
  await orders.press("loadMore");
  await orders.press("loadMore");
  expect(orders.shown()).toEqual([5, 4, 3, 2]);
  expect(orders.state()).toMatchObject({ isEnd: true, isLoading: false, latestPage: { total_count: 5 } });
  expect(orders.pagesAsked()).toEqual(["1", "2", "2", "3"]);
});

test("another group begins a new list, also when it can't be loaded", async () => {
  const orders = await openOrders(respondInTurn(page(5, 4), errorResponse(500, "Sibuk"), page(9)));
  await orders.choose("waiting");
  expect([orders.shown(), orders.state().error?.message]).toEqual([[], "Sibuk"]);
  await orders.press("loadMore", "reload");
  expect(orders.shown()).toEqual([9]);
  expect(orders.pagesAsked()).toEqual(["1", "1", "1"]);
});

/** A back end that returns a limited number of orders at once, and can delay its responses. */
function createOrderBackEnd(most = 9) {
  const held: (() => void)[] = [];
  const book = {
    ids: [9, 8, 7, 6, 5],
    asked: [] as string[],
    isHolding: false,
    answer: ({ request }: SentRequest) => {
      const query = new URLSearchParams(request.split("?")[1]);
      const number = Number(query.get("searchCriteria[current_page]"));
      const size = Number(query.get("searchCriteria[page_size]"));
      book.asked.push(`${size} on page ${number}`);
      const given = Math.min(size, most);
      const found = page(...book.ids.slice((number - 1) * given, number * given));
      return book.isHolding ? new Promise((resolve) => held.push(() => resolve(found))) : found;
    },
    /** Sends the oldest (0) or the newest (-1) delayed response. */
    release: (place: 0 | -1) =>
      act(async () => {
        held.splice(place, 1)[0]?.();
        await flushPendingWork();
      }),
  };
  return book;
}

test.each([
  ["a new order", [10, 9, 8, 7, 6, 5], 9, ["4 on page 1"]],
  ["one that is gone", [9, 7, 6, 5], 9, ["4 on page 1"]],
  ["fewer than before", [9, 7, 6], 9, ["4 on page 1", "2 on page 2"]],
  ["a back end that gives three at most", [10, 9, 8, 7, 6, 5], 3, ["4 on page 1", "2 on page 2"]],
])(
  "who comes back finds all that was shown renewed by one request, and what follows: %s",
  async (_name, now, maxPageSize, asked) => {
    const book = createOrderBackEnd(maxPageSize);
    const orders = await openOrders(book.answer);
    await orders.press("loadMore");
    Object.assign(book, { ids: now, asked: [] });
    await orders.press("refreshInBackground", "refreshInBackground");
    expect([orders.shown(), book.asked]).toEqual([now.slice(0, 4), asked]);
    await orders.press("loadMore");
    expect(orders.shown()).toEqual(now);
  },
);

test.each([
  ["the next page comes first", -1],
  ["the next page comes last", 0],
] as const)("a press doesn't wait for what is being renewed: %s", async (_name, place) => {
  const book = createOrderBackEnd();
  const orders = await openOrders(book.answer);
  await orders.press("loadMore");
  Object.assign(book, { ids: [10, 9, 8, 7, 6, 5], asked: [], isHolding: true });
  await orders.press("refreshInBackground", "loadMore", "loadMore");
  expect(book.asked).toEqual(["4 on page 1", "2 on page 3"]);
  await book.release(place);
  expect([orders.shown(), orders.state().isLoading]).toEqual(place ? [[9, 8, 7, 6, 5], false] : [[10, 9, 8, 7], true]);
  await book.release(0);
  expect([orders.shown(), orders.state().isLoading]).toEqual([book.ids, false]);
});

test("what can't be renewed stays, and a first page takes the place of all that is under way", async () => {
  const { promise, resolve } = Promise.withResolvers();
  const orders = await openOrders(
    respondInTurn(page(5, 4), page(3, 2), errorResponse(500, "Sibuk"), promise, page(6, 5)),
  );
  await orders.press("loadMore");
  await orders.press("refreshInBackground");
  expect([orders.shown(), orders.state().error?.message]).toEqual([[5, 4, 3, 2], "Sibuk"]);
  await orders.press("refreshInBackground", "reload");
  resolve(page(5, 4, 3, 2));
  await orders.press();
  expect(orders.shown()).toEqual([6, 5]);
});

test("what a lost connection has kept away of a list comes once that is back", async () => {
  const orders = await openOrders(
    respondInTurn(errorResponse(504), page(5, 4), errorResponse(504), page(5, 4), page(3)),
  );
  const reconnect = () =>
    act(async () => {
      appEvents.emit("reconnection");
      await flushPendingWork();
    });
  await reconnect();
  expect(orders.shown()).toEqual([5, 4]);
  // A refresh in the background doesn't hide that a page is missing.
  await orders.press("loadMore");
  await orders.press("refreshInBackground");
  expect(orders.state().error).toMatchObject({ status: 504 });
  await reconnect();
  expect(orders.shown()).toEqual([5, 4, 3]);
  await reconnect();
  expect(orders.pagesAsked()).toEqual(["1", "1", "2", "1", "2"]);
});

test("a list that could not be renewed is renewed with the next page, or once the connection is back", async () => {
  const old = [page(5, 4), page(3, 2)];
  const orders = await openOrders(
    respondInTurn(...old, errorResponse(504), errorResponse(504), page(1), page(6, 5, 4, 3, 2)),
  );
  await orders.press("loadMore");
  await orders.press("refreshInBackground");
  await orders.press("loadMore");
  expect([orders.shown(), orders.state().error?.status]).toEqual([[5, 4, 3, 2, 1], 504]);
  await act(async () => {
    appEvents.emit("reconnection");
    await flushPendingWork();
  });
  expect([orders.shown(), orders.state().error]).toEqual([[6, 5, 4, 3, 2], undefined]);
});
