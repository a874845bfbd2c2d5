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
/** A discount of 0 isn't shown. It means that the vouchers only reduce the delivery costs. */
const ZERO_PRICE = formatRupiah(0);

/** The row that opens the voucher sheet, in the cart and in the checkout. */
export function CartPromoView({ cart, onPromoPress }: Props) {
  const helper = new CartHelper(cart);
  const voucherCount = helper.appliedCoupons.length;
  const hasVouchers = voucherCount > 0;
  const discountLabel = `${getString("discount")} `;
  // This method reads only its argument, not the cart of the helper.
  const discount = helper.getVoucherAmount(cart);
  const voucherCountText = `${voucherCount} ${getString("promoUse")}`;
  return (
    <Touchable style={[styles.row, hasVouchers && styles.withVouchers]} onPress={onPromoPress}>
      {hasVouchers ? <CartVoucherGreenIconSVG /> : <CartVoucherIconSVG />}
      <View style={styles.texts}>
        {hasVouchers ? (
          <>
            {/* Without the key, React would reuse this element for the other text, and fail in a translated page. */}
            {discount !== ZERO_PRICE && (
              <TextPrimary key="discount">
                {discountLabel}
                <TextPrimary fontWeight="600">{discount}</TextPrimary>
              </TextPrimary>
            )}
            <TextPrimary fontSize={appDimension.Font.Tiny} color={GREEN}>
              {voucherCountText}
            </TextPrimary>
          </>
        ) : (
          <TextPrimary>{getString("promoMessage")}</TextPrimary>
        )}
      </View>
      <ChevronRightSVG />
    </Touchable>
  );
}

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
  withVouchers: { borderColor: GREEN },
  texts: { flex: 1 },
});
