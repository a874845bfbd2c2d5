import { formatRupiah } from "../../../domain/formatRupiah";
import type { Order } from "../../../domain/order/orderRecords";
import { getAmountToPay } from "../../../domain/payment/orderChanges";
import { getString } from "../../../theme/getString";
import { Notice } from "../feedback/Notice";

type Props = {
  order: Order;
  /** The total that the pay button showed. */
  seenTotal?: number;
};

/**
 * The cart can still change on another device right before the order is placed. Tell the shopper if the total is
 * higher.
 */
export function HigherTotalNotice({ order, seenTotal }: Props) {
  const amount = getAmountToPay(order);
  if (seenTotal === undefined || amount <= seenTotal) return null;
  return (
    <Notice isError text={getString("higherTotal", { amount: formatRupiah(amount), seen: formatRupiah(seenTotal) })} />
  );
}
