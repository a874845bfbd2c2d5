import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { PageSize } from "../../../config/queryConstants";
import { useLoad } from "../../../data/useLoad";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getProductReviews } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { Touchable } from "../../components/base/Touchable";
import { ReviewSummary } from "../../components/product/ReviewSummary";

/** Opens the list of reviews. */
export const ProductReviews = memo(function ProductReviews({ productId }: { productId: number }) {
  const { data: reviews } = useLoad(getProductReviews, productId, 1, PageSize.Default);
  if (!reviews?.total_count) return null;
  return (
    <Touchable
      style={styles.row}
      onPress={() => NavigationController.navigate(Routes.FullReviewProduct, { productId })}
    >
      <ReviewSummary summary_rate={reviews.summary_rate} total_count={reviews.total_count} />
      <View style={styles.arrow}>
        <appImage.Icons.ChevronRightSVG />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Small,
    minHeight: 52,
    marginHorizontal: appDimension.Spacing.Large,
    borderTopWidth: 1,
    borderColor: appColor.Hex.HexEBEBEB,
  },
  arrow: { flex: 1, alignItems: "flex-end" },
});
