import { useEffect, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { isProductDisabled } from "../../../domain/catalog/isProductDisabled";
import type { ProductRecord } from "../../../domain/catalog/Product";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProductsByIds } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import { ProductDetailContent } from "./ProductDetailContent";
import { ProductDetailPlaceholder } from "./ProductDetailPlaceholder";
import { getProductId, isCartOrOrderItem } from "./productRules";

export function ProductDetailScreen({ navigation, route }: ScreenProps<"ProductDetail">) {
  const { productItem, color, categoryTitle, screenName } = route.params;
  const product = useCatalogueProduct(productItem);
  const { name } = productItem;
  useLayoutEffect(() => {
    navigation.setOptions({ title: name, headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, name, screenName]);

  // Render the placeholder first, because the whole content would delay the transition to this screen.
  const [isContentRendered, setContentRendered] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setContentRendered(true));
    return () => clearTimeout(timer);
  }, []);
  if (!product) return <ProductNotFound />;
  if (!isContentRendered) return <ProductDetailPlaceholder />;

  // When another product or colour replaces the current one on this screen, the key resets the state.
  return (
    <ProductDetailContent
      key={`${getProductId(productItem)} ${color}`}
      product={product}
      color={color}
      categoryTitle={categoryTitle}
      screenName={screenName}
    />
  );
}

/** Loads the complete product of a cart or order item. Returns undefined if the product is no longer sold. */
function useCatalogueProduct(record: ProductRecord): ProductRecord | undefined {
  const idsToLoad = isCartOrOrderItem(record) ? [getProductId(record)] : undefined;
  const { data } = useLoad(getProductsByIds, idsToLoad);
  if (data) return data.items[0];
  return isProductDisabled(record) ? undefined : record;
}

const ProductNotFound = () => (
  <View style={styles.gone}>
    <TextPrimary fontSize={appDimension.Font.Medium}>{getString("productNoLongerSold")}</TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  gone: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: appColor.White },
});
