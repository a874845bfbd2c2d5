import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { testShop } from "../../../data/testShop";
import { NavigationController } from "../../../routing/NavigationController";
import { ItemProductCartView } from "./ItemProductCartView";

const line = { item_id: 1, name: "Rok", qty: 2, price: 75_000, original_price: 100_000, alert_qty: "3" };
const change = ["Hapus Rok", "Kurangi Rok", "Tambah Rok"];

test.each([
  ["an ordinary line", {}, {}, ["Rok", ...change], "Sisa 3"],
  ["a line that costs nothing", { is_free: true }, {}, ["Rok", ...change], "GRATIS"],
  ["a gift", { free_item: true }, {}, [], "GRATIS"],
  ["a sold-out line", {}, { isOutOfStock: true }, ["Hapus Rok", "Lihat barang serupa"], "Rp 100.000"],
  ["a line of an order", {}, { viewOnly: true, onPress: undefined }, [], "Qty: 2"],
])("%s offers what can be done with it", async (_name, fields, props, buttons, text) => {
  await render(
    <Provider store={testShop({}).store}>
      <ItemProductCartView item={{ ...line, ...fields }} onPress={() => {}} {...props} />
    </Provider>,
  );
  const enabled = screen.queryAllByRole("button", { disabled: false });
  expect(enabled.map((button) => button.props.accessibilityLabel ?? "Lihat barang serupa")).toEqual(buttons);
  screen.getByText(text);
});

const ofBrand = { brandPage: true, brandValue: { label: "", value: "31" } };
const ofSize = { size: [{ value: "21", title: "" }] };

test.each([
  ["brand and size", { brand_id: "31", size_id: "21" }, { ...ofBrand, ...ofSize }],
  ["a brand only, like a bag", { brand_id: "31", size_id: "" }, ofBrand],
  ["a size only", { size_id: "21" }, ofSize],
])("what is similar to a sold-out product with %s", async (_name, fields, filters) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReturnValue();
  await render(
    <Provider store={testShop({}).store}>
      <ItemProductCartView item={{ ...line, category_id: "87", ...fields }} isOutOfStock />
    </Provider>,
  );
  await fireEvent.press(screen.getByText("Lihat barang serupa"));
  expect(navigate).toHaveBeenLastCalledWith("ProductListing", { catId: "87", nameCategory: "", ...filters });
});
