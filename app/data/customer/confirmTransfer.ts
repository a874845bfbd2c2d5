import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { getString } from "../../theme/getString";
import { CustomerRepository } from "./CustomerRepository";

const repository = CustomerRepository.create();

/** The transfer may already have been confirmed in another browser tab. */
export async function confirmTransfer(confirmation: PaymentConfirmationForm): Promise<unknown> {
  const order = await repository.orderDetail(confirmation.bankTransferInformation.order_id).catch(() => undefined);
  if (order && new OrderHelper(order).isPaymentConfirmation()) {
    throw { status: 409, message: getString("transferReported") };
  }
  return repository.addConfirmationPayment(confirmation);
}
