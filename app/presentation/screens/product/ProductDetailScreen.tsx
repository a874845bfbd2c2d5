import { useEffect, useLayoutEffect, useState } from "react";
import { productHelper } from "../../../domain/catalog/ProductHelper";
import type { ScreenProps } from "../../../integrations/routeParams";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import { useCatalogueText } from "../../components/product/useCatalogueText";
import { ProductDetailPlaceholder } from "./ProductDetailPlaceholder";
import { ProductPage } from "./ProductPage";
import { productId } from "./productRules";

export function ProductDetailScreen({ navigation, route }: ScreenProps<"ProductDetail">) {
  const { productItem, categoryTitle, screenName } = route.params;
  const brand = useCatalogueText(() => productHelper(productItem).getBrand());
  useLayoutEffect(() => {
    navigation.setOptions({ title: brand, headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, brand, screenName]);

  // The page slides in as a light sketch and is drawn once it is on its way.
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const turn = setTimeout(() => setDrawn(true));
    return () => clearTimeout(turn);
  }, []);
  if (!isDrawn) return <ProductDetailPlaceholder />;

  // A related product opens in place of this one: with a page of its own nothing of the first stays behind.
  return (
    <ProductPage
      key={productId(productItem)}
      product={productItem}
      categoryTitle={categoryTitle}
      screenName={screenName}
    />
  );
}
