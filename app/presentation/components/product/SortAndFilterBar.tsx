import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { BaseText } from "../base/BaseText";
import { Touchable } from "../base/Touchable";
import { BottomSheet } from "../feedback/BottomSheet";
import { bottomPanelStyle } from "../feedback/bottomPanelStyle";
import { FilterAndSortView, type SortProps } from "./FilterAndSortView";
import { useSavedSortOptions } from "./useSavedSortOptions";

type Props = SortProps & {
  /** Search results have a higher bar with larger badges. */
  isTall?: boolean;
  onPressFilter: () => void;
};

export const SORT_BAR_HEIGHT = 56 + DeviceHelper.bottomSpace();
export const TALL_SORT_BAR_HEIGHT = 60 + DeviceHelper.bottomSpace();

export function SortAndFilterBar({ isTall = false, onPressFilter, ...list }: Props) {
  const [isOpen, setOpen] = useState(false);
  const options = useSavedSortOptions(list.sortCode);
  // The `direction` of an option is its code, for example "price_asc".
  const sort = options.find(({ direction: code }) => code === list.sortCode)?.title ?? getString("relevance");
  const iconSize = isTall ? 24 : 20;
  const textStyle = [styles.text, isTall && tallStyles.text];
  return (
    <>
      <View style={[styles.bar, isTall && tallStyles.bar]}>
        <BarButton
          icon={appImage.Icons.UDArrow}
          iconSize={iconSize}
          label={`${getString("sort")}: ${sort}`}
          onPress={() => setOpen(true)}
        >
          <BaseText numberOfLines={1} style={textStyle}>
            {sort}
          </BaseText>
        </BarButton>
        <View style={styles.divider} />
        <BarButton icon={appImage.Icons.NewFilter} iconSize={iconSize} onPress={onPressFilter}>
          <BaseText style={textStyle}>{getString("filter")}</BaseText>
          {list.filterCount > 0 && (
            <View style={[styles.badge, isTall && tallStyles.badge]}>
              <BaseText style={[styles.count, isTall && tallStyles.text]}>{list.filterCount}</BaseText>
            </View>
          )}
        </BarButton>
      </View>
      {isOpen && (
        <BottomSheet title={getString("sort")} onClose={() => setOpen(false)}>
          <FilterAndSortView {...list} onPressSort={() => setOpen(false)} />
        </BottomSheet>
      )}
    </>
  );
}

type BarButtonProps = { icon: Drawing; iconSize: number; label?: string; onPress: () => void; children: ReactNode };

function BarButton({ icon: Icon, iconSize, label, onPress, children }: BarButtonProps) {
  return (
    <Touchable accessibilityLabel={label} style={styles.half} onPress={onPress}>
      <Icon width={iconSize} height={iconSize} />
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...bottomPanelStyle,
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: SORT_BAR_HEIGHT,
    paddingBottom: DeviceHelper.bottomSpace(),
    flexDirection: "row",
    alignItems: "center",
  },
  half: {
    flex: 1,
    height: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: appDimension.Spacing.Small,
    paddingHorizontal: appDimension.Spacing.Small,
  },
  divider: { width: 1, height: 24, backgroundColor: appColor.Hex.HexD4D5D9 },
  text: { flexShrink: 1, fontSize: appDimension.Font.Medium, textTransform: "capitalize", color: appColor.Black },
  badge: {
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexD4D5D9,
  },
  count: { fontSize: appDimension.Font.Tiny, fontWeight: "700", color: appColor.Black },
});

const tallStyles = StyleSheet.create({
  bar: { height: TALL_SORT_BAR_HEIGHT, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  text: { fontSize: appDimension.Font.Small, fontWeight: "600" },
  badge: { minWidth: 24, height: 24, borderRadius: 12, backgroundColor: "#E6E6E6" },
});
