import { useEffect, useEffectEvent, useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Product, ProductRecord } from "../../../domain/catalog/Product";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { findProductsBySkus, getRecommendations } from "../../../state/product";

export type RecommendationSource = {
  /** Campaign of Insider, the marketing service. */
  insiderId?: number;
  /** The campaign then recommends products that go with this one. */
  product?: ProductRecord;
  /** Page type of the search service. */
  klevuId?: string;
  /** Known products. */
  productList?: Product[];
};

const NO_PRODUCTS: Product[] = [];

/**
 * Without a `klevuId` for the search service, a campaign of the marketing service recommends the products. Returns an
 * empty list after an error, because recommendations are optional.
 */
export function useRecommendations({ productList, klevuId, insiderId, product }: RecommendationSource) {
  const fromSearchService = useLoad(klevuId ? getRecommendations : undefined, klevuId).data;
  const campaignSkus = useCampaignSkus(klevuId ? undefined : insiderId, product);
  const fromCampaign = useLoad(campaignSkus?.length ? findProductsBySkus : undefined, campaignSkus).data;
  return {
    title: fromSearchService?.title ?? "",
    products: productList ?? fromSearchService?.products ?? fromCampaign?.items ?? NO_PRODUCTS,
  };
}

/** Asks the marketing service only once, when the component appears. */
function useCampaignSkus(insiderId?: number, product?: ProductRecord) {
  const [skus, setSkus] = useState<string[]>();
  const loadSkus = useEffectEvent(async () => {
    if (insiderId === undefined) return;
    const { getSmartRecommendation, getSmartRecommendationWithProduct, insiderProductFromProduct } = InsiderGateway;
    const response = product
      ? await getSmartRecommendationWithProduct(insiderProductFromProduct(product), insiderId)
      : await getSmartRecommendation(insiderId);
    setSkus(response?.data?.map(({ item_id }) => item_id));
  });
  useEffect(() => {
    loadSkus().catch(() => {});
  }, []);
  return skus;
}
