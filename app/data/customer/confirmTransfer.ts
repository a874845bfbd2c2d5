import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { isUnanswered } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { CustomerRepository } from "./CustomerRepository";

/** Tells the shop of a transfer. When nobody answers, a member's order says whether it has been told. */
export async function confirmTransfer(confirmation: PaymentConfirmationForm): Promise<void> {
  const repository = CustomerRepository.create();
  try {
    await repository.addConfirmationPayment(confirmation);
  } catch (error) {
    const { order_id } = confirmation.bankTransferInformation;
    const order = isUnanswered(error as APIError)
      ? await repository.orderDetail(order_id).catch(() => undefined)
      : undefined;
    if (!new OrderHelper(order).isPaymentConfirmation()) throw error;
  }
}
