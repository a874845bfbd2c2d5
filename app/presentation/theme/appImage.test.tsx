/*
 * Renders a drawing with only its height given and checks the size that reaches the style.
 */
import { render, screen } from "@testing-library/react-native";
import { appImage } from "./appImage.ts";

test("a drawing keeps the natural length of a side that isn't given", async () => {
  const { Union } = appImage.Icons;
  await render(<Union height={12} testID="mark" />);
  expect(screen.getByTestId("mark")).toHaveStyle({ height: 12, width: 16 });
});
