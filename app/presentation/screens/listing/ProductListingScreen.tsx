import { useLayoutEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CategoryHelper } from "../../../domain/catalog/CategoryHelper";
import { countActiveFilters } from "../../../domain/catalog/filterChoices";
import type { ListingParams, ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { UnderlinedTabs } from "../../components/base/UnderlinedTabs";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { NotFoundView } from "../../components/feedback/NotFoundView";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import { CategoryStrip } from "../../components/header/CategoryStrip";
import {
  getListingResetKey,
  withOnlyDepartmentFilter,
  withSortOrder,
  withTimeSlot,
} from "../../components/listing/listingState";
import { ProductGrid } from "../../components/listing/ProductGrid";
import { useDelayedTrue } from "../../components/listing/useDelayedTrue";
import { ProductListPlaceholder } from "../../components/product/ProductListPlaceholder";
import { SortAndFilterBar } from "../../components/product/SortAndFilterBar";
import { BrandStory } from "./BrandStory";
import { DepartmentStrip } from "./DepartmentStrip";
import { FeatureCategory } from "./FeatureCategory";
import { FlashSaleTabs } from "./FlashSaleTabs";
import { ListingFooter } from "./ListingFooter";
import { ListingHeader } from "./ListingHeader";
import { reportProductImpressions } from "./listingScreenReports";
import { useListingScreen } from "./useListingScreen";

export function ProductListingScreen({ navigation, route: { params } }: ScreenProps<"ProductListing">) {
  const { screenName } = params;
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, screenName]);
  return <Listing key={getListingResetKey(params)} params={params} />;
}

function Listing({ params }: { params: ListingParams }) {
  const listing = useListingScreen(params);
  const { state, shown, load, category, brand, isBrandListing, listingTitle, loadWithCategory } = listing;
  const [isStoryOpen, setStoryOpen] = useState(false);
  const isBusy = useDelayedTrue(listing.isBusy);

  if (listing.isNotFound) return <NotFoundView />;
  if (!shown)
    return listing.hasFailed ? <ErrorView onRetry={() => loadWithCategory(state)} /> : <ProductListPlaceholder />;

  const title = state.subcategory?.category_name ?? listingTitle;
  const banner = isBrandListing ? brand?.banner_image : new CategoryHelper(category).getImageUrl();
  const isBannerLoading = listing.isLoadingCategory && !category && !isBrandListing;
  const hasDepartments = Boolean(params.isFromBanner) && !isBrandListing;
  const hasCategoryStrip = !hasDepartments && !banner && !isBannerLoading && !isBrandListing;
  // Brands without a story can have the id 0.
  const brandBlockId = brand?.brand_content_block_id === "0" ? undefined : brand?.brand_content_block_id;
  const storyBlockId = isStoryOpen ? brandBlockId : undefined;

  const header = (
    <ListingHeader
      title={title}
      banner={banner}
      isBannerLoading={isBannerLoading}
      totalProductCount={storyBlockId || params.isFlashSale ? undefined : shown.total}
    >
      {hasDepartments && (
        <DepartmentStrip
          filterGroups={shown.filterGroups}
          selection={state.selection}
          onChange={(department) => loadWithCategory(withOnlyDepartmentFilter(state, department))}
        />
      )}
      {hasCategoryStrip && <CategoryStrip listingTitle={listingTitle} category={category} />}
      <FeatureCategory
        featureCategories={listing.featuredCategories}
        featureCategorySelected={state.subcategory}
        onPressFeature={listing.toggleSubcategory}
      />
      {brandBlockId && <BrandTabs isStoryOpen={isStoryOpen} onChange={setStoryOpen} />}
      {params.isFlashSale && (
        <FlashSaleTabs
          filterGroups={shown.filterGroups}
          timeSlot={state.timeSlot}
          onChange={(timeSlot) => load(withTimeSlot(state, timeSlot))}
          onTimeSlotEnd={listing.showStartedTimeSlot}
          onRefresh={listing.refresh}
        />
      )}
    </ListingHeader>
  );
  if (storyBlockId) {
    return (
      <ScrollView style={styles.page}>
        {header}
        <BrandStory blockId={storyBlockId} />
      </ScrollView>
    );
  }
  return (
    <View style={styles.page}>
      <ProductGrid
        products={shown.products}
        scrollResetKey={shown.state}
        categoryTitle={category?.name}
        screenName={params.screenName}
        categoryGA={title}
        header={header}
        bar={
          <SortAndFilterBar
            sortCode={listing.sortCode}
            filterCount={countActiveFilters(state.selection, {
              isBrandPage: isBrandListing,
              hasDepartmentTabs: hasDepartments,
            })}
            selectedFilter={state.selection}
            filterGroups={shown.filterGroups}
            isBrandPage={isBrandListing}
            isFromSearch={Boolean(state.keyword)}
            confirmSortOrder={(_key, code) => load(withSortOrder(state, code))}
            onPressFilter={listing.openFilters}
          />
        }
        footer={<ListingFooter isEmpty={shown.total === 0} isEnd={shown.isEnd} onLoadMore={listing.loadMore} />}
        onRefresh={listing.refreshWithoutFilters}
        onProductsVisible={(products) => reportProductImpressions(products, title)}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

const BrandTabs = ({ isStoryOpen, onChange }: { isStoryOpen: boolean; onChange: (isStoryOpen: boolean) => void }) => (
  <UnderlinedTabs
    shareWidth
    tabs={[
      { label: getString("home"), isActive: isStoryOpen, onPress: () => onChange(true) },
      { label: getString("product"), isActive: !isStoryOpen, onPress: () => onChange(false) },
    ]}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appColor.White } });
