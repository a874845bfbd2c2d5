import { memo } from "react";
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { type RootState, useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import type { WishlistEntry } from "../../../domain/catalog/contentRecords";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { createCachedLookup } from "../../../domain/createCachedLookup";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { addItemToWishlist, deleteItemFromWishlist, selectGetWishlist } from "../../../state/wishlist";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { tapBlockerProps } from "../base/strayTaps";
import { Touchable } from "../base/Touchable";
import { useSignedIn } from "../base/useSignedIn";
import { DropDownHolder } from "../feedback/DropDownHolder";

type Props = {
  product: ProductRecord;
  size?: number;
  icon?: Drawing;
  /** Replaces the default position in the lower right corner of the parent. */
  style?: StyleProp<ViewStyle>;
  /** Style of the touchable area if it is larger than the heart. */
  touchStyle?: StyleProp<ViewStyle>;
};

const findWishlistEntry = createCachedLookup<WishlistEntry>((entry) => String(entry.product_id));

/**
 * Returns only the id, so that most hearts aren't rendered again when the wishlist changes. Returns `undefined` if the
 * product isn't in the wishlist.
 */
function selectWishlistEntryId(state: RootState, { id, product_id }: ProductRecord) {
  const entries = selectGetWishlist(state).data;
  const entry = entries && (findWishlistEntry(entries, String(id)) ?? findWishlistEntry(entries, String(product_id)));
  return entry && String(entry.wishlist_item_id ?? "");
}

const TOUCH_MARGIN = 10;
const MISSED_TAP_MARGIN = 7;

export const WishlistIcon = memo(function WishlistIcon({
  product,
  size = 18,
  icon: EmptyHeart = appImage.Icons.HeartSVG,
  style = styles.corner,
  touchStyle,
}: Props) {
  const isSignedIn = useSignedIn();
  const entryId = useAppSelector((state) => selectWishlistEntryId(state, product));
  const handlers = { error: ({ message }: APIError) => DropDownHolder.showErrorAlert(message) };
  const addition = useSend(addItemToWishlist, handlers);
  const removal = useSend(deleteItemFromWishlist, handlers);
  const isBusy = addition.isBusy || removal.isBusy;
  const isListed = isSignedIn && entryId !== undefined;

  const toggle = async () => {
    if (isBusy) return;
    if (isListed) return removal.send(entryId);
    reportWishlistAddition(product);
    if (await CustomerHelper.checkSignedIn()) {
      InsiderGateway.sendAddWishlistEvent(product);
      return addition.send(product.parent_sku || product.sku || "");
    }
    NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, wishlist: true, products: product });
  };

  const hitSlop = touchStyle ? 0 : TOUCH_MARGIN;
  return (
    // Catches taps that just miss the heart, because they would open the card around it.
    <Pressable
      {...tapBlockerProps}
      accessible={false}
      tabIndex={-1}
      hitSlop={hitSlop + MISSED_TAP_MARGIN}
      style={style}
    >
      <Touchable
        accessibilityRole="switch"
        accessibilityLabel={`${getString("wishlist")} ${product.name ?? ""}`}
        aria-checked={isListed}
        aria-busy={isBusy}
        pressedOpacity={0.75}
        ignoresStrayTaps
        hitSlop={hitSlop}
        style={[touchStyle ?? styles.target, isBusy && styles.busy]}
        onPress={toggle}
      >
        {isListed ? (
          <appImage.Icons.HeartSelected width={size + 2} height={size + 2} />
        ) : (
          <EmptyHeart width={size} height={size} />
        )}
      </Touchable>
    </Pressable>
  );
});

/** The shop's reports expect the product page, even if the shopper has tapped a heart on another screen. */
function reportWishlistAddition({ name }: ProductRecord) {
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category: GAEventCategory.ProductDetailPage,
    action: GAEventAction.AddedToWishlist,
    label: name,
    screen: "Product Detail Screen",
  });
}

const styles = StyleSheet.create({
  target: { padding: 2, margin: -2 },
  busy: { opacity: 0.4 },
  corner: { position: "absolute", right: 0, bottom: 0, width: 20, justifyContent: "flex-end" },
});
