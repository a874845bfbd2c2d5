import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { getString } from "../../theme/getString";
import { CustomerRepository } from "./CustomerRepository";

const repository = CustomerRepository.create();

/** Tells the shop of a transfer, unless its order says that another window has done so. */
export async function confirmTransfer(confirmation: PaymentConfirmationForm): Promise<unknown> {
  const order = await repository.orderDetail(confirmation.bankTransferInformation.order_id).catch(() => undefined);
  if (order && new OrderHelper(order).isPaymentConfirmation()) {
    throw { status: 409, message: getString("transferReported") };
  }
  return repository.addConfirmationPayment(confirmation);
}
