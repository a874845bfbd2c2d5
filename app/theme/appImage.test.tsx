import { render, screen } from "@testing-library/react-native";
import { type ComponentType, createElement } from "react";
import { View } from "react-native";
import { appImage } from "./appImage";

const { Icons } = appImage;

type Drawing = ComponentType<{ testID: string }>;

test("every entry is a picture or can be drawn", async () => {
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

test("a drawing keeps the natural length of a side that isn't given", async () => {
  await render(<Icons.Union height={12} testID="mark" />);
  expect(screen.getByTestId("mark")).toHaveStyle({ width: 16, height: 12 });
});

test("keys of one artwork give one object", () => {
  expect(Icons.ArrowLeft).toBe(Icons.Home);
  expect(Icons.StoreLocatorSVG).toBe(Icons.StoreLocationSVG);
  expect(Icons.StarReviewGraySVG).toBe(Icons.StarReviewBlackSVG);
  expect(Icons.NewRewardsCard).toBe(Icons.RedCard);
});
