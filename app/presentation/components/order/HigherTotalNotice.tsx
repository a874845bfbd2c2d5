import { formatRupiah } from "../../../domain/formatRupiah";
import type { Order } from "../../../domain/order/orderRecords";
import { getAmountToPay } from "../../../domain/payment/orderChanges";
import { getString } from "../../../theme/getString";
import { Notice } from "../feedback/Notice";

type Props = {
  order: Order;
  /** What the pay button told. */
  seenTotal?: number;
};

/** The cart can change in the last moment, on another phone: nobody pays more than they have seen without a word. */
export function HigherTotalNotice({ order, seenTotal }: Props) {
  const amount = getAmountToPay(order);
  if (seenTotal === undefined || amount <= seenTotal) return null;
  return (
    <Notice isError text={getString("higherTotal", { amount: formatRupiah(amount), seen: formatRupiah(seenTotal) })} />
  );
}
