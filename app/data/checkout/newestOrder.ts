import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { amountToPay } from "../../domain/payment/seenOrder";
import type { PlacedOrder } from "../../routing/routeParams";
import { CustomerRepository } from "../customer/CustomerRepository";
import { inTime } from "../inTime";

/** The checkout is held meanwhile. The list of orders shows it as well. */
const LIST_MS = 4000;

/** The member's newest order, when it costs as much as the one whose number nobody has told. Guests have no list. */
export async function newestOrder({ total, guestEmail }: PlacedOrder): Promise<OrderId | undefined> {
  if (guestEmail) return undefined;
  const own = { customer_id: Number(CustomerHelper.userId()) };
  const newest = await inTime(CustomerRepository.create().orderListing(1, 1, own), LIST_MS);
  const order = newest?.items?.[0];
  return order && amountToPay(order) === total ? order.entity_id : undefined;
}
