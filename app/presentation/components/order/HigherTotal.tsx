import { formatRupiah } from "../../../domain/formatRupiah";
import type { Order } from "../../../domain/order/orderRecords";
import { getAmountToPay } from "../../../domain/payment/orderChanges";
import { getString } from "../../../theme/getString";
import { Notice } from "../feedback/Notice";

type Props = {
  order: Order;
  /** What the pay button told. */
  seen?: number;
};

/** The cart can change in the last moment, on another phone: nobody pays more than they have seen without a word. */
export function HigherTotal({ order, seen }: Props) {
  const amount = getAmountToPay(order);
  if (seen === undefined || amount <= seen) return null;
  return (
    <Notice isProblem text={getString("higherTotal", { amount: formatRupiah(amount), seen: formatRupiah(seen) })} />
  );
}
