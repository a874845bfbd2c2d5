import type { PaymentMethod } from "./paymentMethods";

/**
 * What is typed for a card. It lives in the memory of the checkout's screen alone: never in the store, in an action, in
 * storage, a log or a report.
 */
export type CardEntry = {
  /** As shown, in groups of four. */
  cardNumber?: string;
  expireDate?: { month: string; year: string };
  cvv?: string;
  saveData?: boolean;
};

/** What an order is paid with, as far as the shopper has chosen. */
export type PaymentChoice = {
  method?: PaymentMethod;
  /** Of a new card everything, of a saved card the security code. */
  card?: CardEntry;
  /** The id of the chosen Kredivo plan. */
  installmentOption?: string;
};
