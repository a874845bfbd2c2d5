import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { formatRupiah } from "../../../domain/formatRupiah";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

type Props = { cart?: CartRecord | null; onPromoPress: () => void };

const { CartVoucherIconSVG, CartVoucherGreenIconSVG, ChevronRightSVG } = appImage.Icons;
const GREEN = appColor.Hex.Hex11B443;
/** The discount if all applied vouchers only reduce the delivery costs. */
const ZERO_PRICE = formatRupiah(0);

/** The row of the cart that opens the vouchers. Shows the discount of the applied ones. */
export const CartPromoView = memo(function CartPromoView({ cart, onPromoPress }: Props) {
  const helper = new CartHelper(cart);
  const count = helper.appliedSpecificCoupon.length;
  const discount = `${getString("discount")} `;
  const amount = helper.getVoucherAmount(cart);
  const used = `${count} ${getString("promoUse")}`;
  return (
    <Touchable style={[styles.row, count > 0 && styles.used]} onPress={onPromoPress}>
      {count > 0 ? <CartVoucherGreenIconSVG /> : <CartVoucherIconSVG />}
      <View style={styles.texts}>
        {count > 0 ? (
          <>
            {amount !== ZERO_PRICE && (
              <TextPrimary>
                {discount}
                <TextPrimary fontWeight="600">{amount}</TextPrimary>
              </TextPrimary>
            )}
            <TextPrimary fontSize={appDimension.Font.Tiny} color={GREEN}>
              {used}
            </TextPrimary>
          </>
        ) : (
          <TextPrimary>{getString("promoMessage")}</TextPrimary>
        )}
      </View>
      <ChevronRightSVG />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    minHeight: 44,
    paddingHorizontal: appDimension.Spacing.Large,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: appColor.Black,
  },
  used: { borderColor: GREEN },
  texts: { flex: 1 },
});
