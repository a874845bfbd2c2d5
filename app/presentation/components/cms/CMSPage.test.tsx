import { NavigationContainer } from "@react-navigation/native";
import { render, screen } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { testShop } from "../../../data/testShop";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { getRecordedCalls } from "../../../platform/recordCall";
import { visibility } from "../../../platform/visibility";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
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

test("reports a picture as seen only while its page is visible", async () => {
  const { wrapper } = testShop({});
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable: "authorized" });
  jest.spyOn(visibility, "watch").mockImplementation((_view, report) => {
    report(true);
    return () => {};
  });
  const picture = { type: "image", image: { media: "promo.png", event_label: "Promo", ignore_promotion: "false" } };
  const page = { children: [{ type: "row", children: [picture] }] } as PageNode;
  const pageIn = (isVisible: boolean) => (
    <NavigationContainer>
      <IsScreenInFrontContext value={isVisible}>
        <CMSPage item={page} />
      </IsScreenInFrontContext>
    </NavigationContainer>
  );
  getRecordedCalls().length = 0;
  const { rerender } = await render(pageIn(false), { wrapper });
  expect(getRecordedCalls()).toEqual([]);
  await rerender(pageIn(true));
  expect(getRecordedCalls()).toHaveLength(1);
});
