import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { getCategory } from "../../../state/category";
import { HomeDrawer } from "./HomeDrawer";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

test("loads the menu again when the shopper taps to retry", async () => {
  const promotions = { name: "Promo", link_type: "custom_link", link_type_data: "Promo" };
  const women = { name: "Wanita", link_type: "category", link_type_data: "3", children: [] };
  // The heading "Promo" opens another screen, so the drawer selects "Wanita".
  const menu = { children: [promotions, women] };
  const { store, wrapper } = testShop({
    "GET rest/V1/mega-menus/new-menu-top-mobile": respondInTurn(createErrorResponse(503), menu),
  });
  store.dispatch(getCategory());
  await flushPendingWork();
  await render(<HomeDrawer />, { wrapper });
  await fireEvent.press(screen.getByRole("button", { name: "Coba Lagi" }));
  await act(flushPendingWork);
  expect(screen.getByRole("button", { name: "Semua Kategori Wanita" })).toBeTruthy();
  expect(screen.queryByRole("button", { name: "Coba Lagi" })).toBeNull();
});
