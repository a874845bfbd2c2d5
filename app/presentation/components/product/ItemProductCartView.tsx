import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { openListing } from "../../../routing/openListing";
import type { ListingParams } from "../../../routing/routeParams";
import { selectUpdateCartItem } from "../../../state/cart";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { useImageAspectRatio } from "../base/useImageAspectRatio";
import { CartItemPrice } from "./CartItemPrice";
import { QuantityStepper } from "./QuantityStepper";
import { useCatalogueText } from "./useCatalogueText";
import { WishlistIcon } from "./WishlistIcon";

type Props = {
  item: ProductRecord;
  isOutOfStock?: boolean;
  viewOnly?: boolean;
  /** Shows colour and size even if `viewOnly` is set. */
  checkoutOnly?: boolean;
  onPress?: (item: ProductRecord) => void;
  /** The quantity 0 means that the item should be removed. */
  onChangeQuantity?: (item: ProductRecord, quantity: number) => void;
  onPressDeleteItem?: (item: ProductRecord) => void;
};

export const ItemProductCartView = memo(function ItemProductCartView(props: Props) {
  const { item, isOutOfStock = false, viewOnly = false, checkoutOnly = false, onPress, ...changes } = props;
  const options = useCatalogueText(() => new CartItemHelper(item).options);
  const color = isOutOfStock ? appColor.Hex.Hex9F9FA2 : appColor.Black;
  const isGift = Boolean(item.free_item);
  const stock = Number.parseInt(item.alert_qty ?? "", 10);
  const stockLeft = stock > 0 && `${getString("sisa")} ${stock}`;
  const quantity = `Qty: ${item.qty ?? 0}`;
  const picture = <CartItemImage imageUrl={item.image} />;
  return (
    <View style={[styles.item, isOutOfStock && styles.card]}>
      {onPress && !isOutOfStock && !isGift ? (
        <Touchable accessibilityLabel={item.name} onPress={() => onPress(item)}>
          {picture}
        </Touchable>
      ) : (
        <View style={isOutOfStock && styles.faded}>{picture}</View>
      )}
      <View style={styles.texts}>
        <TextPrimary numberOfLines={1} fontWeight={viewOnly ? "700" : "600"} color={color} style={styles.besideHeart}>
          {item.brand_name}
        </TextPrimary>
        <TextPrimary numberOfLines={3} fontWeight={viewOnly ? "700" : "400"} color={color} style={styles.besideHeart}>
          {item.name}
        </TextPrimary>
        {options !== "" && (!viewOnly || checkoutOnly) && (
          <TextPrimary numberOfLines={1} color={isOutOfStock ? color : appColor.Hex.Hex717272}>
            {options}
          </TextPrimary>
        )}
        <View style={styles.foot}>
          <View style={isOutOfStock && styles.faded}>
            <CartItemPrice item={item} />
            {!viewOnly && stockLeft && <TextPrimary color={appColor.Hex.HexEB0029}>{stockLeft}</TextPrimary>}
            {viewOnly && <TextPrimary color={appColor.Hex.Hex717272}>{quantity}</TextPrimary>}
          </View>
          {!viewOnly && !isGift && <CartItemControls {...changes} item={item} isOutOfStock={isOutOfStock} />}
        </View>
      </View>
      {!viewOnly && !isGift && <WishlistIcon product={item} size={20} style={styles.heart} />}
    </View>
  );
});

/** Gives the picture its own aspect ratio inside the frame, so that the round corners are visible. */
function CartItemImage({ imageUrl }: { imageUrl?: string }) {
  const { width, height } = FRAME;
  const aspectRatio = useImageAspectRatio(imageUrl) ?? width / height;
  return (
    <View style={styles.frame}>
      <ImageRenderer
        source={imageUrl}
        style={{ width: Math.min(width, height * aspectRatio), aspectRatio, borderRadius: 8 }}
        resizeMode="contain"
      />
    </View>
  );
}

type CartItemControlsProps = Pick<Props, "item" | "isOutOfStock" | "onChangeQuantity" | "onPressDeleteItem">;

function CartItemControls({ item, isOutOfStock, onChangeQuantity, onPressDeleteItem }: CartItemControlsProps) {
  const [lastRequest, setLastRequest] = useState<{ item: ProductRecord; quantity: number }>();
  // If fewer pieces are left than the cart contains, the back end also refuses a smaller quantity. Count from that one, so
  // that further taps reach the quantity that is left. If even a single piece was refused, the next tap must request it
  // again, and not remove the item.
  const refusedQuantity = useAppSelector((state) => {
    const { params: change, error } = selectUpdateCartItem(state);
    if (error?.status !== 400 || !change || change.item_id !== item.item_id) return undefined;
    return change.qty < (item.qty ?? 0) ? Math.max(change.qty, 2) : undefined;
  });
  // Further taps count from the requested quantity until the cart is loaded again, which also happens after a failed
  // request. The loaded cart contains a new `item` object.
  const requestedQuantity = lastRequest?.item === item ? lastRequest.quantity : refusedQuantity;
  const changeQuantity = (quantity: number) => {
    // Before an item is removed, the shopper must confirm, and can still cancel.
    const isRemoval = quantity <= 0;
    if (!isRemoval) setLastRequest({ item, quantity });
    onChangeQuantity?.(item, quantity);
  };
  return (
    <View style={styles.controls}>
      <Touchable
        accessibilityLabel={`${getString("delete")} ${item.name ?? ""}`}
        hitSlop={10}
        onPress={() => onPressDeleteItem?.(item)}
      >
        <appImage.Icons.CartDeleteIconSVG />
      </Touchable>
      {isOutOfStock ? (
        <Touchable hitSlop={10} onPress={() => openSimilarProducts(item)}>
          <TextPrimary fontWeight="600" textDecorationLine="underline">
            {getString("lihatBarangSerupa")}
          </TextPrimary>
        </Touchable>
      ) : (
        <QuantityStepper
          quantity={item.qty ?? 0}
          requestedQuantity={requestedQuantity}
          productName={item.name}
          onChange={changeQuantity}
        />
      )}
    </View>
  );
}

function openSimilarProducts(item: ProductRecord) {
  const { category_id: catId, brand_id, size_id } = item;
  if (!catId) return;
  const listing: ListingParams = { catId, nameCategory: ProductHelper.getCategoryNameById(String(catId)) };
  if (brand_id) {
    listing.brandPage = true;
    listing.brandValue = { label: new AttributeHelper().getBrand(brand_id), value: brand_id };
  }
  // `gtmVariant` is the label of the size, such as "M". Analytics uses it, too.
  if (size_id) listing.size = [{ value: String(size_id), title: new CartItemHelper(item).gtmVariant }];
  openListing(listing);
}

const FRAME = { width: 68, height: 88 };
const { Tiny, Medium } = appDimension.Spacing;

const styles = StyleSheet.create({
  item: { flexDirection: "row", gap: Medium, padding: Medium },
  card: { borderRadius: 16, backgroundColor: appColor.White },
  frame: { ...FRAME, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
  besideHeart: { paddingRight: 28 },
  // On narrow phones, the controls wrap below a long price.
  foot: { flexGrow: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: Tiny, marginTop: Tiny },
  controls: { flexDirection: "row", alignItems: "center", gap: Medium, marginLeft: "auto" },
  faded: { opacity: 0.6 },
  heart: { position: "absolute", top: Medium, right: Medium },
});
