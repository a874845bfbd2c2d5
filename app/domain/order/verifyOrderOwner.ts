import { getString } from "../../theme/getString";
import type { Order } from "./orderRecords";

/**
 * Whoever knows an order's number and its e-mail address may see it, and nobody else: the record holds a name, an
 * address and a phone. Whatever the back end answers, it goes no further before both agree.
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
