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
function layOut(row: TestInstance) {
  let end = 0;
  const places = getChildren(getChildren(row)[0]).map((part) => {
    const { marginLeft = 0, width = getFlatStyle(getChildren(part)[0]).width } = getFlatStyle(part);
    const left = end + Number(marginLeft);
    end = left + Number(width);
    return { left, right: end };
  });
  return { banners: places.slice(1), length: end + row.props.contentContainerStyle.paddingRight };
}

test.each([
  ["narrow", undefined],
  ["wide", bannerType.COMMON_BANNER],
])("on phones a sale's %s banners come to rest whole, swiped or moved by the arrows", async (_name, banner_list) => {
  const window = getWindowWidth();
  const node = { type: "slider", options: { banner_list, show_arrows: true }, children: Array(5).fill(slide) };
  await render(
    <NavigationContainer>
      <FlashSaleSlider node={node} width={window / 2.35} height={200} />
    </NavigationContainer>,
  );
  const row = screen.container.queryAll(({ type }) => type === "RCTScrollView")[0] as TestInstance;
  const { banners, length } = layOut(row);

  // A phone also stops at the end of the row.
  const stops: number[] = [...row.props.snapToOffsets, length - window].map((x) => Math.min(x, length - window));
  const whole = stops.map((x) => banners.filter(({ left, right }) => left >= x && right <= x + window));
  expect(whole).not.toContainEqual([]);
  expect(new Set(whole.flat())).toEqual(new Set(banners));

  const scrollTo = jest.spyOn(ScrollView.prototype, "scrollTo").mockReset();
  const press = (arrow: "next" | "previous") => fireEvent.press(screen.getByRole("button", { name: getString(arrow) }));
  await press("next");
  const contentOffset = { x: stops[1], y: 0 };
  const sizes = { contentSize: { width: length }, layoutMeasurement: { width: window } };
  await fireEvent.scroll(row, { nativeEvent: { contentOffset, ...sizes } });
  await press("next");
  await press("previous");
  expect(scrollTo.mock.calls.map(([to]) => (to as { x: number }).x)).toEqual([stops[0], stops[2], stops[0]]);
});
