import { getString } from "../../theme/getString";
import type { Order } from "./orderRecords";

/**
 * An order contains a name, an address and a phone number. Only people who know its number and its e-mail address may
 * see it, so both are checked here, whatever the back end returns.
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
