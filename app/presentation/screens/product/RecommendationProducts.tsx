import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getRecommendedGroups } from "../../../state/product";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../../components/base/Heading";
import { RecommendationRow } from "../../components/product/RecommendationRow";
import { getProductId } from "./productRules";

/** Shows the campaigns of Insider, the marketing service, if the search service recommends no products. */
export const RecommendationProducts = memo(function RecommendationProducts({ product }: { product: ProductRecord }) {
  const { data: groups, isLoading } = useLoad(getRecommendedGroups, String(getProductId(product)));
  if (isLoading) return null;
  if (!groups?.length) {
    const campaigns = product.extension_attributes?.recommendation_campaigns ?? [];
    return campaigns.map(({ id }) => <RecommendationRow key={id} insiderId={id} product={product} />);
  }
  return groups.map(({ title, products }) => (
    <View key={title}>
      <Heading style={styles.title}>{title}</Heading>
      <RecommendationRow productList={products} />
    </View>
  ));
});

const styles = StyleSheet.create({ title: { margin: appDimension.Spacing.Large } });
