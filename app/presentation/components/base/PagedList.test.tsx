import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { usePages } from "../../../data/usePages";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { getOrderListing } from "../../../state/customer";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { PagedList } from "./PagedList";

function Orders() {
  const pages = usePages(getOrderListing, { queryOrder: { customer_id: 5, fieldName: "status", searchValue: "sent" } });
  return <PagedList testID="orders" pages={pages} renderItem={({ item }) => <Text>{item.increment_id}</Text>} />;
}

test("shows the refresh spinner until the response arrives, and an error message if the refresh fails", async () => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert");
  const { promise, resolve } = Promise.withResolvers();
  const page = { items: [{ entity_id: 1, increment_id: "K-1" }], total_count: 1 };
  const { wrapper } = testShop({
    "GET rest/V1/orders/mine": respondInTurn(page, promise, createErrorResponse(500, "Sibuk")),
  });
  CustomerHelper.setSignedIn(true);
  await render(<Orders />, { wrapper });
  await act(flushPendingWork);
  const getRefreshControl = () => screen.getByTestId("orders").props.refreshControl.props;
  const pullDown = () =>
    act(async () => {
      getRefreshControl().onRefresh();
      await flushPendingWork();
    });

  await pullDown();
  expect(getRefreshControl().refreshing).toBe(true);
  await act(async () => {
    resolve(page);
    await flushPendingWork();
  });
  expect([getRefreshControl().refreshing, showErrorAlert.mock.calls]).toEqual([false, []]);

  await pullDown();
  expect([getRefreshControl().refreshing, showErrorAlert.mock.calls]).toEqual([false, [["Sibuk"]]]);
  expect(screen.getByText("K-1")).toBeOnTheScreen();
});
