import { act, render } from "@testing-library/react-native";
import { flushPendingWork, signInTestMember, testShop } from "../../../data/testShop";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProfile } from "../../../state/customer";
import { OrderListingScreen } from "./OrderListingScreen";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useFocusEffect: () => {},
}));

test("loads the orders only after the profile has loaded", async () => {
  const { store, sent, wrapper } = testShop({ "GET rest/V1/customers/me": { id: 58 } });
  await signInTestMember();
  const route = { params: { orderStatusInfo: { status: "Selesai", status_filter: ["complete"] } } };
  const props = { route } as unknown as ScreenProps<"OrderListing">;
  await render(<OrderListingScreen {...props} />, { wrapper });
  await act(flushPendingWork);
  expect(sent(/orders\/mine/)).toEqual([]);

  await act(async () => {
    store.dispatch(getProfile());
    await flushPendingWork();
  });
  expect(sent(/orders\/mine/).map(decodeURIComponent)).toEqual([expect.stringContaining("[value]=58&")]);
});
