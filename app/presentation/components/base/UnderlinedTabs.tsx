import { useRef } from "react";
import { type ScrollViewInstance, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { HorizontalScrollView } from "./HorizontalScrollView";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Tab = {
  label: string;
  isActive: boolean;
  /** Only for tabs that expand and collapse the content below them. */
  isExpanded?: boolean;
  onPress: () => void;
};

type Props = {
  tabs: readonly Tab[];
  shareWidth?: boolean;
};

/** With `shareWidth`, all tabs get the same width. By default, the tabs scroll horizontally. */
export function UnderlinedTabs({ tabs, shareWidth = false }: Props) {
  const scrollView = useRef<ScrollViewInstance>(null);
  if (tabs.length === 0) return null;
  const buttons = tabs.map(({ label, isActive, isExpanded, onPress }, index) => (
    <Touchable
      key={String(index)}
      accessibilityState={{ selected: isActive }}
      aria-current={isActive}
      aria-expanded={isExpanded}
      style={[styles.tab, shareWidth && styles.equalWidth, isActive && styles.active]}
      // Scroll the active tab into view.
      onLayout={({ nativeEvent }) => {
        if (isActive) scrollView.current?.scrollTo({ x: nativeEvent.layout.x - SIDE_MARGIN, animated: false });
      }}
      onPress={onPress}
    >
      <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight={isActive ? "700" : "400"} textTransform="capitalize">
        {label}
      </TextPrimary>
      {isExpanded !== undefined && (
        <appImage.Icons.ChevronDownSVG width={12} height={6} style={isExpanded && styles.upwards} />
      )}
    </Touchable>
  ));
  if (shareWidth) return <View style={styles.fixedRow}>{buttons}</View>;
  return (
    <HorizontalScrollView ref={scrollView} style={styles.row} contentContainerStyle={styles.tabs}>
      {buttons}
    </HorizontalScrollView>
  );
}

/** Aligns the first tab with the products below. */
const SIDE_MARGIN = appDimension.Spacing.LargeXX;

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: appDimension.Spacing.TinyX, backgroundColor: appColor.White },
  tabs: { gap: SIDE_MARGIN, paddingHorizontal: SIDE_MARGIN },
  tab: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.TinyX,
    minHeight: 36,
    borderBottomWidth: 2,
    borderBottomColor: appColor.Transparent,
  },
  fixedRow: { flexDirection: "row", marginTop: appDimension.Spacing.TinyX },
  equalWidth: { flex: 1, justifyContent: "center", borderBottomWidth: 4 },
  upwards: { transform: [{ rotate: "180deg" }] },
  active: { borderBottomColor: appColor.Black },
});
