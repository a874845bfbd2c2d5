import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { CartSection } from "../../../domain/cart/Cart";
import { CartHelper } from "../../../domain/cart/CartHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { openListingInCatalogTab, pushListing } from "../../../routing/openListing";
import { Routes } from "../../../routing/Routes";
import { selectStoreConfig } from "../../../state/general";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { PullToRefresh } from "../../components/base/PullToRefresh";
import { CartPromoSelectionView } from "../../components/cart/CartPromoSelectionView";
import { CartPromoView } from "../../components/cart/CartPromoView";
import { CartRemovalDialog } from "../../components/cart/CartRemovalDialog";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { Notice } from "../../components/feedback/Notice";
import { FormScrollView } from "../../components/form/FormScrollView";
import { CartSectionView } from "./CartSectionView";
import { type CartStatus, getFreeShippingProgress } from "./cartRules";
import { EmptyCart } from "./EmptyCart";
import { FreeShippingStrip } from "./FreeShippingStrip";
import { SummaryPriceView } from "./SummaryPriceView";
import { TotalPriceView } from "./TotalPriceView";
import { useCartActions } from "./useCartActions";
import { useCartScreen } from "./useCartScreen";
import { useScrollToSoldOutItems } from "./useScrollToSoldOutItems";

/** Passed to the screens that open from here, so that their cart button returns to this screen. */
const screenName = "cartScreen";

export function CartScreen() {
  const { cart, sections, status, lacksGuestItems, isBusy, load, retry } = useCartScreen();
  const actions = useCartActions(cart, sections);
  const storeConfigs = useAppSelector((state) => selectStoreConfig(state).data);
  const freeShipping = getFreeShippingProgress(storeConfigs, new CartHelper(cart).rawFinalAmount);
  const { scrollView, onLayout } = useScrollToSoldOutItems(CartHelper.getSoldOutItems(sections).length > 0);
  const [isPickingVoucher, setPickingVoucher] = useState(false);
  const hasItems = sections.length > 0;
  // Hide the spinner of the refresh control, because `Loading` already shows the progress.
  const refreshControl = <PullToRefresh refreshing={false} onRefresh={load} />;
  return (
    <View style={styles.screen}>
      <FormScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        refreshControl={hasItems ? refreshControl : undefined}
        contentContainerStyle={hasItems ? styles.content : styles.whole}
      >
        {hasItems ? (
          <>
            {lacksGuestItems && <Notice isError text={getString("guestCartNotMerged")} onRetry={retry} />}
            {freeShipping && <FreeShippingStrip {...freeShipping} onPress={() => openFirstItemCategory(sections)} />}
            <View style={styles.lines} onLayout={onLayout}>
              {sections.map((section, index) => (
                <CartSectionView
                  key={String(index)}
                  section={section}
                  onPressItem={openProduct}
                  onChangeQuantity={actions.changeQuantity}
                  onRemoveItem={actions.askBeforeRemoving}
                  onRemoveAll={actions.askBeforeRemovingSoldOut}
                  onPressSuggestion={openSuggestedCategory}
                />
              ))}
              <SummaryPriceView cart={cart} containerStyle={styles.summary} />
            </View>
          </>
        ) : (
          <CartWithoutItems status={status} onRetry={retry} />
        )}
      </FormScrollView>
      {hasItems && (
        <View style={styles.bar}>
          <View style={styles.promo}>
            <CartPromoView cart={cart} onPromoPress={() => setPickingVoucher(true)} />
          </View>
          <TotalPriceView cart={cart} callback={actions.checkOut} />
        </View>
      )}
      <CartPromoSelectionView isOpen={isPickingVoucher} cart={cart} onDismiss={() => setPickingVoucher(false)} />
      <CartRemovalDialog
        removal={actions.pendingRemoval}
        onConfirm={actions.confirmRemoval}
        onCancel={actions.cancelRemoval}
      />
      <Loading loading={isBusy || status === "loading" || actions.isRemoving} />
    </View>
  );
}

function CartWithoutItems({ status, onRetry }: { status: CartStatus; onRetry: () => void }) {
  if (status === "empty") return <EmptyCart />;
  return status === "failed" && <ErrorView onRetry={onRetry} />;
}

const openProduct = (productItem: ProductRecord) =>
  NavigationController.push(Routes.ProductDetail, { productItem, screenName });

const openSuggestedCategory = ({ category_linked: catId = 0 }: CartSection) =>
  pushListing({ catId, nameCategory: ProductHelper.getCategoryNameById(String(catId)), screenName });

/** Shows more products like the first item, to help the shopper reach the total for free delivery. */
function openFirstItemCategory(sections: CartSection[]) {
  const [first] = CartHelper.getProductInCartItemList(sections);
  if (first?.category_id) openListingInCatalogTab({ catId: first.category_id });
}

const { Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Hex.HexF5F5F5 },
  whole: { flexGrow: 1 },
  content: { padding: Large, gap: Large },
  lines: { gap: 20 },
  summary: { marginBottom: 0 },
  promo: { marginHorizontal: Large },
  // Phones scroll a focused field only to the edge of the scroll view, so this bar must not cover the scroll view.
  bar: { ...bottomPanelStyle, paddingTop: Large },
});
