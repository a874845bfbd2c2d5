import { useEffect, useEffectEvent, useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Product } from "../../../domain/catalog/Product";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { findProductsBySkus, getRecommendations } from "../../../state/product";

export type RecommendationSource = {
  /** Campaign of the marketing service; -1 means none. */
  insiderId: number;
  /** The marketing service recommends products that go with this one. */
  product?: Product;
  /** Page type for the search service, which then replaces the marketing service. */
  klevuId?: string;
  /** Shown as they are, without loading any recommendations. */
  productList?: Product[];
};

const NO_PRODUCTS: Product[] = [];

/** Loads recommended products once. After an error, the list is empty, because every screen works without them. */
export function useRecommendations({ productList, klevuId, ...campaign }: RecommendationSource) {
  const isGiven = productList !== undefined && productList.length > 0;
  const ofPage = useLoad(getRecommendations, isGiven || !klevuId ? undefined : klevuId).data;
  const skus = useCampaignSkus(campaign, !isGiven && !klevuId);
  const ofCampaign = useLoad(findProductsBySkus, skus?.length ? skus : undefined).data;
  if (isGiven) return { title: "", products: productList };
  return { title: ofPage?.title ?? "", products: ofPage?.products ?? ofCampaign?.items ?? NO_PRODUCTS };
}

function useCampaignSkus({ insiderId, product }: RecommendationSource, isWanted: boolean) {
  const [skus, setSkus] = useState<string[]>();
  const ask = useEffectEvent(async () => {
    if (!isWanted) return;
    const answer = await (product
      ? InsiderGateway.getSmartRecommendationWithProduct(InsiderGateway.insiderProductFromProduct(product), insiderId)
      : InsiderGateway.getSmartRecommendation(insiderId));
    setSkus(answer?.data?.map(({ item_id }) => item_id));
  });
  useEffect(() => {
    ask().catch(() => {});
  }, []);
  return skus;
}
