import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { ProductOptionValue } from "../../../domain/catalog/Product";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { IGNORE_CONTRAST_THEME } from "../base/ignoreContrastTheme";
import { Touchable } from "../base/Touchable";
import { useCatalogueText } from "./useCatalogueText";

type Props = {
  colorId: string;
  onPress?: (colorId: string, colorLabel: string) => void;
  /** Width of the ring. Only the selected colour has one. */
  borderWidth?: number;
  borderColor?: string;
  /** Shows a grey dot while the shopper selects wishlist items to remove. */
  selectToRemove?: boolean;
  isDisabled?: boolean;
  /** Diameter of the dot without its ring. */
  size?: number;
};

const MAX_COLORS_ON_CARD = 3;

const MIN_TOUCH_SIZE = 44;
const MARGIN = 2;

const WHITE = "#ffffff";
/** Colours that need an outline to be visible on a white card. */
const LIGHT_COLORS = ["WHITE", "MULTI COLOR", WHITE];

export const ProductColor = memo(function ProductColor(props: Props) {
  const { colorId, onPress, borderWidth = 0, borderColor = appColor.Black, isDisabled = false, size = 16 } = props;
  const hex = useCatalogueText(() => AttributeHelper.getHexColor(colorId));
  const name = useCatalogueText(() => new AttributeHelper().getColor(colorId));
  const isLight = LIGHT_COLORS.includes(name) || hex.toLowerCase() === WHITE;

  // The ring takes its space from the padding, so that the other colours don't move when the ring appears.
  const sizeWithRing = size * 1.25;
  const padding = (sizeWithRing - size) / 2 - borderWidth;
  const ring = [styles.ring, { borderWidth, borderColor, padding, borderRadius: size }];
  const dot = (
    <View
      style={[
        styles.dot,
        IGNORE_CONTRAST_THEME,
        isLight && styles.outlined,
        { width: size, height: size, backgroundColor: props.selectToRemove ? appColor.Hex.HexBFBFBF : hex },
      ]}
    >
      {isDisabled && <View style={styles.stroke} />}
    </View>
  );
  const swatch = <View style={ring}>{dot}</View>;
  if (!onPress) return swatch;
  // The dots are close to each other, so enlarge their touchable area only upwards and downwards.
  const verticalHitSlop = Math.max(0, (MIN_TOUCH_SIZE - sizeWithRing) / 2 - MARGIN);
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={getString("colourOf", { name })}
      aria-checked={borderWidth > 0}
      disabled={isDisabled}
      pressedOpacity={1}
      hitSlop={{ top: verticalHitSlop, bottom: verticalHitSlop }}
      onPress={() => onPress(colorId, name)}
    >
      {swatch}
    </Touchable>
  );
});

/** Product cards show the first colours, and how many others there are, such as "+2". */
export function splitColorsForCard(colors: readonly ProductOptionValue[]) {
  const hiddenCount = colors.length - MAX_COLORS_ON_CARD;
  return {
    shownColors: colors.slice(0, MAX_COLORS_ON_CARD),
    moreColorsText: hiddenCount > 0 && `+${hiddenCount}`,
  };
}

const styles = StyleSheet.create({
  ring: { marginVertical: MARGIN, marginRight: 6 },
  dot: { borderRadius: 99, alignItems: "center", justifyContent: "center" },
  outlined: { borderWidth: 1, borderColor: appColor.Hex.HexD4D5D9 },
  stroke: {
    position: "absolute",
    width: "140%",
    height: 2,
    backgroundColor: appColor.Black,
    transform: [{ rotate: "30deg" }],
  },
});
