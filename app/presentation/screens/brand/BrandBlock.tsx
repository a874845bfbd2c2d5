import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getBrandListingParams } from "../../../integrations/getBrandListingParams";
import { openListing } from "../../../routing/openListing";
import { appColor } from "../../../theme/appColor";
import { ROW_ARROW_SIZE } from "../../components/base/RowArrow";
import { reportBannerTap } from "../../components/cms/bannerReports";
import { SuggestProduct } from "../../components/product/SuggestProduct";
import { BRAND_CARD_KINDS, BrandCard } from "./BrandCard";

type Props = { title: string; block?: PageNode; kind: keyof typeof BRAND_CARD_KINDS };

const NO_BRANDS: PageNode[] = [];

export const BrandBlock = memo(function BrandBlock({ title, block, kind }: Props) {
  const { height } = BRAND_CARD_KINDS[kind];
  return (
    <View style={[styles.block, { minHeight: TITLE_HEIGHT + height + GAP }]}>
      <SuggestProduct
        title={title}
        data={getBrands(block)}
        topButton={(height - ROW_ARROW_SIZE) / 2}
        scrollRatio={1 / 2}
        showArrow
        renderItem={(item, index) => (
          <BrandCard item={item} kind={kind} isFirst={index === 0} onPress={openBrandProducts} />
        )}
      />
    </View>
  );
});

/** The block contains a row with a slider, which contains the brands. */
const getBrands = (block?: PageNode) => block?.children?.[0]?.children?.[0]?.children ?? NO_BRANDS;

function openBrandProducts(item: PageNode) {
  const listing = item.slide && getBrandListingParams(item.slide);
  if (!listing) return;
  reportBannerTap(item.slide, item);
  openListing(listing);
}

const TITLE_HEIGHT = 56;
const GAP = 25;

const styles = StyleSheet.create({
  block: { paddingBottom: GAP, borderBottomWidth: 1, borderBottomColor: appColor.Hex.HexD4D5D9 },
});
