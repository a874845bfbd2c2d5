import { useEffect, useEffectEvent, useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Product, ProductRecord } from "../../../domain/catalog/Product";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { findProductsBySkus, getRecommendations } from "../../../state/product";

export type RecommendationSource = {
  /** Campaign of the marketing service; -1 means none. */
  insiderId: number;
  /** If set, the marketing service recommends products that go with this one. */
  product?: ProductRecord;
  /** A page type of the search service. If set, this service recommends products instead of the marketing service. */
  klevuId?: string;
  /** If set, no recommendations are loaded, and these products are shown instead. */
  productList?: Product[];
};

const NO_PRODUCTS: Product[] = [];

/** Returns an empty list after an error, because recommendations are optional. */
export function useRecommendations({ productList, klevuId, ...campaign }: RecommendationSource) {
  const hasProductList = productList !== undefined && productList.length > 0;
  const usesSearchService = !hasProductList && Boolean(klevuId);
  const usesMarketingService = !hasProductList && !klevuId;
  const fromSearchService = useLoad(getRecommendations, usesSearchService ? klevuId : undefined).data;
  const skus = useRecommendedSkus(campaign, usesMarketingService);
  const fromMarketingService = useLoad(findProductsBySkus, skus?.length ? skus : undefined).data;
  if (hasProductList) return { title: "", products: productList };
  return {
    title: fromSearchService?.title ?? "",
    products: fromSearchService?.products ?? fromMarketingService?.items ?? NO_PRODUCTS,
  };
}

function useRecommendedSkus({ insiderId, product }: RecommendationSource, isEnabled: boolean) {
  const [skus, setSkus] = useState<string[]>();
  const loadSkus = useEffectEvent(async () => {
    if (!isEnabled) return;
    const response = await (product
      ? InsiderGateway.getSmartRecommendationWithProduct(InsiderGateway.insiderProductFromProduct(product), insiderId)
      : InsiderGateway.getSmartRecommendation(insiderId));
    setSkus(response?.data?.map(({ item_id }) => item_id));
  });
  useEffect(() => {
    loadSkus().catch(() => {});
  }, []);
  return skus;
}
