import { ActivityIndicator, StyleSheet, View } from "react-native";
import { MARGIN_BOTTOM } from "../../../config/contentConstants";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { TextPrimary } from "../base/TextPrimary";
import type { TouchableProps } from "../base/Touchable";
import { useIsNarrowWindow } from "../base/windowSize";

type Props = {
  /** Formatted, such as "Rp 165.000". */
  amount: string;
  isUpdating?: boolean;
  title: string;
  disabled?: boolean;
  onPress?: () => void;
} & Pick<TouchableProps, "ignoresStrayTaps">;

export function TotalBar({ amount, isUpdating = false, title, disabled, ignoresStrayTaps, onPress }: Props) {
  // The non-breaking space keeps the currency and the number on the same line.
  const total = getString("totalOf", { amount: amount.replace(" ", "\u00A0") });
  // In a narrow window, the button is on a line of its own. The total and the tax note then share the line above.
  const isButtonOnOwnLine = useIsNarrowWindow();
  return (
    <View style={styles.bar}>
      <View
        accessibilityLiveRegion="polite"
        aria-busy={isUpdating}
        style={[styles.total, isButtonOnOwnLine && styles.totalBesideTaxNote]}
      >
        <View style={styles.amount}>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" style={isUpdating && styles.outdated}>
            {total}
          </TextPrimary>
          {isUpdating && (
            <ActivityIndicator aria-hidden size="small" color={appColor.Hex.Hex717272} style={styles.spinner} />
          )}
        </View>
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.Hex717272}>
          {`(${getString("includeVAT")})`}
        </TextPrimary>
      </View>
      <BlackButton
        title={title}
        height={44}
        borderRadius={22}
        style={styles.button}
        disabled={disabled}
        ignoresStrayTaps={ignoresStrayTaps}
        onPress={onPress}
      />
    </View>
  );
}

const SPINNER_SIZE = 20;
const SPINNER_GAP = appDimension.Spacing.Small;

const styles = StyleSheet.create({
  // The button wraps to a second line if the font is large or the amount is long.
  bar: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    columnGap: appDimension.Spacing.Medium,
    rowGap: appDimension.Spacing.Small,
    minHeight: 75,
    paddingHorizontal: appDimension.Spacing.Large,
    paddingTop: appDimension.Spacing.Small,
    paddingBottom: appDimension.Spacing.Small + (DeviceHelper.hasNotch() ? MARGIN_BOTTOM : 0),
  },
  // Much larger than the `flexGrow` of the button, so that the button only grows if it is on a line of its own.
  total: { flexGrow: 999, flexShrink: 1 },
  totalBesideTaxNote: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  amount: { flexDirection: "row", alignItems: "center" },
  outdated: { flexShrink: 1, opacity: 0.4 },
  // The negative margin cancels the width of the spinner. Otherwise the button could move to another line when the
  // spinner appears.
  spinner: { marginLeft: SPINNER_GAP, marginRight: -(SPINNER_GAP + SPINNER_SIZE) },
  button: { flexGrow: 1, paddingHorizontal: appDimension.Spacing.LargeXX },
});
