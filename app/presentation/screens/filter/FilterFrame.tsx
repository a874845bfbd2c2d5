/*
 * Gives the filter screens their common layout: a bar with the close button, the title and an
 * optional clear button, then the content, and a panel with the apply button over its end. It
 * keeps no choices itself and only passes taps on to the screen that uses it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { BlackButton } from "../../components/base/BlackButton";
import { Heading } from "../../components/base/Heading";
import { Touchable } from "../../components/base/Touchable";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";

type Props = {
  title: string;
  closeButton: ReactNode;
  /**
   * Leave this out while there is nothing to clear, and the bar shows no clear button.
   */
  onClear?: () => void;
  onApply: () => void;
  /**
   * Rendered before the panel, so the panel lies on top of it. Scrolling content has to add
   * `APPLY_PANEL_HEIGHT` at its end, or its last rows stay hidden.
   */
  children: ReactNode;
};

/** Lists need this much padding at the end, because the panel overlays them. */
export const APPLY_PANEL_HEIGHT = 72 + DeviceHelper.bottomSpace();

export function FilterFrame({ title, closeButton, onClear, onApply, children }: Props) {
  // The bar belongs to the page itself, so the page has to keep it below the status bar.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        {closeButton}
        <Heading numberOfLines={1} fontWeight="700" style={styles.title}>
          {title}
        </Heading>
        {onClear && (
          <Touchable style={styles.clear} hitSlop={8} onPress={onClear}>
            <BaseText style={styles.clearText}>{getString("Hapus_Semua")}</BaseText>
          </Touchable>
        )}
      </View>
      {children}
      <View style={styles.panel}>
        <BlackButton
          title={getString("applyFilter")}
          height={44}
          borderRadius={22}
          backgroundColor={appColor.Hex.Hex0A0A0A}
          onPress={onApply}
        />
      </View>
    </View>
  );
}

const { Spacing, Font } = appDimension;

/**
 * `bottomPanelStyle` is spread first, so the values after it win. Of the 72 in the panel height,
 * 14 lie above the button and 44 are the button, which leaves about 14 below it before the bottom
 * space of the device is added.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Small,
    height: 56,
    paddingHorizontal: Spacing.Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexD4D5D9,
  },
  title: { flex: 1 },
  clear: { height: 40, justifyContent: "center" },
  clearText: { fontSize: Font.Medium, fontWeight: "700", color: appColor.Hex.HexEB0029 },
  panel: {
    ...bottomPanelStyle,
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: APPLY_PANEL_HEIGHT,
    paddingHorizontal: Spacing.Large,
    paddingTop: 14,
  },
});
