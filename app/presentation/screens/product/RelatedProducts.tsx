import { memo } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Product } from "../../../domain/catalog/Product";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getRelatedProducts } from "../../../state/product";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { getMaxLinesBelowPrice, HomeProductItemView } from "../../components/product/HomeProductItemView";
import { SuggestProduct } from "../../components/product/SuggestProduct";

const GROUPS = [
  { type: "related", title: getString("kamuMungkin") },
  { type: "upsell", title: getString("penlangganLainnya") },
];

export const RelatedProducts = memo(function RelatedProducts({ productId }: { productId: number }) {
  const { data: groups } = useLoad(getRelatedProducts, String(productId));
  return GROUPS.map(({ type, title }) => {
    const products = groups?.find((group) => group.type === type)?.products ?? [];
    if (products.length === 0) return null;
    const reservedLines = getMaxLinesBelowPrice(products);
    return (
      <SuggestProduct
        key={type}
        title={title}
        data={products}
        topButton="35%"
        showArrow={products.length >= 4}
        renderItem={(product, index) => (
          <HomeProductItemView
            product={product}
            marginLeft={index === 0 ? appDimension.Spacing.Large : 0}
            reservedLines={reservedLines}
            onPress={openProduct}
          />
        )}
      />
    );
  });
});

/** `navigate` replaces the product on the current screen, instead of opening another screen. */
const openProduct = (productItem: Product) => NavigationController.navigate(Routes.ProductDetail, { productItem });
