import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { amountToPay } from "../../domain/payment/seenOrder";
import type { PlacedOrder } from "../../routing/routeParams";
import { CustomerRepository } from "../customer/CustomerRepository";
import { inTime } from "../inTime";

/** The shopper can't do anything meanwhile, and also finds the order in the list of orders. */
const TIMEOUT_MS = 4000;

/**
 * Finds the number of an order whose response got lost: it is the member's newest order if the total is the same. Guests have
 * no list of orders.
 */
export async function findNewestOrderId({ total, guestEmail }: PlacedOrder): Promise<OrderId | undefined> {
  if (guestEmail) return undefined;
  const ownOrders = { customer_id: Number(CustomerHelper.userId()) };
  const newest = await inTime(CustomerRepository.create().orderListing(1, 1, ownOrders), TIMEOUT_MS);
  const order = newest?.items?.[0];
  return order && amountToPay(order) === total ? order.entity_id : undefined;
}
