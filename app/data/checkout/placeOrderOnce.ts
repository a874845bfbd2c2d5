import type { OrderId } from "../../domain/payment/checkoutRecords";
import type { PaymentMethod } from "../../domain/payment/paymentMethods";
import { isUnanswered } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { CartRepository } from "../cart/CartRepository";
import type { PaymentManager } from "./PaymentManager";

/** Without an id the order may exist all the same: nobody answered, and the cart is closed. */
export type Placement = { orderId?: OrderId };

const CHECKS = 5;
const CHECK_MS = 2000;

const pause = () => new Promise((resolve) => setTimeout(resolve, CHECK_MS));

/**
 * Places an order, and finds out what became of it when no answer comes. It rejects only when there is no order, so
 * that who tries again never orders twice.
 */
export async function placeOrderOnce(
  manager: PaymentManager,
  { code, additionalData }: PaymentMethod,
  email?: string,
): Promise<Placement> {
  try {
    return { orderId: await manager.placeOrder(code, additionalData, email) };
  } catch (error) {
    if (!isUnanswered(error as APIError)) throw error;
    for (let check = 0; check < CHECKS; check++) {
      await pause();
      if (await isCartClosed()) return {};
    }
    throw error;
  }
}

/** The back end closes the cart that has become an order. */
async function isCartClosed(): Promise<boolean> {
  try {
    const { is_active } = (await CartRepository.create().getCart()) as { is_active?: boolean };
    return is_active === false;
  } catch (error) {
    return (error as APIError).status === 404;
  }
}
