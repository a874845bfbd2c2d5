import { StyleSheet, View } from "react-native";
import { getProductBadgeText } from "../../../domain/catalog/getProductBadgeText";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { getWindowHeight, useWindowWidth } from "../../components/base/windowSize";
import { WishlistIcon } from "../../components/product/WishlistIcon";
import { GALLERY_HEIGHT, ImageProductSlider } from "./ImageProductSlider";
import { shareProduct } from "./shareProduct";

type Props = { product: ProductRecord; pictures: string[] };

export function ProductGallery({ product, pictures }: Props) {
  const badge = getProductBadgeText(product);
  const windowWidth = useWindowWidth();
  const width = getGalleryControlsWidth(windowWidth);
  return (
    <View>
      <ImageProductSlider imageUrls={pictures} productName={product.name} />
      <View style={[styles.edge, { width, left: (windowWidth - width) / 2 }]}>
        {badge && (
          <View style={styles.badge}>
            <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Tiny} fontWeight="600" color={appColor.White}>
              {badge}
            </TextPrimary>
          </View>
        )}
        <View style={styles.controls}>
          <Touchable
            accessibilityLabel={getString("share")}
            style={styles.round}
            onPress={() => void shareProduct(product)}
          >
            <appImage.Icons.ShareSVG width={20} height={20} />
          </Touchable>
          <WishlistIcon product={product} size={20} style={styles.heart} touchStyle={styles.round} />
        </View>
      </View>
    </View>
  );
}

/** On tablets the picture is narrower than the window. These widths keep the controls next to the picture. */
function getGalleryControlsWidth(windowWidth: number) {
  if (windowWidth <= 500) return windowWidth;
  if (windowWidth >= 1024) return windowWidth * 0.7119;
  return windowWidth * (windowWidth >= 745 ? 0.75 : 0.78);
}

/** Total height of the header, the chat button and the bar at the bottom. */
const COVERED_HEIGHT = 160;
/** If the window has little height, the controls move up, because the bar at the bottom would cover them. */
const CONTROLS_MARGIN = Math.max(appDimension.Spacing.LargeXX, GALLERY_HEIGHT + COVERED_HEIGHT - getWindowHeight());

const styles = StyleSheet.create({
  edge: {
    position: "absolute",
    top: 0,
    bottom: 0,
    alignItems: "flex-end",
    justifyContent: "space-between",
    padding: appDimension.Spacing.Large,
    pointerEvents: "box-none",
  },
  badge: {
    paddingHorizontal: 10,
    minHeight: 24,
    borderRadius: 12,
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  controls: { marginTop: "auto", gap: appDimension.Spacing.Small, marginBottom: CONTROLS_MARGIN },
  // Replaces the heart's default position in the lower right corner.
  heart: { position: "relative" },
  round: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.16)",
  },
});
