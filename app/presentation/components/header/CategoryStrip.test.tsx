import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { appEvents } from "../../../platform/appEvents";
import { getRecordedCalls } from "../../../platform/recordedCalls";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCategory } from "../../../state/category";
import { CategoryStrip } from "./CategoryStrip";

const heading = (name: string, link_type: string, link_type_data: string) => ({ name, link_type, link_type_data });

const menu = {
  children: [
    heading("Wanita", "category", "3"),
    heading("Promo", "custom_link", "Promo"),
    heading("Akhir Tahun", "cms_page", "akhir-tahun"),
    heading("PROMO", "custom_link", "promo"),
    heading("BRANDS", "custom_link", "brand"),
  ],
};

const tap = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
const isHighlighted = (name: string) => screen.queryByRole("button", { name, selected: true }) !== null;

async function renderMenu() {
  const { store, sent } = testShop({ "GET rest/V1/mega-menus/new-menu-top-mobile": menu });
  store.dispatch(getCategory());
  await flushPendingWork();
  await render(
    <Provider store={store}>
      <CategoryStrip />
    </Provider>,
  );
  return { sent };
}

test("opens the tapped heading, and reports it with the headings tapped before", async () => {
  const { sent } = await renderMenu();
  const navigate = jest.spyOn(NavigationController, "navigate");
  getRecordedCalls().length = 0;

  await tap("Wanita");
  expect(navigate).toHaveBeenLastCalledWith(
    "ProductListing",
    expect.objectContaining({ nameCategory: "Wanita", catId: 3 }),
  );
  await tap("Promo");
  expect(navigate).toHaveBeenLastCalledWith("Promo");
  await tap("Akhir Tahun");
  await act(flushPendingWork);
  expect(navigate).toHaveBeenLastCalledWith("Home");
  expect(sent(/akhir-tahun/)).not.toEqual([]);

  expect(getRecordedCalls().map(({ values }) => values[1])).toMatchObject([
    { eventAction: "Wanita", eventLabel: "PLP Wanita" },
    { eventAction: "Wanita - Promo", eventLabel: "PromoScreen" },
    { eventAction: "Wanita - Promo - Akhir Tahun", eventLabel: "PLP Akhir Tahun" },
  ]);

  await tap("PROMO");
  expect(navigate).toHaveBeenLastCalledWith("Promo");
  await tap("BRANDS");
  expect(navigate).toHaveBeenLastCalledWith(Routes.Brand);
});

test('highlights the tapped heading, except "Promo", until the shopper taps the Home tab', async () => {
  await renderMenu();
  await tap("Wanita");
  await tap("Promo");
  expect(isHighlighted("Wanita")).toBe(true);
  expect(isHighlighted("Promo")).toBe(false);
  await act(() => appEvents.emit("homeTabTap"));
  expect(isHighlighted("Wanita")).toBe(false);
});
