import { memo } from "react";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appDimension } from "../../../theme/appDimension";
import { getMaxLinesBelowPrice, HomeProductItemView } from "./HomeProductItemView";
import { SuggestProduct } from "./SuggestProduct";
import { type RecommendationSource, useRecommendations } from "./useRecommendations";

type Props = RecommendationSource & {
  inset?: number;
  /** In the cart, the row shows the title that the search service returns. Elsewhere, the row has no title. */
  isCart?: boolean;
};

export const RecommendationRow = memo(function RecommendationRow(props: Props) {
  const { insiderId = 0, klevuId, inset = appDimension.Spacing.Large, isCart = false } = props;
  const { title, products } = useRecommendations(props);
  const lines = getMaxLinesBelowPrice(products);

  const open = (productItem: ProductRecord) => {
    // Report only taps in rows of content pages. Other rows don't have both ids.
    if (insiderId > 0 && klevuId) InsiderGateway.clickRecommendationProduct(insiderId, productItem);
    NavigationController.push(Routes.ProductDetail, { productItem });
  };

  return (
    <SuggestProduct
      title={isCart ? title : ""}
      data={products}
      topButton={75}
      showArrow={false}
      renderItem={(item, index) => (
        <HomeProductItemView product={item} marginLeft={index === 0 ? inset : 0} reservedLines={lines} onPress={open} />
      )}
    />
  );
});
