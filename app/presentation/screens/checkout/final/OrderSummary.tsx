import { formatRupiah } from "../../../../domain/formatRupiah";
import { OrderHelper } from "../../../../domain/order/OrderHelper";
import type { Order } from "../../../../domain/order/orderRecords";
import { getString } from "../../../../theme/getString";
import { DetailRow, DiscountRow, RowDivider } from "../../../components/order/OrderParts";
import { PaymentMethodLines } from "../../../components/order/PaymentMethodLines";
import { PlatformFeeRow } from "../../../components/order/PlatformFeeRow";
import { ChildContainerView } from "../ChildContainerView";

export function OrderSummary({ order }: { order: Order }) {
  const helper = new OrderHelper(order);
  const { productDiscount, shippingDiscount } = helper;
  // The title "Bank Transfer" doesn't name the bank.
  const method = helper.methodPayment === "Bank Transfer" ? helper.bankTitle : helper.methodPayment;
  const points = Number(order.extension_attributes?.tavo_point_used) || 0;
  return (
    <>
      <ChildContainerView title={getString("purchaseDetail")} titleWeight="700">
        <DetailRow label={getString("paymentMethod")} value={<PaymentMethodLines title={method} />} />
        <DetailRow label={getString("orderBy")} value={order.increment_id ?? ""} />
        <DetailRow label={getString("purchaseDate")} value={helper.date.toUpperCase()} />
      </ChildContainerView>
      <ChildContainerView title={getString("paymentDetail")} titleWeight="700">
        <DetailRow label={getString("promoPrice")} value={helper.subtotal} />
        {productDiscount !== "" && <DiscountRow label={getString("totalPromo")} amount={productDiscount} />}
        <DetailRow label={getString("delivery")} value={helper.shipAmount} />
        <PlatformFeeRow fee={helper} />
        {shippingDiscount !== "" && <DiscountRow label={getString("discountShipping")} amount={shippingDiscount} />}
        {points > 0 && <DiscountRow label={getString("kelvantiRewardPoint")} amount={formatRupiah(points)} />}
        <RowDivider />
        <DetailRow label={getString("total")} value={helper.grand_total} />
      </ChildContainerView>
    </>
  );
}
