import { NavigationContainer, useFocusEffect } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render, renderHook } from "@testing-library/react-native";
import { StrictMode } from "react";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { appEvents } from "../platform/appEvents";
import { getOrderById } from "../state/customer";
import { errorResponse, flushPendingWork, respondInTurn, testShop } from "./testShop";
import { useLoad } from "./useLoad";

const order = (entity_id: number) => ({ entity_id, items: [] });
const orders = { "GET rest/V1/orders/mine/1": order(1), "GET rest/V1/orders/mine/2": order(2) };

function openShop(answers: Record<string, unknown>) {
  const shop = testShop(answers);
  CustomerHelper.setSignedIn(true);
  const open = async (first: number | undefined) => {
    const { result, rerender } = await renderHook((id: number | undefined) => useLoad(getOrderById, id), {
      initialProps: first,
      // Strict mode runs effects twice, which must not send two requests.
      wrapper: ({ children }) => <StrictMode>{shop.wrapper({ children })}</StrictMode>,
    });
    await act(flushPendingWork);
    const showOrder = async (id: number) => {
      await rerender(id);
      await act(flushPendingWork);
    };
    return { page: () => result.current, turnTo: showOrder };
  };
  return { ...shop, open };
}

test("two pages that ask for different orders both get their own", async () => {
  const { open, sent } = openShop(orders);
  const [first, second] = [await open(1), await open(2)];
  expect([first.page().data?.entity_id, second.page().data?.entity_id]).toEqual([1, 2]);
  expect(sent()).toEqual(Object.keys(orders));
});

test("a page never shows the answer to another question, nor another member's", async () => {
  const { open, sent } = openShop({
    ...orders,
    "GET rest/V1/orders/mine/2": respondInTurn(errorResponse(500, "Sibuk"), order(2)),
  });
  const { page, turnTo } = await open(undefined);
  expect([page().isLoading, sent()]).toEqual([false, []]);
  await turnTo(1);
  await turnTo(2);
  expect(page()).toMatchObject({ data: undefined, isLoading: false, error: { message: "Sibuk" } });
  await act(async () => {
    page().reload();
    await flushPendingWork();
  });
  expect(page().data?.entity_id).toBe(2);

  await act(async () => CustomerHelper.setSignedIn(false));
  expect(page().data).toBeUndefined();
});

test("what a lost connection has kept away comes once that is back; a refusal stands", async () => {
  const { open, sent } = openShop({
    "GET rest/V1/orders/mine/1": respondInTurn(errorResponse(504), order(1)),
    "GET rest/V1/orders/mine/2": errorResponse(403, "Bukan pesanan kamu"),
  });
  const [first, second] = [await open(1), await open(2)];
  await act(async () => {
    appEvents.emit("reconnection");
    await flushPendingWork();
  });
  expect([first.page().data?.entity_id, second.page().error?.message]).toEqual([1, "Bukan pesanan kamu"]);
  expect(sent()).toHaveLength(3);
});

function OrderPage() {
  useFocusEffect(useLoad(getOrderById, 1).reload);
  return null;
}

test("a page that reloads at each focus asks once when it opens", async () => {
  const { sent, wrapper: Shop } = openShop(orders);
  const Stack = createStackNavigator();
  await render(
    <Shop>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Order" component={OrderPage} />
        </Stack.Navigator>
      </NavigationContainer>
    </Shop>,
  );
  await act(flushPendingWork);
  expect(sent()).toHaveLength(1);
});
