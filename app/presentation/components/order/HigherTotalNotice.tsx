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

/** Another device can change the cart right before the order is placed, so that the order costs more than expected. */
export function HigherTotalNotice({ order, seenTotal }: Props) {
  const amount = getAmountToPay(order);
  if (seenTotal === undefined || amount <= seenTotal) return null;
  return (
    <Notice isError text={getString("higherTotal", { amount: formatRupiah(amount), seen: formatRupiah(seenTotal) })} />
  );
}
