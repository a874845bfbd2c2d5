import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { getString } from "../../../theme/getString";
import { ScreenErrorBoundary } from "./ErrorBoundary";

const Page = ({ product }: { product: { name?: string } }) => <Text>{(product.name as string).toUpperCase()}</Text>;

test("a page that can't be drawn can be tried again, or left for the home page", async () => {
  const silent = jest.spyOn(console, "error").mockImplementation(() => {});
  const leave = jest.spyOn(NavigationController, "navigateWithReset");
  const product: { name?: string } = {};
  await render(<Page product={product} />, { wrapper: ScreenErrorBoundary });

  await fireEvent.press(screen.getByText(getString("toHomePage")));
  expect(leave).toHaveBeenCalledWith("Home");
  expect(screen.getByText(getString("pageNotShown"))).toBeOnTheScreen();

  product.name = "Kemeja";
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByText("KEMEJA")).toBeOnTheScreen();
  silent.mockRestore();
});
