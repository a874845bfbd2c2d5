import { ActivityIndicator, StyleSheet, View } from "react-native";
import { MARGIN_BOTTOM } from "../../../config/contentConstants";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { TextPrimary } from "../base/TextPrimary";
import { useIsNarrow } from "../base/windowSize";

type Props = {
  /** As in "Rp 165.000". */
  amount: string;
  /** Another amount is on its way. */
  isBusy?: boolean;
  /** Of the button that leads on. */
  title: string;
  disabled?: boolean;
  onPress?: () => void;
};

/** The amount to pay, and the button towards it. */
export function TotalBar({ amount, isBusy = false, title, disabled, onPress }: Props) {
  // Where the line is too short for both, the amount stays whole.
  const total = getString("totalOf", { amount: amount.replace(" ", "\u00A0") });
  const isNarrow = useIsNarrow();
  const tax = `(${getString("includeVAT")})`;
  return (
    <View style={[styles.bar, isNarrow && styles.high]}>
      <View accessibilityLiveRegion="polite" aria-busy={isBusy} style={[styles.total, isNarrow && styles.line]}>
        <View style={styles.amount}>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" style={isBusy && styles.old}>
            {total}
          </TextPrimary>
          {isBusy && <ActivityIndicator size="small" color={appColor.Hex.Hex717272} />}
        </View>
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.Hex717272}>
          {tax}
        </TextPrimary>
      </View>
      <BlackButton
        title={title}
        height={44}
        borderRadius={22}
        style={styles.button}
        disabled={disabled}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: appDimension.Spacing.Medium,
    minHeight: 75,
    paddingHorizontal: appDimension.Spacing.Large,
    paddingBottom: DeviceHelper.hasNotch() ? MARGIN_BOTTOM : 0,
  },
  high: {
    flexDirection: "column",
    alignItems: "stretch",
    gap: appDimension.Spacing.Small,
    paddingTop: appDimension.Spacing.Medium,
    paddingBottom: appDimension.Spacing.Medium + (DeviceHelper.hasNotch() ? MARGIN_BOTTOM : 0),
  },
  total: { flexShrink: 1 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  amount: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Small },
  old: { flexShrink: 1, opacity: 0.4 },
  button: { paddingHorizontal: appDimension.Spacing.LargeXX },
});
