/*
 * Mounts `useLoad` with `getOrderById` in a test shop that has a prepared response for each
 * request, and checks the state that the hook returns as well as the requests that were sent.
 * `openShop` signs a member in before `openScreen` mounts the hook. Responses arrive while pending
 * work is flushed inside `act`, so the tests flush before they read the state.
 */
import { NavigationContainer, useFocusEffect } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render, renderHook } from "@testing-library/react-native";
import { StrictMode } from "react";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { appEvents } from "../platform/appEvents";
import { getOrderById } from "../state/customer";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "./testShop";
import { useLoad } from "./useLoad";

const order = (entity_id: number) => ({ entity_id, items: [] });
const orders = { "GET rest/V1/orders/mine/1": order(1), "GET rest/V1/orders/mine/2": order(2) };

function openShop(responses: Record<string, unknown>) {
  const shop = testShop(responses);
  CustomerHelper.setSignedIn(true);
  const openScreen = async (orderId: number | undefined) => {
    const { result, rerender } = await renderHook((id: number | undefined) => useLoad(getOrderById, id), {
      initialProps: orderId,
      // Strict mode runs effects twice, which must not send two requests.
      wrapper: ({ children }) => <StrictMode>{shop.wrapper({ children })}</StrictMode>,
    });
    await act(flushPendingWork);
    const showOrder = async (id: number) => {
      await rerender(id);
      await act(flushPendingWork);
    };
    return { getState: () => result.current, showOrder };
  };
  return { ...shop, openScreen };
}

test("loads different orders on two screens", async () => {
  const { openScreen, sent } = openShop(orders);
  // Both screens stay mounted, and each has its own sender, so the second request doesn't cancel
  // the first. Screen 1 is awaited first, which fixes the order of `sent()`.
  const [first, second] = [await openScreen(1), await openScreen(2)];
  expect([first.getState().data?.entity_id, second.getState().data?.entity_id]).toEqual([1, 2]);
  expect(sent()).toEqual(Object.keys(orders));
});

test("never shows data that belongs to other arguments or another member", async () => {
  const { openScreen, sent } = openShop({
    ...orders,
    "GET rest/V1/orders/mine/2": respondInTurn(createErrorResponse(500, "Sibuk"), order(2)),
  });
  const { getState, showOrder } = await openScreen(undefined);
  // An undefined id gives no key, so nothing is loading and nothing is sent.
  expect([getState().isLoading, sent()]).toEqual([false, []]);
  await showOrder(1);
  await showOrder(2);
  // The failed load of order 2 must not leave order 1 visible: `reload` drops the old data when
  // the key differs.
  expect(getState()).toMatchObject({ data: undefined, isLoading: false, error: { message: "Sibuk" } });
  await act(async () => {
    getState().reload();
    await flushPendingWork();
  });
  expect(getState().data?.entity_id).toBe(2);

  // Signing out changes the session in the key. The loaded state no longer matches it, so the hook
  // returns no data.
  await act(async () => CustomerHelper.setSignedIn(false));
  expect(getState().data).toBeUndefined();
});

test("loads missing data when the connection is back, but doesn't repeat a rejected request", async () => {
  const { openScreen, sent } = openShop({
    "GET rest/V1/orders/mine/1": respondInTurn(createErrorResponse(504), order(1)),
    "GET rest/V1/orders/mine/2": createErrorResponse(403, "Bukan pesanan kamu"),
  });
  const [first, second] = [await openScreen(1), await openScreen(2)];
  await act(async () => {
    appEvents.emit("reconnection");
    await flushPendingWork();
  });
  expect([first.getState().data?.entity_id, second.getState().error?.message]).toEqual([1, "Bukan pesanan kamu"]);
  // Two requests at opening and the repeated one for order 1 make three.
  expect(sent()).toHaveLength(3);
});

function OrderScreen() {
  // `useFocusEffect` runs again when its callback changes, so `reload` must stay the same function
  // between renders.
  useFocusEffect(useLoad(getOrderById, 1).reload);
  return null;
}

test("sends one request when a screen opens that reloads at each focus", async () => {
  const { sent, wrapper: Shop } = openShop(orders);
  const Stack = createStackNavigator();
  await render(
    <Shop>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Order" component={OrderScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Shop>,
  );
  await act(flushPendingWork);
  // The hook's own effect and the focus effect both call `reload`. The second call finds that the
  // key was just requested, and returns.
  expect(sent()).toHaveLength(1);
});
