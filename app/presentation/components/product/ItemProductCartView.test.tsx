import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { testShop } from "../../../data/testShop";
import { NavigationController } from "../../../routing/NavigationController";
import { ItemProductCartView } from "./ItemProductCartView";

const cartItem = { item_id: 1, name: "Rok", qty: 2, price: 75_000, original_price: 100_000, alert_qty: "3" };
const editButtons = ["Hapus Rok", "Kurangi jumlah Rok", "Tambah jumlah Rok"];
const similarProducts = "Lihat barang serupa";

test.each([
  ["an ordinary item", {}, {}, ["Rok", ...editButtons], "Sisa 3"],
  ["a free item", { is_free: true }, {}, ["Rok", ...editButtons], "GRATIS"],
  ["a gift", { free_item: true }, {}, [], "GRATIS"],
  ["a sold-out item", {}, { isOutOfStock: true }, ["Hapus Rok", similarProducts], "Rp 100.000"],
  ["an item of an order", {}, { viewOnly: true, onPress: undefined }, [], "Qty: 2"],
])("shows the right buttons and text for %s", async (_name, fields, props, buttons, text) => {
  await render(
    <Provider store={testShop({}).store}>
      <ItemProductCartView item={{ ...cartItem, ...fields }} onPress={() => {}} {...props} />
    </Provider>,
  );
  const enabled = screen.queryAllByRole("button", { disabled: false });
  // Only the button for similar products has no label.
  expect(enabled.map((button) => button.props.accessibilityLabel ?? similarProducts)).toEqual(buttons);
  screen.getByText(text);
});

const brandFilter = { brandPage: true, brandValue: { label: "", value: "31" } };
const sizeFilter = { size: [{ value: "21", title: "" }] };

test.each([
  ["a brand and a size", { brand_id: "31", size_id: "21" }, { ...brandFilter, ...sizeFilter }],
  ["a brand only", { brand_id: "31", size_id: "" }, brandFilter],
  ["a size only", { size_id: "21" }, sizeFilter],
])("opens products similar to a sold-out one with %s", async (_name, fields, filters) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReturnValue();
  await render(
    <Provider store={testShop({}).store}>
      <ItemProductCartView item={{ ...cartItem, category_id: "87", ...fields }} isOutOfStock />
    </Provider>,
  );
  await fireEvent.press(screen.getByText(similarProducts));
  expect(navigate).toHaveBeenLastCalledWith("ProductListing", { catId: "87", nameCategory: "", ...filters });
});
