import { useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { countFilters, hasDivision } from "../../../domain/catalog/filterSelection";
import type { ProductLabelItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { NavigationController } from "../../../gateway/NavigationController";
import type { ListingParams, ScreenProps } from "../../../integrations/routeParams";
import { getCategoryById } from "../../../state/category";
import { selectProductLabel } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { Loading } from "../../components/feedback/Loading";
import { PageFailure } from "../../components/feedback/PageFailure";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import {
  isBrandPage,
  listingKey,
  listingTitle,
  openingState,
  withDivision,
  withoutFilters,
  withSelection,
  withSort,
} from "../../components/listing/listingState";
import { ProductGrid } from "../../components/listing/ProductGrid";
import { useLasting } from "../../components/listing/useLasting";
import { useListing } from "../../components/listing/useListing";
import { useReturn } from "../../components/listing/useReturn";
import { ProductListPlaceholder } from "../../components/product/ProductListPlaceholder";
import { SortAndFilterBar } from "../../components/product/SortAndFilterBar";
import { DivisionStrip } from "./DivisionStrip";
import { ListingFooter } from "./ListingFooter";
import { ListingHeader } from "./ListingHeader";

const NO_LABELS: ProductLabelItemModel[] = [];

/** The products of a category, a brand or a keyword. */
export function ProductListingScreen({ navigation, route: { params } }: ScreenProps<"ProductListing">) {
  const { screenName } = params;
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, screenName]);
  return <Listing key={listingKey(params)} params={params} />;
}

function Listing({ params }: { params: ListingParams }) {
  const productLabels = useAppSelector((state) => selectProductLabel(state).data ?? NO_LABELS);
  const { state, shown, isLoading, hasFailed, setState, load, loadMore, ...listing } = useListing(() =>
    openingState(params),
  );
  const isBusy = useLasting(listing.isBusy);
  // A search of the whole shop has none.
  const categoryId = Number(state.categoryId) > 0 ? String(state.categoryId) : undefined;
  const { data: category } = useLoad(getCategoryById, categoryId);
  const isFiltering = useRef(false);

  useReturn(load, () => {
    load(state, params.isFiltered === true && isFiltering.current);
    isFiltering.current = false;
  });

  const openFilters = () => {
    isFiltering.current = true;
    NavigationController.navigate(Routes.FilterGroup, {
      listFilter: shown?.filterGroups ?? [],
      totalProduct: shown?.total ?? 0,
      catId: state.categoryId,
      brandPage: params.brandPage,
      brandValue: params.brandValue,
      keywordSearch: state.keyword,
      selectedFilter: { ...state.selection, ...state.fixed },
      filterProduct: (selection: FilterSelection) => setState((current) => withSelection(current, selection)),
      onClearFilter: () => setState(withoutFilters),
      IsFromBanner: params.isFromBanner && hasDivision(state.selection),
      IsFromPromoBanner: params.isFromBanner,
      IsFromPLP: true,
    });
  };

  if (!shown) return hasFailed ? <PageFailure onRetry={() => load()} /> : <ProductListPlaceholder />;

  const title = listingTitle(params, category);
  const isOfBrand = isBrandPage(params);
  const divisions = params.isFromBanner && !isOfBrand && (
    <DivisionStrip
      filterGroups={shown.filterGroups}
      selection={state.selection}
      onChange={(division) => load(withDivision(state, division))}
    />
  );
  return (
    <View style={styles.page}>
      <ProductGrid
        products={shown.products}
        order={shown.state}
        productLabels={productLabels}
        categoryTitle={category?.name}
        screenName={params.screenName}
        categoryGA={title}
        header={
          <ListingHeader
            title={title}
            category={category}
            isBrandPage={isOfBrand}
            divisions={divisions}
            total={shown.total}
          />
        }
        footer={<ListingFooter isEmpty={shown.total === 0} isEnd={shown.isEnd} onMore={loadMore} />}
        // The filter screen leaves its choice among the parameters.
        onRefresh={() => load(openingState({ ...params, selectedFilter: undefined }))}
      />
      <SortAndFilterBar
        sortCode={(!isLoading && shown.sortCode) || String(state.selection.product_list_order ?? "")}
        filterCount={countFilters(state.selection, { isBrandPage: isOfBrand, hasDivisionTabs: Boolean(divisions) })}
        selectedFilter={state.selection}
        filterGroups={shown.filterGroups}
        isBrandPage={isOfBrand}
        isFromSearch={Boolean(state.keyword)}
        confirmSortOrder={(_key, code) => load(withSort(state, code))}
        onPressFilter={openFilters}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appColor.White } });
