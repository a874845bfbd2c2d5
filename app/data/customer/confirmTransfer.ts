import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { getString } from "../../theme/getString";
import { CustomerRepository } from "./CustomerRepository";

const repository = CustomerRepository.create();

/** Checks the order first, because the shopper may already have confirmed the transfer in another browser tab. */
export async function confirmTransfer(confirmation: PaymentConfirmationForm): Promise<unknown> {
  const order = await repository.orderDetail(confirmation.bankTransferInformation.order_id).catch(() => undefined);
  if (order && new OrderHelper(order).isPaymentConfirmation()) {
    throw { status: 409, message: getString("transferReported") };
  }
  return repository.addConfirmationPayment(confirmation);
}
