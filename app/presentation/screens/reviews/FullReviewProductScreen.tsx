import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { usePages } from "../../../data/usePages";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProductReviews } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { PagedList } from "../../components/base/PagedList";
import { ReviewSummary } from "../../components/product/ReviewSummary";
import { CartReview } from "./CartReview";

export function FullReviewProductScreen({ route: { params } }: ScreenProps<"FullReviewProduct">) {
  const reviews = usePages(getProductReviews, { productId: Number(params.productId) });
  useEffect(() => GTMGateway.sendScreenViewEvent("FullReviewProductScreen"), []);
  return (
    <View style={styles.screen}>
      <View style={styles.summary}>
        <Heading style={styles.title}>{getString("ulasan")}</Heading>
        {reviews.latestPage && <ReviewSummary {...reviews.latestPage} />}
      </View>
      <PagedList
        pages={reviews}
        keyExtractor={({ id }) => String(id)}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => <CartReview itemReview={item} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  summary: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Small, padding: 16 },
  title: { flex: 1 },
});
