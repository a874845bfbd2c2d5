import { memo, useEffect, useEffectEvent, useState } from "react";
import { Routes } from "../../../config/Routes";
import { ProductRepository } from "../../../data/product/ProductRepository";
import type { Product } from "../../../domain/catalog/Product";
import { NavigationController } from "../../../gateway/NavigationController";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { appDimension } from "../../../theme/appDimension";
import { getWindowWidth } from "../base/windowSize";
import { HomeProductItemView } from "./HomeProductItemView";
import { SuggestProduct } from "./SuggestProduct";

type Props = {
  /** Campaign of the marketing service; -1 for none. */
  insiderId: number;
  /** The marketing service recommends what goes with it. */
  product?: Product;
  /** Kind of page by which the search service recommends. It goes before the marketing service. */
  klevuId?: string;
  /** Nothing is loaded when they are given. */
  productList?: Product[];
  /** Space before the first card. */
  inset?: number;
  /** Shows the search service's title. */
  isCart?: boolean;
};

type Recommended = { title?: string; skus: string[] };

const NO_PRODUCTS: Product[] = [];

/** A row of recommended products. It loads them once, and stays empty when that fails. */
export const RecommendationRow = memo(function RecommendationRow(props: Props) {
  const { insiderId, klevuId, productList = NO_PRODUCTS, inset = appDimension.Spacing.Large, isCart = false } = props;
  const [products, setProducts] = useState(productList);
  const [title, setTitle] = useState<string>();

  const load = useEffectEvent(async () => {
    if (products.length > 0) return;
    const recommended = await (klevuId ? askSearchService(klevuId) : askMarketingService(props));
    setTitle(recommended.title);
    if (recommended.skus.length === 0) return;
    const { items } = await ProductRepository.create().findProductsBySkus(recommended.skus);
    setProducts(items);
  });
  useEffect(() => {
    // Without recommendations the page is complete too.
    load().catch(() => {});
  }, []);

  const open = (productItem: Product) => {
    if (insiderId > 0 && klevuId) InsiderGateway.clickRecommendationProduct(insiderId, productItem);
    NavigationController.push(Routes.ProductDetail, { productItem });
  };

  return (
    <SuggestProduct
      title={isCart ? title : ""}
      data={products}
      widthImageItem={getWindowWidth() / 4}
      topButton={75}
      showArrow={false}
      renderItem={(item, index) => (
        <HomeProductItemView product={item} marginLeft={index === 0 ? inset : 0} onPress={open} />
      )}
    />
  );
});

async function askSearchService(pageType: string): Promise<Recommended> {
  const { metadata, queryResults } = await ProductRepository.create().getRecommendationProduct(pageType);
  const records = queryResults?.[0]?.records ?? [];
  return { title: records.length > 0 ? metadata?.title : "", skus: records.map(({ sku }) => sku) };
}

async function askMarketingService({ insiderId, product }: Props): Promise<Recommended> {
  const answer = await (product
    ? InsiderGateway.getSmartRecommendationWithProduct(InsiderGateway.insiderProductFromProduct(product), insiderId)
    : InsiderGateway.getSmartRecommendation(insiderId));
  return { skus: (answer.data ?? []).map(({ item_id }) => item_id) };
}
