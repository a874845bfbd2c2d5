import { PAYMENT_METHOD_CODE, type PaymentMethod } from "./paymentMethods";

const { BANK_TRANSFER_MIDTRANS, BANK_TRANSFER, NOBU, CONVENIENCE_STORE, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;

/** They end with the order: its number is paid later, or the courier is. */
const PAID_LATER: readonly string[] = [
  BANK_TRANSFER_MIDTRANS,
  BANK_TRANSFER,
  NOBU,
  CONVENIENCE_STORE,
  CASH_ON_DELIVERY,
];

/** Whether the checkout can carry a way to pay through to its end. */
export const isPayable = ({ code }: PaymentMethod): boolean => PAID_LATER.includes(code);
