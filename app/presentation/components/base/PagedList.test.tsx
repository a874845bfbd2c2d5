import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { errorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { usePages } from "../../../data/usePages";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { getOrderListing } from "../../../state/customer";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { PagedList } from "./PagedList";

function Orders() {
  const pages = usePages(getOrderListing, { queryOrder: { customer_id: 5, fieldName: "status", searchValue: "sent" } });
  return <PagedList testID="orders" pages={pages} renderItem={({ item }) => <Text>{item.increment_id}</Text>} />;
}

test("a pulled list turns until the answer comes, and a failure is told: the old list looks like a fresh one", async () => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert");
  const { promise, resolve } = Promise.withResolvers();
  const page = { items: [{ entity_id: 1, increment_id: "K-1" }], total_count: 1 };
  const { wrapper } = testShop({
    "GET rest/V1/orders/mine": respondInTurn(page, promise, errorResponse(503, "Sibuk")),
  });
  CustomerHelper.setSignedIn(true);
  await render(<Orders />, { wrapper });
  await act(flushPendingWork);
  const control = () => screen.getByTestId("orders").props.refreshControl.props;
  const pull = () =>
    act(async () => {
      control().onRefresh();
      await flushPendingWork();
    });

  await pull();
  expect(control().refreshing).toBe(true);
  await act(async () => {
    resolve(page);
    await flushPendingWork();
  });
  expect([control().refreshing, showErrorAlert.mock.calls]).toEqual([false, []]);

  await pull();
  expect([control().refreshing, showErrorAlert.mock.calls]).toEqual([false, [["Sibuk"]]]);
  expect(screen.getByText("K-1")).toBeOnTheScreen();
});
