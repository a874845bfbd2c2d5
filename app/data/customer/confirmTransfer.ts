import type { PaymentConfirmationForm } from "../../domain/member/accountRecords";
import { OrderHelper } from "../../domain/order/OrderHelper";
import { inDoubt, surely } from "../surely";
import { CustomerRepository } from "./CustomerRepository";

const repository = CustomerRepository.create();

/** Tells the shop of a transfer. When nobody answers, a member's order says whether it has been told. */
export const confirmTransfer = (confirmation: PaymentConfirmationForm) =>
  inDoubt(
    surely(
      () => repository.addConfirmationPayment(confirmation),
      async () => {
        const order = await repository.orderDetail(confirmation.bankTransferInformation.order_id);
        return Boolean(new OrderHelper(order).isPaymentConfirmation());
      },
    ),
  );
