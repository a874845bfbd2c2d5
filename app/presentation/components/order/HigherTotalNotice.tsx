import { formatRupiah } from "../../../domain/formatRupiah";
import type { Order } from "../../../domain/order/orderRecords";
import { getAmountToPay } from "../../../domain/payment/orderChanges";
import { getString } from "../../../theme/getString";
import { Notice } from "../feedback/Notice";

type Props = {
  order: Order;
  expectedTotal?: number;
};

/**
 * Warns the shopper if the order costs more than the pay button showed. This happens if another device has changed the
 * cart right before the order was placed.
 */
export function HigherTotalNotice({ order, expectedTotal }: Props) {
  const amount = getAmountToPay(order);
  if (expectedTotal === undefined || amount <= expectedTotal) return null;
  const text = getString("higherTotal", { amount: formatRupiah(amount), seen: formatRupiah(expectedTotal) });
  return <Notice isError text={text} />;
}
