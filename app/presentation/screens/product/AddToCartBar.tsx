/*
 * Draws a bar fixed to the bottom of the product screen, with an optional size button and a cart
 * button. It keeps no state: the caller's props decide the labels, icon and colors, and presses go
 * back through the two callbacks. The layout depends on the font scale and the notch, which are
 * read once when the module loads.
 */
import { StyleSheet, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { fontScale } from "../../../platform/fontScale";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";

type Props = {
  /** Empty until a size is chosen. If undefined, the bar has no size button. */
  sizeLabel?: string;
  isAddedToCart: boolean;
  isSoldOut: boolean;
  onPressSize: () => void;
  /**
   * Called both for adding the product and for opening the cart, so the caller must tell the two
   * apart by the same state it passes as isAddedToCart.
   */
  onPressCartButton: () => void;
};

export function AddToCartBar({ sizeLabel, isAddedToCart, isSoldOut, onPressSize, onPressCartButton }: Props) {
  // Compares with undefined because an empty label must still show the button, which then displays
  // a general text for the size.
  const hasSizeButton = sizeLabel !== undefined;
  // After the product has been added, the button opens the cart. "Add_Cart" is the text "To the cart".
  const title = getString(isAddedToCart ? "Add_Cart" : "tambah");
  const CartIcon = isAddedToCart ? appImage.Icons.CartBag : appImage.Icons.ShoppingBags;
  // A sold-out product that is already in the cart keeps its button enabled, because the button
  // then only leads to the cart.
  const isDisabled = isSoldOut && !isAddedToCart;
  const color = isDisabled ? appColor.Hex.Hex9F9FA2 : appColor.White;
  return (
    <View style={styles.bar}>
      {hasSizeButton && (
        <Touchable
          accessibilityLabel={`${getString("size")} ${sizeLabel}`.trim()}
          style={[styles.pill, styles.size]}
          onPress={onPressSize}
        >
          <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Medium} fontWeight="500">
            {sizeLabel || getString("ukuran")}
          </TextPrimary>
          <appImage.Icons.ChevronDownSVG width={12} />
        </Touchable>
      )}
      <Touchable
        disabled={isDisabled}
        ignoresStrayTaps={!isAddedToCart}
        style={[styles.pill, isDisabled ? styles.disabled : styles.cart]}
        onPress={onPressCartButton}
      >
        <CartIcon width={20} height={20} color={color} />
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" color={color}>
          {title}
        </TextPrimary>
      </Touchable>
    </View>
  );
}

const notchPadding = DeviceHelper.hasNotch() ? 15 : 0;
/** With a large font, each button needs the full width. */
const isStacked = fontScale > 1.2;
/**
 * Gives 60 for one row and 116 for stacked buttons, plus 15 with a notch, so 131 at most. The bar
 * is positioned absolutely and takes no space in the layout, so content behind it needs this much
 * room. The numbers aren't derived from the styles below: adjust them when the paddings, the gap
 * or the minimum button height change.
 */
export const BAR_HEIGHT = (isStacked ? 116 : 60) + notchPadding;

const styles = StyleSheet.create({
  bar: {
    ...bottomPanelStyle,
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: appDimension.Spacing.Small,
    paddingBottom: appDimension.Spacing.Small + notchPadding,
    paddingHorizontal: appDimension.Spacing.Large,
    flexDirection: isStacked ? "column" : "row",
    gap: appDimension.Spacing.Medium,
  },
  pill: {
    // `flex: 1` would set flexBasis to 0, and the button with more padding would be wider than the other.
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: "50%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: appDimension.Spacing.Small,
    minHeight: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: appColor.Black,
  },
  size: { paddingHorizontal: appDimension.Spacing.Large, justifyContent: "space-between" },
  cart: { backgroundColor: appColor.Black },
  disabled: { borderWidth: 0, backgroundColor: appColor.Hex.HEXF7F7F7 },
});
