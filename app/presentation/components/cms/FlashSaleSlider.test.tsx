import { NavigationContainer } from "@react-navigation/native";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView, StyleSheet, type ViewStyle } from "react-native";
import type { TestInstance } from "test-renderer";
import { bannerType } from "../../../config/contentConstants";
import { getString } from "../../../theme/getString";
import { getWindowWidth } from "../base/windowSize";
import { FlashSaleSlider } from "./FlashSaleSlider";

const slide = { type: "slide", slide: { media: "/media/banner/flash.png" } };
const getChildren = (part?: TestInstance) => (part?.children ?? []) as TestInstance[];
const getFlatStyle = (part?: TestInstance): ViewStyle => StyleSheet.flatten([part?.props.style]);

/** Calculates the positions of the banners as a phone's layout does. */
function measureBanners(row: TestInstance) {
  let end = 0;
  const [_emptySpace, ...banners] = getChildren(getChildren(row)[0]).map((part) => {
    const { marginLeft = 0, width = getFlatStyle(getChildren(part)[0]).width } = getFlatStyle(part);
    const left = end + Number(marginLeft);
    end = left + Number(width);
    return { left, right: end };
  });
  return { banners, length: end + row.props.contentContainerStyle.paddingRight };
}

test.each([
  ["narrow", undefined],
  ["wide", bannerType.COMMON_BANNER],
])("on phones, %s banners are fully visible after a swipe or a tap on an arrow", async (_name, banner_list) => {
  const windowWidth = getWindowWidth();
  const node = { type: "slider", options: { banner_list, show_arrows: true }, children: Array(5).fill(slide) };
  await render(
    <NavigationContainer>
      <FlashSaleSlider node={node} imageWidth={windowWidth / 2.35} imageHeight={200} />
    </NavigationContainer>,
  );
  const row = screen.container.queryAll(({ type }) => type === "RCTScrollView")[0] as TestInstance;
  const { banners, length } = measureBanners(row);

  // On phones, scrolling stops at a snap offset or at the end of the row.
  const stopOffsets: number[] = [...row.props.snapToOffsets, length - windowWidth].map((x) =>
    Math.min(x, length - windowWidth),
  );
  const fullyVisibleBanners = stopOffsets.map((x) =>
    banners.filter(({ left, right }) => left >= x && right <= x + windowWidth),
  );
  expect(fullyVisibleBanners).not.toContainEqual([]);
  expect(new Set(fullyVisibleBanners.flat())).toEqual(new Set(banners));

  const scrollTo = jest.spyOn(ScrollView.prototype, "scrollTo").mockReset();
  const tapArrow = (arrow: "next" | "previous") =>
    fireEvent.press(screen.getByRole("button", { name: getString(arrow) }));
  // The row hasn't been scrolled yet, so the arrow scrolls to the first stop.
  await tapArrow("next");
  const contentOffset = { x: stopOffsets[1], y: 0 };
  const sizes = { contentSize: { width: length }, layoutMeasurement: { width: windowWidth } };
  await fireEvent.scroll(row, { nativeEvent: { contentOffset, ...sizes } });
  await tapArrow("next");
  await tapArrow("previous");
  expect(scrollTo.mock.calls.map(([to]) => (to as { x: number }).x)).toEqual([
    stopOffsets[0],
    stopOffsets[2],
    stopOffsets[0],
  ]);
});
