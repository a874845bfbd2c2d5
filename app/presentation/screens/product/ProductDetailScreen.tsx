import { useEffect, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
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
import { getProductId, isCartItem } from "./productRules";

export function ProductDetailScreen({ navigation, route }: ScreenProps<"ProductDetail">) {
  const { productItem, categoryTitle, screenName } = route.params;
  const product = useCatalogueProduct(productItem);
  const { name } = productItem;
  useLayoutEffect(() => {
    navigation.setOptions({ title: name, headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, name, screenName]);

  // The page slides in as a light sketch and is drawn once it is on its way.
  const [isContentRendered, setContentRendered] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setContentRendered(true));
    return () => clearTimeout(timer);
  }, []);
  if (!product) return <ProductNotFound />;
  if (!isContentRendered) return <ProductDetailPlaceholder />;

  // A related product opens in place of this one: with a page of its own nothing of the first stays behind.
  return (
    <ProductDetailContent
      key={getProductId(productItem)}
      product={product}
      categoryTitle={categoryTitle}
      screenName={screenName}
    />
  );
}

/** A line of the cart shows until the catalogue's record has come. Undefined once the product is known to be gone. */
function useCatalogueProduct(record: ProductRecord): ProductRecord | undefined {
  const { data } = useLoad(getProductsByIds, isCartItem(record) ? [getProductId(record)] : undefined);
  return data ? data.items[0] : record;
}

const ProductNotFound = () => (
  <View style={styles.gone}>
    <TextPrimary fontSize={appDimension.Font.Medium}>{getString("productNoLongerSold")}</TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  gone: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: appColor.White },
});
