import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { buildNewCardFields, buildSavedCardFields } from "../../domain/payment/cardEntry";
import type { CardToken, NewCardFields, SavedCardFields } from "../../domain/payment/checkoutRecords";
import type { PaymentChoice } from "../../domain/payment/paymentChoice";
import { getPaymentMethodDetails, isCardMethod } from "../../domain/payment/paymentMethodDetails";
import { Utilities } from "../../gateway/Utilities";
import { getString } from "../../theme/getString";
import { CheckoutRepository } from "./CheckoutRepository";

/**
 * For a card, the payment data is a token of the payment gateway, because the shop must not receive the card's number
 * and security code. `clientKey` is the shop's key at the gateway.
 */
export async function createPaymentData(choice: PaymentChoice, clientKey?: string | null): Promise<object | undefined> {
  const { method, card } = choice;
  if (!method) return undefined;
  const { code, additionalData } = method;
  if (!isCardMethod(method)) return getPaymentMethodDetails(code).buildPaymentData?.(choice) ?? additionalData;
  if (!additionalData?.savedCard) return createNewCardPaymentData(card, clientKey);
  const { token_id } = await fetchCardToken(buildSavedCardFields(method, card), clientKey);
  // `publish_hash` isn't a typing mistake: the back end uses both names for this value.
  return { publish_hash: additionalData.public_hash, cc_token: token_id };
}

async function createNewCardPaymentData(card: PaymentChoice["card"], clientKey?: string | null): Promise<object> {
  const fields = buildNewCardFields(card);
  const { token_id, hash } = await fetchCardToken(fields, clientKey);
  // Without `fields`, `fetchCardToken` has thrown an error.
  const { card_number = "", card_exp_year, card_exp_month } = fields ?? {};
  return {
    cc_type: Utilities.getCardTypeShort(card_number),
    cc_exp_year: card_exp_year,
    cc_exp_month: card_exp_month,
    cc_number_enc: hash,
    cc_number_last4: card_number.slice(-4),
    cc_token: token_id,
    is_active_payment_token_enabler: CustomerHelper.isSignedIn() && Boolean(card?.saveData),
  };
}

async function fetchCardToken(fields?: NewCardFields | SavedCardFields, clientKey?: string | null): Promise<CardToken> {
  if (!fields) throw { message: getString("missingCreditCardInfo") };
  const token = await CheckoutRepository.create().getCardToken(fields, clientKey);
  if (!token.token_id) throw { message: getString("cardRejected") };
  return token;
}
