import { NavigationContainer } from "@react-navigation/native";
import { render, screen } from "@testing-library/react-native";
import { testShop } from "../../../data/testShop";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { CMSPage } from "./CMSPage";

test("a row that can't be drawn leaves the others", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const headed = (text: unknown) => ({ type: "row", children: [{ type: "heading", heading: { text } }] });
  const page = { children: [headed("Baru"), headed({}), headed("Terlaris")] } as PageNode;
  const { wrapper } = testShop({});
  await render(
    <NavigationContainer>
      <CMSPage item={page} />
    </NavigationContainer>,
    { wrapper },
  );
  expect(screen.getAllByRole("header").map(({ props }) => props.children)).toEqual(["Baru", "Terlaris"]);
});
