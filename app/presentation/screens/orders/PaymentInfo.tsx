import { formatRupiah } from "../../../domain/formatRupiah";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { DetailRow, DetailSection, DiscountRow, RowDivider } from "../../components/order/OrderParts";
import { PaymentMethodLines } from "../../components/order/PaymentMethodLines";
import { PlatformFeeRow } from "../../components/order/PlatformFeeRow";
import { VoucherOrderView } from "../../components/order/ProductItemOrder";

export function PaymentInfo({ order }: { order: Order }) {
  const helper = new OrderHelper(order);
  const { productDiscount, shippingDiscount } = helper;
  const points = Number(order.extension_attributes?.tavo_point_used) || 0;
  return (
    <DetailSection title={getString("informasiPembayaran")}>
      <DetailRow label={getString("paymentMethod")} value={<PaymentMethodLines title={helper.methodPayment} />} />
      <RowDivider />
      <DetailRow label={getString("totalHarga")} value={helper.subtotal} />
      {productDiscount !== "" && <DiscountRow label={getString("totalPromo")} amount={productDiscount} />}
      <VoucherOrderView vouchers={helper.discountValueMap} />
      <DetailRow label={getString("shippingCosts")} value={helper.shipAmount} />
      {shippingDiscount !== "" && <DiscountRow label={getString("discountShipping")} amount={shippingDiscount} />}
      {points !== 0 && <DiscountRow label={getString("kelvantiRewardPoint")} amount={formatRupiah(points)} />}
      <PlatformFeeRow fee={helper} />
      <RowDivider />
      <DetailRow label={getString("total")} value={helper.grand_total} weight="700" color={appColor.Hex.HexE1001E} />
      <RowDivider />
      <DetailRow label={getString("saveTotal")} value={helper.savingTotal} />
    </DetailSection>
  );
}
