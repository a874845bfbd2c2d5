import { useEffect, useEffectEvent, useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { findProductsBySkus, getRecommendations } from "../../../state/product";

export type RecommendationSource = {
  /** Campaign of Insider, the marketing service. */
  insiderId?: number;
  /** The campaign then recommends products that go with this one. */
  product?: ProductRecord;
  /** Page type of the search service. */
  klevuId?: string;
  /** Products that the caller has already loaded. */
  productList?: ProductRecord[];
};

const NO_PRODUCTS: ProductRecord[] = [];

/**
 * Callers pass a `productList`, a `klevuId` for the search service, or an `insiderId` for the marketing service. If there
 * are both ids, only the search service is used. Returns an empty list after an error.
 */
export function useRecommendations({ productList, klevuId, insiderId, product }: RecommendationSource) {
  const fromSearchService = useLoad(getRecommendations, klevuId || undefined).data;
  const campaignId = klevuId ? undefined : insiderId;
  const recommendedSkus = useRecommendedSkus(campaignId, product);
  const fromCampaign = useLoad(findProductsBySkus, recommendedSkus).data;
  return {
    title: fromSearchService?.title ?? "",
    products: productList ?? fromSearchService?.products ?? fromCampaign?.items ?? NO_PRODUCTS,
  };
}

/** Asks the marketing service only once, when the component appears. */
function useRecommendedSkus(insiderId?: number, product?: ProductRecord) {
  const [skus, setSkus] = useState<string[]>();
  const loadSkus = useEffectEvent(async () => {
    if (insiderId === undefined) return;
    const { getSmartRecommendation, getSmartRecommendationWithProduct, insiderProductFromProduct } = InsiderGateway;
    const response = product
      ? await getSmartRecommendationWithProduct(insiderProductFromProduct(product), insiderId)
      : await getSmartRecommendation(insiderId);
    if (response?.data?.length) setSkus(response.data.map(({ item_id }) => item_id));
  });
  useEffect(() => {
    loadSkus().catch(() => {});
  }, []);
  return skus;
}
