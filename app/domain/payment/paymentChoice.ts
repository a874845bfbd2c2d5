import type { PaymentMethod } from "./paymentMethods";

/**
 * The card that the shopper enters. It stays in the memory of the checkout screen, and must never get into the state,
 * an action, the storage, a log or a report.
 */
export type CardEntry = {
  cardNumber?: string;
  expireDate?: { month: string; year: string };
  cvv?: string;
  /** Whether to save the card for later orders. */
  saveData?: boolean;
};

export type PaymentChoice = {
  method?: PaymentMethod;
  /** If the shopper pays with a saved card, this only contains the security code. */
  card?: CardEntry;
  installmentPlanId?: string;
};
