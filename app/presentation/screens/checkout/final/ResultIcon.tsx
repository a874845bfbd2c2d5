import { StyleSheet, View } from "react-native";
import type { PaymentState } from "../../../../domain/payment/paymentState";
import { appColor } from "../../../../theme/appColor";
import { appImage } from "../../../../theme/appImage";
import { ImageRenderer } from "../../../components/base/ImageRenderer";

export function ResultIcon({ state }: { state: PaymentState }) {
  if (state === "paid" || state === "refunded") {
    return <ImageRenderer source={appImage.Icons.GreenTickGif} resizeMode="contain" style={styles.tick} />;
  }
  const Icon = state === "waiting" ? appImage.Icons.ClockSVG : appImage.Icons.CancelSVG;
  return (
    <View style={[styles.circle, state === "failed" && styles.failed]}>
      <Icon width={32} height={32} color={appColor.White} />
    </View>
  );
}

const styles = StyleSheet.create({
  tick: { width: 120, height: 120, marginVertical: -16 },
  circle: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  failed: { backgroundColor: appColor.Hex.HexE1001E },
});
