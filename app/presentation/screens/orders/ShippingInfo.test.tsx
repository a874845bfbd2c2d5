import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import type { Order } from "../../../domain/order/orderRecords";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ShippingInfo } from "./ShippingInfo";

test("shows an error if the stores can't be loaded, and opens the map when the next attempt succeeds", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReturnValue();
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockReturnValue();
  const store = { source_code: "BDG01", name: "Kelvanti Bandung", enabled: true };
  const { wrapper } = testShop({
    "GET rest/V1/inventory/sources/search": respondInTurn(createErrorResponse(500), { items: [store] }),
  });
  const shipping = { method: "clickncollect_clickncollect_BDG01" };
  const order = { extension_attributes: { shipping_assignments: [{ shipping }] } } as Order;
  await render(<ShippingInfo order={order} />, { wrapper });
  await act(flushPendingWork);
  const tapMapLink = async () => {
    await fireEvent.press(screen.getByText("Buka Peta"));
    await act(flushPendingWork);
  };
  await tapMapLink();
  expect(showError).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
  await tapMapLink();
  expect(navigate).toHaveBeenCalledWith(Routes.DetailMap, expect.objectContaining(store));
});
