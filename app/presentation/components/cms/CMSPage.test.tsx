import { NavigationContainer } from "@react-navigation/native";
import { render, screen } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { testShop } from "../../../data/testShop";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { getRecordedCalls } from "../../../platform/recordedCalls";
import { visibility } from "../../../platform/visibility";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { CMSPage } from "./CMSPage";

test("shows the other rows if one row can't be rendered", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const createRow = (text: unknown) => ({ type: "row", children: [{ type: "heading", heading: { text } }] });
  const page = { children: [createRow("Baru"), createRow({}), createRow("Terlaris")] } as PageNode;
  const { wrapper } = testShop({});
  await render(
    <NavigationContainer>
      <CMSPage item={page} />
    </NavigationContainer>,
    { wrapper },
  );
  expect(screen.getAllByRole("header").map(({ props }) => props.children)).toEqual(["Baru", "Terlaris"]);
});

test("reports an image only while its screen is in front", async () => {
  const { wrapper } = testShop({});
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable: "authorized" });
  jest.spyOn(visibility, "watch").mockImplementation((_view, report) => {
    report(true);
    return () => {};
  });
  const image = { type: "image", image: { media: "promo.png", event_label: "Promo", ignore_promotion: "false" } };
  const page = { children: [{ type: "row", children: [image] }] } as PageNode;
  const renderPage = (isVisible: boolean) => (
    <NavigationContainer>
      <IsScreenInFrontContext value={isVisible}>
        <CMSPage item={page} />
      </IsScreenInFrontContext>
    </NavigationContainer>
  );
  getRecordedCalls().length = 0;
  const { rerender } = await render(renderPage(false), { wrapper });
  expect(getRecordedCalls()).toEqual([]);
  await rerender(renderPage(true));
  expect(getRecordedCalls()).toHaveLength(1);
});
