import { getString } from "../../theme/getString";
import type { Order } from "./orderRecords";

/**
 * Throws an error unless the order number and the e-mail address match. The order contains personal data, so don't rely
 * on the back end's check.
 */
export function verifyOrderOwner(order: Partial<Order> | undefined | null, orderNumber: string, email: string): Order {
  if (order?.entity_id === undefined || order.increment_id !== orderNumber) {
    throw { message: getString("errMessageEmailAndOrderId") };
  }
  if (order.customer_email?.toLowerCase() !== email.toLowerCase()) {
    throw { message: getString("errMessageEmailDontExist") };
  }
  return order as Order;
}
