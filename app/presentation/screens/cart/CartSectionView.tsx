import { StyleSheet, View } from "react-native";
import type { CartSection } from "../../../domain/cart/Cart";
import { CartHelper } from "../../../domain/cart/CartHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { SoldOutHeader } from "../../components/cart/SoldOutHeader";
import { ItemProductCartView } from "../../components/product/ItemProductCartView";

type Props = {
  section: CartSection;
  onPressItem: (item: ProductRecord) => void;
  onChangeQuantity: (item: ProductRecord, quantity: number) => void;
  onRemoveItem: (item: ProductRecord) => void;
  onRemoveAll: () => void;
  onPressSuggestion: (section: CartSection) => void;
};

const OR = getString("or").toLowerCase();

/** A section contains the items of a bundle offer, the sold-out items, or all other items. */
export function CartSectionView({ section, onRemoveAll, onPressSuggestion, ...itemActions }: Props) {
  const { out_of_stock: isSoldOut = false, complete_title: completedOffer, suggest_title: suggestedOffer } = section;
  return (
    <View style={isSoldOut ? styles.soldOut : styles.card}>
      {isSoldOut && <SoldOutHeader onRemoveAll={onRemoveAll} />}
      {CartHelper.getProductInCartItemList([section]).map((item) => (
        <ItemProductCartView
          key={item.item_id}
          item={item}
          isOutOfStock={isSoldOut}
          onPress={itemActions.onPressItem}
          onChangeQuantity={itemActions.onChangeQuantity}
          onPressDeleteItem={itemActions.onRemoveItem}
        />
      ))}
      {completedOffer && (
        <TextPrimary color={appColor.Hex.Hex11B443} style={[styles.offer, styles.complete]}>
          {completedOffer}
        </TextPrimary>
      )}
      {completedOffer && suggestedOffer && <TextPrimary style={styles.or}>{OR}</TextPrimary>}
      {suggestedOffer && (
        <Touchable style={[styles.offer, styles.suggestion]} onPress={() => onPressSuggestion(section)}>
          <TextPrimary textAlign="center">{suggestedOffer}</TextPrimary>
        </Touchable>
      )}
    </View>
  );
}

const { Small, Medium } = appDimension.Spacing;

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: appColor.White },
  soldOut: { gap: Small },
  offer: { margin: Medium, marginTop: 0, paddingVertical: Small, paddingHorizontal: Medium, borderRadius: 8 },
  complete: { textAlign: "center", backgroundColor: appColor.Hex.HexE7F7EC },
  or: { marginBottom: Medium, textAlign: "center" },
  suggestion: { borderWidth: 1, borderStyle: "dashed", borderColor: appColor.Hex.Hex333333 },
});
