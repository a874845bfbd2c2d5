/*
 * Shows the wishlist as a grid from which products can be bought or, in selection mode, removed.
 * The store supplies the wishlist and tells whether entries are being selected. Two hooks below
 * hold the rest: one puts a product in the cart, directly or after its options are chosen, and the
 * other tracks the tapped ids and asks for confirmation before deleting them. Both send their
 * requests through `useSend` and return a busy flag, from which the screen decides when to show
 * its loading view.
 */
import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { createCartItem } from "../../../domain/cart/createCartItem";
import { isProductDisabled } from "../../../domain/catalog/isProductDisabled";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { hasOptions, type OptionSelection } from "../../../domain/catalog/productOptions";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { addItemToCart } from "../../../state/cart";
import {
  addItemToWishlist,
  deleteItemFromWishlist,
  getWishlist,
  isSelectingWishlistEntries,
  selectGetWishlist,
  selectToRemoveItem,
} from "../../../state/wishlist";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { MyFlatList } from "../../components/base/MyFlatList";
import { PullToRefresh } from "../../components/base/PullToRefresh";
import { usePullToRefresh } from "../../components/base/usePullToRefresh";
import { useIsWideWindow } from "../../components/base/windowSize";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { showProductGoneMessage } from "../../components/product/useOpenProduct";
import { ItemProductWishListView } from "./ItemProductWishListView";
import { ProductDetailModal } from "./ProductDetailModal";

const showError = ({ message }: APIError) => DropDownHolder.showErrorAlert(message);

const NO_IDS: string[] = [];
const CART_MESSAGE_SECONDS = 5;

export function WishlistScreen({ route: { params } }: ScreenProps<"Wishlist">) {
  const dispatch = useAppDispatch();
  const { data, error, isFetching } = useAppSelector(selectGetWishlist);
  const isSelecting = useAppSelector(isSelectingWishlistEntries);
  // `id` belongs to the wishlist item, not to its product, and is the key for selection, picked
  // colours and removal. Items without a product are left out: three items of which one has none
  // give two entries. The memo keeps the same array until `data` changes.
  const entries = useMemo(
    () => (data ?? []).flatMap(({ wishlist_item_id: id, product }) => (product ? { id, product } : [])),
    [data],
  );
  // Keep this state here. When a product is removed, the cards after it are mounted again and would lose the state.
  const [pickedColors, setPickedColors] = useState<Readonly<Record<string, string>>>({});
  const { pendingProduct, ...purchase } = useBuyFromWishlist();
  const removal = useRemoveFromWishlist(entries);

  useEffect(() => GTMGateway.sendScreenViewEvent("WishlistScreen"), []);
  useAddToWishlistAfterSignIn(params?.products);

  const cardsInRow = useIsWideWindow() ? 4 : 2;
  const reload = () => {
    dispatch(getWishlist());
  };
  const pull = usePullToRefresh({ isLoading: isFetching, error, onRefresh: reload });
  // Only an empty list gives way to a full view. While there are entries, a reload or a failed
  // request leaves them visible.
  if (entries.length === 0) {
    // Neither data nor an error means that no result has arrived yet, which mustn't look like an
    // empty wishlist.
    if (isFetching || (!data && !error)) return <Loading notFull loading />;
    return error ? <ErrorView onRetry={reload} /> : <EmptyView />;
  }
  // The loading view at the end ignores a removal while the dialog is open, because the dialog
  // gets the same busy flag itself.
  return (
    <View style={styles.screen}>
      <MyFlatList
        data={entries}
        // A list can't change its number of columns, so create a new one.
        key={cardsInRow}
        numColumns={cardsInRow}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...pull} />}
        contentContainerStyle={[styles.grid, isSelecting && styles.aboveBar]}
        renderItem={({ item: { id, product } }) => (
          <ItemProductWishListView
            product={product}
            cardsInRow={cardsInRow}
            isSelecting={isSelecting}
            isSelected={removal.selectedIds.includes(id)}
            onToggle={() => removal.toggleSelection(id)}
            pickedColor={pickedColors[id]}
            onPickColor={(color) => setPickedColors({ ...pickedColors, [id]: color })}
            onBuy={(color) => purchase.addOrChooseOptions(product, color)}
          />
        )}
      />
      {isSelecting && (
        <View style={styles.bar}>
          <BlackButton
            title={getString("removeWishlist").toUpperCase()}
            width="80%"
            height={40}
            disabled={removal.selectedIds.length === 0}
            onPress={removal.openConfirmation}
          />
        </View>
      )}
      <ModalDelete
        isVisible={removal.isConfirmationOpen}
        isBusy={removal.isBusy}
        headerTitle={getString("hapusWishlist")}
        contentTitle={getString("hapusWishlistString")}
        onAction={removal.confirm}
        onDismiss={removal.cancel}
      />
      {pendingProduct && (
        <ProductDetailModal
          {...pendingProduct}
          onClose={purchase.cancel}
          onBuy={(choice) => purchase.add(pendingProduct.product, choice)}
        />
      )}
      <Loading loading={purchase.isBusy || (removal.isBusy && !removal.isConfirmationOpen)} />
    </View>
  );
}

