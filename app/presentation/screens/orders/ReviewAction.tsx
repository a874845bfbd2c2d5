import { StyleSheet } from "react-native";
import type { Order, OrderItem } from "../../../domain/order/orderRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { TextPrimary } from "../../components/base/TextPrimary";
import type { ProductReviews } from "./useProductReviews";

type Props = { order: Order; item: OrderItem; reviews: ProductReviews };

export function ReviewAction({ order, item, reviews }: Props) {
  if (!reviews.canReview(order, item)) return null;
  if (reviews.isReviewed(order, item)) {
    return (
      <TextPrimary color={appColor.Hex.Hex717272} style={[styles.action, styles.reviewed]}>
        {getString("disableReview")}
      </TextPrimary>
    );
  }
  return (
    <TextButtonNormal
      title={getString("tulisReview")}
      height={HEIGHT}
      colorButton={appColor.White}
      titleWeight="600"
      hitSlop={6}
      style={[styles.action, styles.button]}
      onPress={() => reviews.openForm(order, item)}
    />
  );
}

const HEIGHT = 32;

const styles = StyleSheet.create({
  action: { alignSelf: "flex-end", marginTop: appDimension.Spacing.Small },
  reviewed: { lineHeight: HEIGHT },
  button: { paddingHorizontal: appDimension.Spacing.Large },
});
