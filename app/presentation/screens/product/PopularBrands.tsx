import { memo } from "react";
import { StyleSheet } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getBrandListingParams } from "../../../integrations/getBrandListingParams";
import { pushListing } from "../../../routing/openListing";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { refreshListingOnReturn } from "../../components/listing/useOnListingVisit";

export const PopularBrands = memo(function PopularBrands({ brands }: { brands: PageNode[] }) {
  if (brands.length === 0) return null;
  return (
    <>
      <Heading style={styles.title}>{getString("PopularBrand")}</Heading>
      <HorizontalScrollView alwaysBounceHorizontal={false} contentContainerStyle={styles.row}>
        {brands.map((brand, index) => (
          <Touchable
            key={brand.slide?.media ?? index}
            accessibilityLabel={brand.slide?.event_label || brand.slide?.link_title}
            style={styles.tile}
            onPress={() => openPopularBrand(brand)}
          >
            <ImageRenderer source={brand.slide?.media} style={styles.logo} resizeMode="contain" />
          </Touchable>
        ))}
      </HorizontalScrollView>
    </>
  );
});

function openPopularBrand({ slide }: PageNode) {
  refreshListingOnReturn();
  const listing = slide && getBrandListingParams(slide);
  if (listing) pushListing(listing);
}

const styles = StyleSheet.create({
  title: { margin: appDimension.Spacing.Large },
  row: {
    gap: appDimension.Spacing.Medium,
    paddingHorizontal: appDimension.Spacing.Large,
    paddingBottom: appDimension.Spacing.Large,
  },
  tile: { width: 78, height: 78, padding: 4, borderRadius: 12, backgroundColor: appColor.Hex.HexF7F7F7 },
  logo: { width: 70, height: 70 },
});
