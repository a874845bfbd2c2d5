import { StyleSheet, View } from "react-native";
import type { Order } from "../../../../domain/order/orderRecords";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { useSignedIn } from "../../../components/base/useSignedIn";

export function EarnedPointsStrip({ order }: { order: Order }) {
  // Guests earn no points. Their orders have no `customer_id`.
  const isMemberOrder = useSignedIn() && Boolean(order.customer_id);
  const points = Number.parseInt(order.extension_attributes?.vek_point_award ?? "", 10) || 0;
  if (!isMemberOrder || points <= 0) return null;
  const earned = `+${points} ${getString("kelvantiRewardPoint")}`;
  return (
    <View style={styles.strip}>
      <View style={styles.pill}>
        <appImage.Icons.LogoNewSVG />
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
          {earned}
        </TextPrimary>
      </View>
      <TextPrimary>{getString("pointsAfterwards")}</TextPrimary>
    </View>
  );
}

const { Tiny, Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  strip: { alignItems: "center", gap: Tiny },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: Small,
    paddingVertical: Small,
    paddingHorizontal: Large,
    borderRadius: 20,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 6px rgba(0, 0, 0, 0.12)",
  },
});
