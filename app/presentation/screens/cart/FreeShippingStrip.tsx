import { StyleSheet } from "react-native";
import { TextPrimary } from "../../components/TextPrimary";
import { Touchable } from "../../components/Touchable";
import { appColor } from "../../theme/appColor";
import { appDimension } from "../../theme/appDimension";
import { appImage } from "../../theme/appImage";
import type { FreeShipping } from "./cartRules";

type Props = FreeShipping & { onPress: () => void };

/** Tells how much is missing for a free delivery and leads to more products, until enough is in the cart. */
export function FreeShippingStrip({ isReached, message, onPress }: Props) {
  if (isReached) {
    return (
      <TextPrimary fontWeight="600" color={appColor.Hex.Hex11B443} style={[styles.strip, styles.reached]}>
        {message}
      </TextPrimary>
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
  strip: { minHeight: 48, borderRadius: 16 },
  reached: { lineHeight: 48, textAlign: "center", backgroundColor: appColor.Hex.HexE7F7EC },
  missing: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    paddingHorizontal: appDimension.Spacing.Large,
    backgroundColor: appColor.Hex.HexFEF2DD,
  },
  message: { flex: 1 },
});
