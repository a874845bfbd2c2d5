import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { openListing } from "../../../routing/openListing";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { useAspectRatio } from "../base/useAspectRatio";
import { CartLinePrice } from "./CartLinePrice";
import { QuantityStepper } from "./QuantityStepper";
import { useCatalogueText } from "./useCatalogueText";
import { WishlistIcon } from "./WishlistIcon";

type Props = {
  item?: ProductRecord;
  isOutOfStock?: boolean;
  /** Shows the line without anything to change. */
  viewOnly?: boolean;
  /** Tells colour and size in a line that is for viewing only. */
  checkoutOnly?: boolean;
  onPress?: (line: ProductRecord) => void;
  /** Asks for a quantity. 0 stands for a line to remove. */
  onChangeQuantity?: (line: ProductRecord, quantity: number) => void;
  onPressDeleteItem?: (line: ProductRecord) => void;
};

/** A line of the cart. */
export const ItemProductCartView = memo(function ItemProductCartView({ item, ...props }: Props) {
  return item ? <Line {...props} line={item} /> : null;
});

type LineProps = Omit<Props, "item"> & { line: ProductRecord };

function Line({ line, isOutOfStock = false, viewOnly = false, checkoutOnly = false, onPress, ...changes }: LineProps) {
  const options = useCatalogueText(() => new CartItemHelper(line).options);
  const color = isOutOfStock ? appColor.Hex.Hex9F9FA2 : appColor.Black;
  const isGift = Boolean(line.free_item);
  const stock = Number.parseInt(line.alert_qty ?? "", 10);
  const stockLeft = stock > 0 && `${getString("sisa")} ${stock}`;
  const quantity = `Qty: ${line.qty ?? 0}`;
  const picture = <Picture address={line.image} />;
  return (
    <View style={[styles.line, isOutOfStock && styles.card]}>
      {onPress && !isOutOfStock && !isGift ? (
        <Touchable accessibilityLabel={line.name} onPress={() => onPress(line)}>
          {picture}
        </Touchable>
      ) : (
        <View style={isOutOfStock && styles.faded}>{picture}</View>
      )}
      <View style={styles.texts}>
        <TextPrimary numberOfLines={1} fontWeight={viewOnly ? "700" : "600"} color={color} style={styles.besideHeart}>
          {line.brand_name}
        </TextPrimary>
        <TextPrimary numberOfLines={3} fontWeight={viewOnly ? "700" : "400"} color={color} style={styles.besideHeart}>
          {line.name}
        </TextPrimary>
        {options !== "" && (!viewOnly || checkoutOnly) && (
          <TextPrimary numberOfLines={1} color={isOutOfStock ? color : appColor.Hex.Hex717272}>
            {options}
          </TextPrimary>
        )}
        <View style={styles.foot}>
          <View style={isOutOfStock && styles.faded}>
            <CartLinePrice line={line} />
            {!viewOnly && stockLeft && <TextPrimary color={appColor.Hex.HexEB0029}>{stockLeft}</TextPrimary>}
            {viewOnly && <TextPrimary color={appColor.Hex.Hex717272}>{quantity}</TextPrimary>}
          </View>
          {!viewOnly && !isGift && <Controls {...changes} line={line} isOutOfStock={isOutOfStock} />}
        </View>
      </View>
      {!viewOnly && !isGift && <WishlistIcon product={line} size={20} style={styles.heart} />}
    </View>
  );
}

/** The round corners are those of the picture, which seldom has the shape of its frame. */
function Picture({ address }: { address?: string }) {
  const { width, height } = FRAME;
  const aspectRatio = useAspectRatio(address) ?? width / height;
  return (
    <View style={styles.frame}>
      <ImageRenderer
        source={address}
        style={{ width: Math.min(width, height * aspectRatio), aspectRatio, borderRadius: 8 }}
        resizeMode="contain"
      />
    </View>
  );
}

type ControlsProps = Pick<LineProps, "line" | "isOutOfStock" | "onChangeQuantity" | "onPressDeleteItem">;

function Controls({ line, isOutOfStock, onChangeQuantity, onPressDeleteItem }: ControlsProps) {
  const [asked, setAsked] = useState<{ of: ProductRecord; quantity: number }>();
  const change = (quantity: number) => {
    // 0 brings a question, which may be answered with no.
    if (quantity > 0) setAsked({ of: line, quantity });
    onChangeQuantity?.(line, quantity);
  };
  // The next record tells what became of it.
  const wanted = asked?.of === line ? asked.quantity : undefined;
  return (
    <View style={styles.controls}>
      <Touchable
        accessibilityLabel={`${getString("delete")} ${line.name ?? ""}`}
        hitSlop={10}
        onPress={() => onPressDeleteItem?.(line)}
      >
        <appImage.Icons.CartDeleteIconSVG />
      </Touchable>
      {isOutOfStock ? (
        <Touchable hitSlop={10} onPress={() => openSimilarProducts(line)}>
          <TextPrimary fontWeight="600" textDecorationLine="underline">
            {getString("lihatBarangSerupa")}
          </TextPrimary>
        </Touchable>
      ) : (
        <QuantityStepper quantity={line.qty ?? 0} wanted={wanted} name={line.name} onChange={change} />
      )}
    </View>
  );
}

/** The same brand and size in the same category, as far as the product has them. */
function openSimilarProducts(line: ProductRecord) {
  const { category_id: catId, brand_id, size_id } = line;
  if (!catId) return;
  openListing({
    catId,
    nameCategory: ProductHelper.getCategoryNameById(String(catId)),
    ...(brand_id && {
      brandPage: true,
      brandValue: { label: new AttributeHelper().getBrand(brand_id), value: brand_id },
    }),
    ...(size_id && { size: [{ value: String(size_id), title: new CartItemHelper(line).gtmVariant }] }),
  });
}

const FRAME = { width: 68, height: 88 };
const { Tiny, Medium } = appDimension.Spacing;

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: Medium, padding: Medium },
  card: { borderRadius: 16, backgroundColor: appColor.White },
  frame: { ...FRAME, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
  besideHeart: { paddingRight: 28 },
  // On a narrow phone the controls stand below a long price.
  foot: { flexGrow: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: Tiny, marginTop: Tiny },
  controls: { flexDirection: "row", alignItems: "center", gap: Medium, marginLeft: "auto" },
  faded: { opacity: 0.6 },
  heart: { position: "absolute", top: Medium, right: Medium },
});
