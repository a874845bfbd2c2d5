import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { CategoryHelper } from "../../../domain/catalog/CategoryHelper";
import type { FeaturedCategory as Feature } from "../../../domain/catalog/catalogRecords";
import { countActiveFilters } from "../../../domain/catalog/filterChoices";
import { findBrandFilterValue, hasSelectedDivision } from "../../../domain/catalog/filterSelection";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ListingParams, ScreenProps } from "../../../routing/routeParams";
import { getCategoryById, getFeatureCategory } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { UnderlinedTabs } from "../../components/base/UnderlinedTabs";
import { useLastDefined } from "../../components/base/useLastDefined";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import { CategoryStrip } from "../../components/header/CategoryStrip";
import {
  createListingState,
  getListingKey,
  getListingTitle,
  isBrandPage,
  withChip,
  withDivision,
  withoutChip,
  withSelection,
  withSort,
  withTimeSlot,
} from "../../components/listing/listingState";
import { ProductGrid } from "../../components/listing/ProductGrid";
import { useDelayedTrue } from "../../components/listing/useDelayedTrue";
import { useListing } from "../../components/listing/useListing";
import { useOnScreenVisit } from "../../components/listing/useOnScreenVisit";
import { ProductListPlaceholder } from "../../components/product/ProductListPlaceholder";
import { SortAndFilterBar } from "../../components/product/SortAndFilterBar";
import { BrandStory } from "./BrandStory";
import { DivisionStrip } from "./DivisionStrip";
import { FeatureCategory } from "./FeatureCategory";
import { FlashSaleTabs } from "./FlashSaleTabs";
import { ListingFooter } from "./ListingFooter";
import { ListingHeader } from "./ListingHeader";
import { reportProductImpressions, useReportListing } from "./listingScreenReports";

const NO_FEATURED_CATEGORIES: Feature[] = [];

/** The products of a category, a brand or a keyword. */
export function ProductListingScreen({ navigation, route: { params } }: ScreenProps<"ProductListing">) {
  const { screenName } = params;
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, screenName]);
  return <Listing key={getListingKey(params)} params={params} />;
}

function Listing({ params }: { params: ListingParams }) {
  const [initialListing] = useState(() => createListingState(params));
  const listing = useListing(() => initialListing);
  const { state, shown, load } = listing;
  const isBusy = useDelayedTrue(listing.isBusy);
  // A search in the whole shop has no category.
  const categoryId = Number(initialListing.categoryId) > 0 ? String(initialListing.categoryId) : undefined;
  const { reload: reloadCategory, ...loadedCategory } = useLoad(getCategoryById, categoryId);
  const category = loadedCategory.data;
  const { data: featuredCategories } = useLoad(getFeatureCategory, categoryId);
  const [isStoryOpen, setStoryOpen] = useState(false);
  const isBrandListing = isBrandPage(params);
  // Remember the brand, because responses to filtered requests may not contain it.
  const brand = useLastDefined(
    shown && isBrandListing ? findBrandFilterValue(shown.filterGroups, params.brandValue?.value) : undefined,
  );
  const isFiltering = useRef(false);
  const ownTitle = getListingTitle(params, category);
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title: ownTitle }), [navigation, ownTitle]);
  useReportListing(params, category, shown?.products);

  /** Reloading the category reports another visit to it. */
  const loadWithCategory = (next = state) => {
    load(next);
    reloadCategory();
  };

  useOnScreenVisit(load, () => {
    // The filter screen has already loaded the filtered products.
    if (isFiltering.current) {
      isFiltering.current = false;
      return;
    }
    listing.refresh();
    reloadCategory();
  });

  const openFilters = () => {
    isFiltering.current = true;
    NavigationController.navigate(Routes.FilterGroup, {
      listFilter: shown?.filterGroups ?? [],
      catId: state.categoryId,
      brandPage: isBrandListing,
      keywordSearch: state.keyword,
      selectedFilter: { ...state.selection, ...state.fixedFilters },
      filterProduct: (selection: FilterSelection) => listing.loadAndWait(withSelection(state, selection)),
      IsFromBanner: params.isFromBanner && hasSelectedDivision(state.selection),
    });
  };

  const toggleChip = (chip: Feature) => {
    const isChosen = chip.category_id === state.chip?.category_id;
    loadWithCategory(isChosen ? withoutChip(initialListing) : withChip(state, chip));
  };
  const refreshWithoutFilters = () =>
    loadWithCategory(state.chip ? withChip(initialListing, state.chip) : initialListing);

  if (!shown) return listing.hasFailed ? <ErrorView onRetry={() => load()} /> : <ProductListPlaceholder />;

  const title = state.chip?.category_name ?? ownTitle;
  const picture = isBrandListing ? brand?.banner_image : new CategoryHelper(category).getImageUrl();
  const isPictureLoading = loadedCategory.isLoading && !category && !isBrandListing;
  const hasDivisions = Boolean(params.isFromBanner) && !isBrandListing;
  const hasCategoryStrip = !hasDivisions && !picture && !isPictureLoading && !isBrandListing;
  const storyBlockId = isStoryOpen ? brand?.brand_content_block_id : undefined;
  const chosenSortCode = String(state.selection.product_list_order ?? "");
  const sortCode = listing.isLoading ? chosenSortCode : shown.sortCode || chosenSortCode;

  const header = (
    <ListingHeader
      title={title}
      picture={picture}
      isPictureLoading={isPictureLoading}
      productCount={storyBlockId || params.isFlashSale ? undefined : shown.total}
    >
      {hasDivisions && (
        <DivisionStrip
          filterGroups={shown.filterGroups}
          selection={state.selection}
          onChange={(division) => loadWithCategory(withDivision(state, division))}
        />
      )}
      {hasCategoryStrip && <CategoryStrip activeName={ownTitle} category={category} />}
      <FeatureCategory
        featureCategories={featuredCategories ?? NO_FEATURED_CATEGORIES}
        featureCategorySelected={state.chip}
        onPressFeature={toggleChip}
      />
      {brand?.brand_content_block_id && <BrandTabs isStoryOpen={isStoryOpen} onChange={setStoryOpen} />}
      {params.isFlashSale && (
        <FlashSaleTabs
          filterGroups={shown.filterGroups}
          timeSlot={state.timeSlot}
          onChange={(timeSlot) => load(withTimeSlot(state, timeSlot))}
          onNextTimeSlot={() => load({ ...state, timeSlot: "now" }, true)}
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
            sortCode={sortCode}
            filterCount={countActiveFilters(state.selection, {
              isBrandPage: isBrandListing,
              hasDivisionTabs: hasDivisions,
            })}
            selectedFilter={state.selection}
            filterGroups={shown.filterGroups}
            isBrandPage={isBrandListing}
            isFromSearch={Boolean(state.keyword)}
            confirmSortOrder={(_key, code) => load(withSort(state, code))}
            onPressFilter={openFilters}
          />
        }
        footer={<ListingFooter isEmpty={shown.total === 0} isEnd={shown.isEnd} onLoadMore={listing.loadMore} />}
        onRefresh={refreshWithoutFilters}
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
