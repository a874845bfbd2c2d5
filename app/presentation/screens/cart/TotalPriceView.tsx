import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { MARGIN_BOTTOM } from "../../../config/contentConstants";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { TextPrimary } from "../../components/base/TextPrimary";

type Props = { cart?: CartRecord | null; callback?: () => void };

/** The amount to pay, and the button to the checkout. */
export const TotalPriceView = memo(function TotalPriceView({ cart, callback }: Props) {
  if (!cart) return null;
  const total = `Total: ${new CartHelper(cart).totalBasePrice}`;
  const tax = `(${getString("includeVAT")})`;
  return (
    <View style={styles.bar}>
      <View style={styles.total}>
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
          {total}
        </TextPrimary>
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Oct.Oct00000080}>
          {tax}
        </TextPrimary>
      </View>
      <BlackButton
        title={getString("cartShowNowMsg")}
        height={44}
        borderRadius={22}
        style={styles.button}
        onPress={callback}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: appDimension.Spacing.Medium,
    height: 75,
    paddingHorizontal: appDimension.Spacing.Large,
    paddingBottom: DeviceHelper.hasNotch() ? MARGIN_BOTTOM : 0,
    backgroundColor: appColor.White,
  },
  total: { flexShrink: 1 },
  button: { paddingHorizontal: appDimension.Spacing.LargeXX },
});
