import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { getCancellationText } from "../../domain/payment/paymentState";
import { getString } from "../../theme/getString";
import { CustomerRepository } from "./CustomerRepository";

const repository = CustomerRepository.create();

/**
 * Checks the order first. While the form was open, the order may have been cancelled, or the shopper may have confirmed
 * the transfer in another browser tab.
 */
export async function confirmTransfer(confirmation: PaymentConfirmationForm): Promise<unknown> {
  const order = await repository.orderDetail(confirmation.bankTransferInformation.order_id).catch(() => undefined);
  const isReported = new OrderHelper(order).isPaymentConfirmation() !== undefined;
  const problem = getCancellationText(order?.status) ?? (isReported ? getString("transferReported") : undefined);
  if (problem) throw { status: 409, message: problem };
  return repository.addConfirmationPayment(confirmation);
}
