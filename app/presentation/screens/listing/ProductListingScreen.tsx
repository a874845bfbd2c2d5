import type { StackScreenProps } from "@react-navigation/stack";
import { useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useAppSelector } from "../../../data/store";
import { useRequest } from "../../../data/useOutcome";
import type { CategoryRecord } from "../../../domain/catalog/catalogRecords";
import { countFilters, hasDivision } from "../../../domain/catalog/filterSelection";
import type { ProductLabelItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { NavigationController } from "../../../gateway/NavigationController";
import type { ListingParams } from "../../../integrations/openListing";
import { getCategoryById } from "../../../state/category";
import { selectProductLabel } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { Loading } from "../../components/feedback/Loading";
import { PageFailure } from "../../components/feedback/PageFailure";
import { AppHeaderProductDetail } from "../../components/header/AppHeaderProductDetail";
import { ProductListPlaceholder } from "../../components/product/ProductListPlaceholder";
import { SortAndFilterBar } from "../../components/product/SortAndFilterBar";
import { DivisionStrip } from "./DivisionStrip";
import { ListingFooter } from "./ListingFooter";
import { ListingHeader } from "./ListingHeader";
import {
  isBrandPage,
  listingKey,
  listingTitle,
  openingState,
  withDivision,
  withoutFilters,
  withSelection,
  withSort,
} from "./listingState";
import { ProductGrid } from "./ProductGrid";
import { useLasting } from "./useLasting";
import { useListing } from "./useListing";
import { useReturn } from "./useReturn";

type Props = StackScreenProps<{ ProductListing: ListingParams }, "ProductListing">;

const NO_LABELS: ProductLabelItemModel[] = [];

/** The products of a category, a brand or a keyword. */
export function ProductListingScreen({ navigation, route: { params } }: Props) {
  const { screenName } = params;
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <AppHeaderProductDetail screenName={screenName} /> });
  }, [navigation, screenName]);
  return <Listing key={listingKey(params)} params={params} />;
}

function Listing({ params }: { params: ListingParams }) {
  const productLabels = useAppSelector((state) => selectProductLabel(state).data ?? NO_LABELS);
  const [category, setCategory] = useState<CategoryRecord>();
  const loadCategory = useRequest(getCategoryById, { success: setCategory });
  const { state, shown, status, setState, load, loadMore } = useListing(() => openingState(params));
  const isLoading = status === "loading";
  const isBusy = useLasting(isLoading);
  const isFiltering = useRef(false);

  const loadAll = (next = state, as?: "reloading") => {
    // A search of the whole shop has none.
    if (Number(next.categoryId) > 0) loadCategory(String(next.categoryId));
    load(next, as);
  };
  useReturn(loadAll, () => {
    loadAll(state, params.isFiltered && isFiltering.current ? "reloading" : undefined);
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

  if (!shown) return status === "failed" ? <PageFailure onRetry={() => loadAll()} /> : <ProductListPlaceholder />;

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
        onRefresh={() => loadAll(openingState({ ...params, selectedFilter: undefined }))}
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
