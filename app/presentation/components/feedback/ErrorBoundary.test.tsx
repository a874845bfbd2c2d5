import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { getString } from "../../../theme/getString";
import { ScreenErrorBoundary } from "./ErrorBoundary";

const Page = ({ product }: { product: { name?: string } }) => <Text>{(product.name as string).toUpperCase()}</Text>;

test("after a rendering error, the shopper can go to the home screen or try again", async () => {
  const consoleError = jest.spyOn(console, "error").mockImplementation(() => {});
  const navigateWithReset = jest.spyOn(NavigationController, "navigateWithReset");
  const product: { name?: string } = {};
  await render(<Page product={product} />, { wrapper: ScreenErrorBoundary });

  await fireEvent.press(screen.getByText(getString("toHomePage")));
  expect(navigateWithReset).toHaveBeenCalledWith("Home");
  expect(screen.getByText(getString("pageNotShown"))).toBeOnTheScreen();

  product.name = "Kemeja";
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByText("KEMEJA")).toBeOnTheScreen();
  consoleError.mockRestore();
});
