import { render, screen } from "@testing-library/react-native";
import { type ComponentType, createElement } from "react";
import { View } from "react-native";
import { appImage } from "./appImage";

const { Icons } = appImage;

type Drawing = ComponentType<{ testID: string }>;

test("contains only bundled pictures and drawings that can be rendered", async () => {
  const entries = Object.entries(appImage).flatMap(([group, table]) =>
    Object.entries(table).map(([key, Entry]) => ({ name: `${group}.${key}`, Entry })),
  );
  const drawings = entries.filter(({ Entry }) => typeof Entry === "function");
  await render(
    <View>{drawings.map(({ name, Entry }) => createElement(Entry as Drawing, { key: name, testID: name }))}</View>,
  );
  expect(drawings.filter(({ name }) => !screen.queryByTestId(name))).toEqual([]);
  expect(entries.filter(({ Entry }) => !Entry)).toEqual([]);
});

test("renders a drawing with its default width if only the height is given", async () => {
  await render(<Icons.Union height={12} testID="mark" />);
  expect(screen.getByTestId("mark")).toHaveStyle({ width: 16, height: 12 });
});

test("uses the same picture or component for icons that look the same", () => {
  expect(Icons.ArrowLeft).toBe(Icons.Home);
  expect(Icons.StoreLocatorSVG).toBe(Icons.StoreLocationSVG);
  expect(Icons.StarReviewGraySVG).toBe(Icons.StarReviewBlackSVG);
  expect(Icons.NewRewardsCard).toBe(Icons.RedCard);
});