/** A guest who taps a product's heart has to sign in first. Then this hook adds the product to the wishlist. */
function useAddToWishlistAfterSignIn(product?: ProductRecord) {
  const { send } = useSend(addItemToWishlist, { error: showError });
  // An empty `parent_sku` also falls back to `sku`, which `??` wouldn't do. Without a product the
  // result is undefined, and nothing is sent.
  const sku = product && (product.parent_sku || product.sku);
  // Depends on the SKU's text instead of the product, so a new object with the same SKU doesn't by
  // itself send it again.
  useEffect(() => {
    if (sku) send(sku);
  }, [sku, send]);
}

function useBuyFromWishlist() {
  const [pendingProduct, setPendingProduct] = useState<{ product: ProductRecord; color: string }>();
  const { send, isBusy } = useSend(addItemToCart, {
    success: () =>
      AlertMessage.showSuccessMessage(getString("addWishlistCart"), {
        seconds: CART_MESSAGE_SECONDS,
        rightText: getString("lihat").toUpperCase(),
        onPress: () => NavigationController.navigate(Routes.Cart),
      }),
    error: showError,
  });
  // Closes the option sheet before sending, which changes nothing if the product was added
  // directly. If the request fails, the sheet stays closed and only the error is shown.
  const add = (product: ProductRecord, choice?: OptionSelection) => {
    setPendingProduct(undefined);
    send(createCartItem(product, choice));
  };
  return {
    /** The product for which the member is choosing size and colour. */
    pendingProduct,
    isBusy,
    // The order matters: a disabled product must stop here before its options are offered. A
    // product with options waits in `pendingProduct` until `add` is called with the choice. Any
    // other product is added without one.
    addOrChooseOptions(product: ProductRecord, color: string) {
      if (isProductDisabled(product)) return showProductGoneMessage();
      if (hasOptions(product)) return setPendingProduct({ product, color });
      add(product);
    },
    cancel: () => setPendingProduct(undefined),
    add,
  };
}

function useRemoveFromWishlist(entries: readonly { id: string }[]) {
  const dispatch = useAppDispatch();
  const stopSelecting = () => dispatch(selectToRemoveItem(false));
  const [tappedIds, setTappedIds] = useState(NO_IDS);
  // Leave out entries that have been removed meanwhile, for example on another device.
  const selectedIds = tappedIds.filter((tappedId) => entries.some(({ id }) => id === tappedId));
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  // The selection and the dialog are cleared only on success. A failure leaves both as they are,
  // so the member can confirm again.
  const { send, isBusy } = useSend(deleteItemFromWishlist, {
    success() {
      setConfirmationOpen(false);
      setTappedIds(NO_IDS);
      stopSelecting();
      AlertMessage.showSuccessMessage(getString("deleteSuccess"));
    },
    error: showError,
  });
  return {
    selectedIds,
    isConfirmationOpen: isConfirmationOpen && selectedIds.length > 0,
    isBusy,
    toggleSelection(id: string) {
      // The dialog also disappears when all selected entries are gone. It mustn't reappear with the next selection.
      setConfirmationOpen(false);
      // Starts from `selectedIds`, not `tappedIds`, so the ids of vanished entries are dropped for
      // good. If a and b were tapped and a has gone since, tapping c stores b and c.
      setTappedIds(selectedIds.includes(id) ? selectedIds.filter((other) => other !== id) : [...selectedIds, id]);
    },
    openConfirmation: () => setConfirmationOpen(true),
    cancel: () => setConfirmationOpen(false),
    // One request removes the whole selection: the ids 12 and 15 are sent as the text "12,15".
    confirm: () => send(selectedIds.join(",")),
  };
}

/**
 * The bar includes the device's bottom space and pads it off, which leaves 65 for the button. The
 * grid gets the same height as extra padding, so that its last row can scroll clear of the bar.
 * With a bottom space of 34, the bar is 99 high and the grid's padding is 123.
 */
const BAR_HEIGHT = 65 + DeviceHelper.bottomSpace();

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  grid: { padding: 8, paddingBottom: 24 },
  aboveBar: { paddingBottom: 24 + BAR_HEIGHT },
  bar: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: BAR_HEIGHT,
    paddingBottom: DeviceHelper.bottomSpace(),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
    boxShadow: "0 -1px 6px rgba(0, 0, 0, 0.12)",
  },
});
