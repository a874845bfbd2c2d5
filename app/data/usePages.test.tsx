import { act, renderHook } from "@testing-library/react-native";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { appEvents } from "../platform/appEvents";
import { getOrderListing } from "../state/customer";
import { inTurn, refusal, settled, testShop } from "./testShop";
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
  await act(settled);
  return {
    shown: () => result.current.items.map(({ entity_id }) => entity_id),
    state: () => result.current,
    press: (...actions: ("loadMore" | "reload" | "renew")[]) =>
      act(async () => {
        for (const action of actions) result.current[action]();
        await settled();
      }),
    choose: async (group: string) => {
      await rerender(group);
      await act(settled);
    },
    pagesAsked: () => requests.map(({ request }) => /current_?page\]?=(\d+)/i.exec(decodeURIComponent(request))?.[1]),
  };
}

test("a page that has failed is asked for again, and one that comes twice stands once", async () => {
  const orders = await openOrders(inTurn(page(5, 4), refusal(500, "Sibuk"), page(4, 3), page(2)));
  await orders.press("loadMore");
  expect([orders.shown(), orders.state().error?.message]).toEqual([[5, 4], "Sibuk"]);
  await orders.press("loadMore");
  await orders.press("loadMore");
  await orders.press("loadMore");
  expect(orders.shown()).toEqual([5, 4, 3, 2]);
  expect(orders.state()).toMatchObject({ isEnd: true, isLoading: false, newest: { total_count: 5 } });
  expect(orders.pagesAsked()).toEqual(["1", "2", "2", "3"]);
});

test("another group begins a new list, also when it can't be loaded", async () => {
  const orders = await openOrders(inTurn(page(5, 4), refusal(500, "Sibuk"), page(9)));
  await orders.choose("waiting");
  expect([orders.shown(), orders.state().error?.message]).toEqual([[], "Sibuk"]);
  await orders.press("loadMore");
  expect(orders.pagesAsked()).toEqual(["1", "1"]);
  await orders.press("reload");
  expect(orders.shown()).toEqual([9]);
});

test("who comes back finds all pages renewed in their place, and the next one when it is asked for meanwhile", async () => {
  const orders = await openOrders(
    inTurn(page(5, 4), page(3, 2), page(6, 5), refusal(500), page(6, 5), page(4, 3), page(2)),
  );
  await orders.press("loadMore");
  await orders.press("renew");
  expect(orders.shown()).toEqual([5, 4, 3, 2]);
  await orders.press("renew", "loadMore");
  expect(orders.shown()).toEqual([6, 5, 4, 3, 2]);
  expect(orders.pagesAsked()).toEqual(["1", "2", "1", "2", "1", "2", "3"]);
});

test("what a lost connection has kept away of a list comes once that is back", async () => {
  const orders = await openOrders(inTurn(refusal(504), page(5, 4), refusal(504), page(5, 4), page(3)));
  const reconnect = () =>
    act(async () => {
      appEvents.emit("reconnection");
      await settled();
    });
  await reconnect();
  expect(orders.shown()).toEqual([5, 4]);
  await orders.press("loadMore");
  await reconnect();
  expect(orders.shown()).toEqual([5, 4, 3]);
  await reconnect();
  expect(orders.pagesAsked()).toEqual(["1", "1", "2", "1", "2"]);
});
