import { fireEvent, render, screen } from "@testing-library/react-native";
import { testShop } from "../../../data/testShop";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { WishlistIcon } from "./WishlistIcon";

test("opens the sign-in with the product when a guest taps the heart, without a request to the back end", async () => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation();
  const { wrapper, sent } = testShop({});
  const product = { id: 7, sku: "A-1", name: "Rok" };
  await render(<WishlistIcon product={product} />, { wrapper });
  await fireEvent.press(screen.getByRole("switch", { name: /Rok/ }));
  expect(navigate).toHaveBeenCalledWith(Routes.Authen, expect.objectContaining({ products: product }));
  expect(sent()).toEqual([]);
});
