/*
 * Shows a refund as an order card, with the first refunded variant as its product and the number
 * of variants as its count.
 */
import { memo } from "react";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Refund } from "../../../domain/order/orderRecords";
import { toProductSummary } from "../../../domain/order/productSummary";
import { OrderCardLayout } from "../../components/order/CardOrder";
import { getRefundRows } from "./refundRows";

type Props = { refund: Refund; onPress: (refund: Refund) => void };

/**
 * `memo` skips a render only if `refund` and `onPress` are the same references as before, so a
 * list should pass a stable handler.
 */
export const RefundCard = memo(function RefundCard({ refund, onPress }: Props) {
  const rows = getRefundRows(refund);
  // Without any variant row, the card falls back to the first product of the refund, and the count
  // is 0.
  return (
    <OrderCardLayout
      date={new OrderHelper({ created_at: refund.created_at }).date}
      number={refund.increment_id}
      product={rows[0]?.product ?? toProductSummary(refund.extension_attributes?.products?.[0])}
      count={rows.length}
      onPress={() => onPress(refund)}
    />
  );
});
