import { render, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { getWindowWidth } from "../base/windowSize";
import { SuggestProduct } from "./SuggestProduct";

test("shows an arrow for each direction in which the row can be scrolled", async () => {
  await render(<SuggestProduct data={["A", "B"]} renderItem={(name) => <Text>{name}</Text>} topButton={0} showArrow />);
  const arrows = () => screen.queryAllByRole("button").map(({ props }) => props.accessibilityLabel);
  const width = getWindowWidth();
  let row = screen.getByText("A");
  while (row.parent && row.type !== "RCTScrollView") row = row.parent;
  const moveTo = (x: number, length: number) =>
    userEvent.scrollTo(row, {
      x: x * width,
      contentSize: { width: length * width, height: 1 },
      layoutMeasurement: { width, height: 1 },
    });

  await moveTo(0, 1);
  expect(arrows()).toEqual([]);
  await moveTo(0, 3);
  expect(arrows()).toEqual(["Berikutnya"]);
  await moveTo(1.9, 3);
  expect(arrows()).toEqual(["Sebelumnya", "Berikutnya"]);
  await moveTo(2, 3);
  expect(arrows()).toEqual(["Sebelumnya"]);
});
