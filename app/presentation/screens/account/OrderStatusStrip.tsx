/*
 * Draws a row of order groups with an icon, a label and a count, and opens the order list for the
 * group that is tapped. The groups come from the store and the icons from a fixed array, and the
 * two are matched by position alone. The strip only reads the store, so it stays empty until the
 * groups have been loaded elsewhere.
 */
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { selectGetOrderGroupsStatus } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

/**
 * The third group, at index 2, gets `TruckSVG`. The loop below runs over these four icons, so a
 * fifth group would not be shown.
 */
const statusIcons = [
  appImage.Icons.WaitingPaymentSVG,
  appImage.Icons.ClockSVG,
  appImage.Icons.TruckSVG,
  appImage.Icons.PackageSVG,
];

export function OrderStatusStrip() {
  const groups = useAppSelector((state) => selectGetOrderGroupsStatus(state).data);
  return (
    <View style={styles.strip}>
      {/* The icons have the same order as the groups of the back end. */}
      {statusIcons.map((Icon, index) => {
        const group = groups?.[index];
        // Covers a list that isn't in the store yet as well as a short one: with two groups, only
        // the first two icons appear.
        if (!group) return null;
        // `status` is both the label and the React key, so it must differ between groups. The
        // badge tests `total_count > 0` because a bare 0 would be rendered as text outside a text
        // component, which React Native rejects.
        const { status, total_count } = group;
        return (
          <Touchable
            key={status}
            style={styles.group}
            onPress={() => NavigationController.navigate(Routes.OrderListing, { orderStatusInfo: group })}
          >
            <View>
              <Icon width={28} height={28} />
              {total_count > 0 && (
                <View style={styles.badge}>
                  <TextPrimary fontSize={appDimension.Font.Mini} color={appColor.White}>
                    {total_count}
                  </TextPrimary>
                </View>
              )}
            </View>
            <TextPrimary numberOfLines={2} fontSize={appDimension.Font.MiniX} textAlign="center">
              {status}
            </TextPrimary>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    minHeight: 76,
    marginHorizontal: appDimension.Spacing.Large,
    marginTop: appDimension.Spacing.Large,
  },
  group: { flex: 1, alignItems: "center", gap: 6 },
  badge: {
    position: "absolute",
    top: -6,
    right: -10,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexE5002B,
  },
});
