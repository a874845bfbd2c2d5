import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { createCartItem } from "../../../domain/cart/createCartItem";
import type { WishlistEntry } from "../../../domain/catalog/contentRecords";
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
  selectGetWishlist,
  selectToRemoveItem,
  wishlist,
} from "../../../state/wishlist";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { MyFlatList } from "../../components/base/MyFlatList";
import { PullToRefresh } from "../../components/base/PullToRefresh";
import { usePullToRefresh } from "../../components/base/usePullToRefresh";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { ItemProductWishListView } from "./ItemProductWishListView";
import { ProductDetailModal } from "./ProductDetailModal";

const showError = ({ message }: APIError) => DropDownHolder.showErrorAlert(message);

const NO_ENTRIES: WishlistEntry[] = [];
const NO_IDS: string[] = [];

/** The products that a member keeps for later. */
export function WishlistScreen({ route: { params } }: ScreenProps<"Wishlist">) {
  const dispatch = useAppDispatch();
  const { data, error, isFetching } = useAppSelector(selectGetWishlist);
  const isPicking = useAppSelector((state) => wishlist.select.selectToRemoveItem(state).data?.isSelected === true);
  const entries = data?.filter(({ product }) => product) ?? NO_ENTRIES;
  // A card is drawn anew when one before it goes.
  const [colors, setColors] = useState<Readonly<Record<string, string>>>({});
  const { wanted, ...purchase } = usePurchase();
  const removal = useRemoval(entries);

  useEffect(() => GTMGateway.sendScreenViewEvent("WishlistScreen"), []);
  useWantedProduct(params?.products);

  const reload = () => {
    dispatch(getWishlist());
  };
  const pull = usePullToRefresh({ isLoading: isFetching, error, onRefresh: reload });
  if (entries.length === 0) {
    if (isFetching || (!data && !error)) return <Loading notFull loading />;
    return error ? <ErrorView onRetry={reload} /> : <EmptyView />;
  }
  return (
    <View style={styles.screen}>
      <MyFlatList
        data={entries}
        numColumns={DeviceHelper.isTablet ? 4 : 2}
        keyExtractor={({ wishlist_item_id }) => String(wishlist_item_id)}
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...pull} />}
        contentContainerStyle={[styles.grid, isPicking && styles.aboveBar]}
        extraData={[isPicking, removal.marked]}
        renderItem={({ item: { wishlist_item_id, product } }) => {
          const id = String(wishlist_item_id);
          return product ? (
            <ItemProductWishListView
              product={product}
              isPicking={isPicking}
              isMarked={removal.marked.includes(id)}
              onMark={() => removal.mark(id)}
              pickedColor={colors[id]}
              onPickColor={(color) => setColors({ ...colors, [id]: color })}
              onBuy={(color) => purchase.begin(product, color)}
            />
          ) : null;
        }}
      />
      {isPicking && (
        <View style={styles.bar}>
          <BlackButton
            title={getString("removeWishlist").toUpperCase()}
            width="80%"
            height={40}
            disabled={removal.marked.length === 0}
            onPress={removal.askFirst}
          />
        </View>
      )}
      <ModalDelete
        isVisible={removal.isAsking}
        isBusy={removal.isBusy}
        headerTitle={getString("hapusWishlist")}
        contentTitle={getString("hapusWishlistString")}
        onAction={removal.confirm}
        onDismiss={removal.cancel}
      />
      {wanted && (
        <ProductDetailModal
          {...wanted}
          onClose={purchase.giveUp}
          onBuy={(choice) => purchase.add(wanted.product, choice)}
        />
      )}
      <Loading loading={purchase.isBusy || (removal.isBusy && !removal.isAsking)} />
    </View>
  );
}

/** The product whose heart led a guest through the sign-in. Each one is added once. */
function useWantedProduct(product?: ProductRecord) {
  const { send } = useSend(addItemToWishlist, { error: showError });
  const add = useEffectEvent((sku: string) => send(sku));
  const sku = product && (product.parent_sku || product.sku);
  useEffect(() => {
    if (sku) add(sku);
  }, [sku]);
}

function usePurchase() {
  const [wanted, setWanted] = useState<{ product: ProductRecord; color: string }>();
  const { send, isBusy } = useSend(addItemToCart, {
    success: () =>
      AlertMessage.showSuccessMessage(getString("addWishlistCart"), 5, getString("lihat").toUpperCase(), () =>
        NavigationController.navigate(Routes.Cart),
      ),
    error: showError,
  });
  const add = (product: ProductRecord, choice?: OptionSelection) => {
    setWanted(undefined);
    send(createCartItem(product, choice));
  };
  return {
    /** The product whose size and colour are being chosen. */
    wanted,
    isBusy,
    begin: (product: ProductRecord, color: string) =>
      hasOptions(product) ? setWanted({ product, color }) : add(product),
    giveUp: () => setWanted(undefined),
    add,
  };
}

/** The marks on entries to be removed. Those of entries that have gone meanwhile don't count. */
function useRemoval(entries: readonly WishlistEntry[]) {
  const dispatch = useAppDispatch();
  const [all, setMarked] = useState(NO_IDS);
  // The marks that the question is about: it ends with them.
  const [asked, setAsked] = useState<readonly string[]>();
  const marked = all.filter((id) => entries.some(({ wishlist_item_id }) => String(wishlist_item_id) === id));
  const { send, isBusy } = useSend(deleteItemFromWishlist, {
    success() {
      setMarked(NO_IDS);
      dispatch(selectToRemoveItem(false));
      AlertMessage.showSuccessMessage(getString("deleteSuccess"));
    },
    error: showError,
  });
  return {
    marked,
    isAsking: asked === all && marked.length > 0,
    isBusy,
    mark: (id: string) => setMarked(marked.includes(id) ? marked.filter((other) => other !== id) : [...marked, id]),
    askFirst: () => setAsked(all),
    cancel: () => setAsked(undefined),
    confirm: () => send(marked.join(",")),
  };
}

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
