import { useContext, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { selectHasSavedItems, setHasSavedItems } from "../../../state/cart";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { IsScreenInFrontContext } from "../../components/base/IsScreenInFrontContext";
import { SoldOutHeader } from "../../components/cart/SoldOutHeader";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ItemProductCartView } from "../../components/product/ItemProductCartView";
import { CollapsibleHeader } from "./CollapsibleHeader";

type Props = { cart?: CartRecord; onRemoveSoldOut: () => void };

/** Sold-out items are visible even while the list is collapsed, because the shopper must remove them before paying. */
export function CheckoutCartView({ cart, onRemoveSoldOut }: Props) {
  const [isOpen, setOpen] = useState(false);
  const dispatch = useAppDispatch();
  const hasSavedItems = useAppSelector(selectHasSavedItems).data === true;
  const isInFront = useContext(IsScreenInFrontContext);
  // After a sign-in, the cart can also contain items that the member had saved earlier. Show them before the payment.
  useEffect(() => {
    if (!hasSavedItems || !isInFront) return;
    setOpen(true);
    DropDownHolder.showInfoAlert(getString("cartHasSavedItems"));
    dispatch(setHasSavedItems(false));
  }, [hasSavedItems, isInFront, dispatch]);
  // In the checkout, the items have no buttons, but show their colour and size.
  const itemProps = { viewOnly: true, checkoutOnly: true };
  const soldOutItems = CartHelper.getSoldOutItems(cart?.items);
  return (
    <View>
      <View style={styles.head}>
        <CollapsibleHeader title={getString("viewOrderDetail")} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      </View>
      {isOpen &&
        CartHelper.getItemsInStock(cart?.items).map((item) => (
          <ItemProductCartView key={item.item_id} item={item} {...itemProps} />
        ))}
      {soldOutItems.length > 0 && (
        <View style={styles.soldOut}>
          <SoldOutHeader onRemoveAll={onRemoveSoldOut} />
          {soldOutItems.map((item) => (
            <ItemProductCartView key={item.item_id} item={item} {...itemProps} isOutOfStock />
          ))}
        </View>
      )}
    </View>
  );
}

const { Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  head: { paddingHorizontal: Large },
  soldOut: { gap: Small, paddingHorizontal: Large, paddingBottom: Large },
});
