import { render, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { getWindowWidth } from "../base/windowSize";
import { SuggestProduct } from "./SuggestProduct";

test("shows an arrow for each direction in which the row can be scrolled", async () => {
  await render(
    <SuggestProduct title="" data={["A", "B"]} renderItem={(name) => <Text>{name}</Text>} topButton={0} showArrow />,
  );
  const arrows = () => screen.queryAllByRole("button").map(({ props }) => props.accessibilityLabel);
  const width = getWindowWidth();
  let row = screen.getByText("A");
  while (row.parent && row.type !== "RCTScrollView") row = row.parent;
  const scrollTo = (offsetInWindows: number, lengthInWindows: number) =>
    userEvent.scrollTo(row, {
      x: offsetInWindows * width,
      contentSize: { width: lengthInWindows * width, height: 1 },
      layoutMeasurement: { width, height: 1 },
    });

  await scrollTo(0, 1);
  expect(arrows()).toEqual([]);
  await scrollTo(0, 3);
  expect(arrows()).toEqual(["Berikutnya"]);
  await scrollTo(1.9, 3);
  expect(arrows()).toEqual(["Sebelumnya", "Berikutnya"]);
  await scrollTo(2, 3);
  expect(arrows()).toEqual(["Sebelumnya"]);
});
