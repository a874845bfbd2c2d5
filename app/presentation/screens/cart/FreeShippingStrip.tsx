import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import type { FreeShippingProgress } from "./cartRules";

type Props = FreeShippingProgress & { onPress: () => void };

export function FreeShippingStrip({ isReached, message, onPress }: Props) {
  if (isReached) {
    return (
      <View style={[styles.strip, styles.reached]}>
        <TextPrimary fontWeight="600" color={appColor.Hex.Hex11B443} style={styles.success}>
          {message}
        </TextPrimary>
      </View>
    );
  }
  return (
    <Touchable style={[styles.strip, styles.missing]} onPress={onPress}>
      <appImage.Icons.cartShipIcon width={24} height={24} />
      <TextPrimary fontSize={appDimension.Font.Tiny} style={styles.message}>
        {message}
      </TextPrimary>
      <appImage.Icons.ChevronRightSVG width={14} height={14} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    minHeight: 48,
    paddingHorizontal: appDimension.Spacing.Large,
    borderRadius: 16,
  },
  reached: { backgroundColor: appColor.Hex.HexE7F7EC },
  success: { flex: 1, textAlign: "center" },
  missing: {
    backgroundColor: appColor.Hex.HexFEF2DD,
  },
  message: { flex: 1 },
});
