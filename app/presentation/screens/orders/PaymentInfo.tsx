import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { rupiah } from "../../../domain/rupiah";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { ModalInfo } from "../../components/feedback/ModalInfo";
import { DetailHeading, DetailRow, ThinLine } from "../../components/order/OrderParts";
import { VoucherOrderView } from "./ProductItemOrder";

/** How an order is paid, and how its total comes about. */
export function PaymentInfo({ order }: { order: Order }) {
  const helper = new OrderHelper(order);
  const { discount, discountNumber, shippingDiscount, platformFee, platformFeeLabel } = helper;
  const points = Number(order.extension_attributes?.tavo_point_used) || 0;
  const [isFeeExplained, setFeeExplained] = useState(false);
  const aboutFee = `${getString("information")} ${platformFeeLabel}`;
  return (
    <View style={styles.section}>
      <DetailHeading title={getString("informasiPembayaran")} />
      <DetailRow label={getString("paymentMethod")} value={<PaymentMethod title={helper.methodPayment} />} />
      <ThinLine />
      <DetailRow label={getString("totalHarga")} value={helper.subtotal} />
      {discountNumber > 0 && discount !== "" && <Saving label={getString("totalPromo")} amount={discount} />}
      <VoucherOrderView vouchers={helper.discountValueMap} />
      <DetailRow label={getString("shippingCosts")} value={helper.shipAmount} />
      {shippingDiscount !== "" && <Saving label={getString("discountShipping")} amount={shippingDiscount} />}
      {points !== 0 && <Saving label={getString("kelvantiRewardPoint")} amount={rupiah(points)} />}
      {platformFee && (
        <DetailRow label={platformFeeLabel} value={helper.platformFeeValue}>
          <Touchable accessibilityLabel={aboutFee} hitSlop={14} onPress={() => setFeeExplained(true)}>
            <appImage.Icons.FilledInfoSVG width={16} height={16} />
          </Touchable>
        </DetailRow>
      )}
      <ThinLine />
      <DetailRow label={getString("total")} value={helper.grand_total} isBold color={appColor.Hex.HexE1001E} />
      <ThinLine />
      <DetailRow label={getString("saveTotal")} value={helper.savingTotal} />
      {isFeeExplained && (
        <ModalInfo title={aboutFee} desc={helper.platformFeeDesc} onClose={() => setFeeExplained(false)} />
      )}
    </View>
  );
}

const Saving = ({ label, amount }: { label: string; amount: string }) => (
  <DetailRow label={label} value={`-${amount}`} color={appColor.Hex.Hex11B443} />
);

/** The back end writes the method as HTML, its details in brackets. */
const PaymentMethod = ({ title }: { title: string }) => (
  <View style={styles.method}>
    {title.split(/<br\s*\/?>/).map((part, _place, parts) => (
      <TextPrimary key={part} fontSize={appDimension.Font.SmallX} style={styles.methodText}>
        {parts.length > 1 ? part.trim().replace(/\s*\(/, "\n(") : part}
      </TextPrimary>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: appDimension.Spacing.Medium, padding: appDimension.Spacing.Large },
  method: { flexShrink: 1 },
  methodText: { textAlign: "right" },
});
