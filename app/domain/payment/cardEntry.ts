import { Utilities } from "../../gateway/Utilities";
import { getString } from "../../theme/getString";
import type { NewCardFields, SavedCardFields } from "./checkoutRecords";
import type { CardEntry } from "./paymentChoice";
import type { PaymentMethod } from "./paymentMethods";

export const EMPTY_CARD = { saveData: true, expireDate: { month: "", year: "" } } satisfies CardEntry;

export type ExpireDate = NonNullable<CardEntry["expireDate"]>;
export type CardChange = Omit<CardEntry, "expireDate"> & { expireDate?: Partial<ExpireDate> };

/**
 * `card` must contain all earlier changes. Otherwise, one change could undo another when a phone fills in several
 * fields at once.
 */
export const applyCardChange = (card: CardEntry = EMPTY_CARD, { expireDate, ...change }: CardChange): CardEntry => ({
  ...card,
  ...change,
  expireDate: { ...EMPTY_CARD.expireDate, ...card.expireDate, ...expireDate },
});

const MIN_CARD_NUMBER_LENGTH = 12;

export const removeNonDigits = (text = ""): string => text.replace(/\D/g, "");

export const formatCardNumber = (text: string): string => removeNonDigits(text).replace(/\d{4}(?=\d)/g, "$& ");

/**
 * Only adds spaces if the shopper types at the end. New spaces after a change in the middle would move the cursor to
 * the end.
 */
export function formatTypedCardNumber(text: string, previous = ""): string {
  const isChangedAtEnd = text.startsWith(previous) || previous.startsWith(text);
  return isChangedAtEnd ? formatCardNumber(text) : text.replace(/[^\d ]/g, "");
}

/** Some phones fill in a year such as "2027", so this function removes the first two digits. */
export const formatTypedYear = (text: string): string =>
  removeNonDigits(text)
    .replace(/^20(?=\d)/, "")
    .slice(0, 2);

export function formatTypedMonth(text: string): string {
  const month = removeNonDigits(text).slice(0, 2);
  return Number(month) > 12 ? "12" : month;
}

/** Only the codes of American Express cards have four digits. */
export function getSecurityCodeLength({ cardNumber = "" }: CardEntry, method?: PaymentMethod): number {
  const { savedCard: isSaved, type: savedType } = method?.additionalData ?? {};
  const type = isSaved ? savedType : Utilities.getCardTypeShort(cardNumber);
  return type === "AE" ? 4 : 3;
}

export function buildNewCardFields(card: CardEntry = {}): NewCardFields | undefined {
  const number = removeNonDigits(card.cardNumber);
  const { month = "", year = "" } = card.expireDate ?? {};
  const { cvv = "" } = card;
  const isNumberComplete = number.length >= MIN_CARD_NUMBER_LENGTH;
  const isDateComplete = Number(month) > 0 && year.length === 2;
  const isCvvComplete = cvv.length === getSecurityCodeLength(card);
  if (!isNumberComplete || !isDateComplete || !isCvvComplete) return undefined;
  return { card_number: number, card_exp_month: month.padStart(2, "0"), card_exp_year: `20${year}`, card_cvv: cvv };
}

export function buildSavedCardFields(method: PaymentMethod, { cvv = "" }: CardEntry = {}): SavedCardFields | undefined {
  const { gateway_token, expireDate } = method.additionalData ?? {};
  if (!gateway_token || !expireDate || cvv.length !== getSecurityCodeLength({}, method)) return undefined;
  return { token_id: gateway_token, card_cvv: cvv };
}

export const isCardComplete = (method: PaymentMethod, card?: CardEntry): boolean =>
  Boolean(method.additionalData?.savedCard ? buildSavedCardFields(method, card) : buildNewCardFields(card));

export type CardErrors = { cardNumber?: string; expireDate?: string; cvv?: string };

/**
 * The errors are only hints. The shopper can pay as soon as all fields are complete, because the bank decides whether
 * the card is valid.
 */
export function getCardErrors(card: CardEntry, method?: PaymentMethod, today = new Date()): CardErrors {
  const length = getSecurityCodeLength(card, method);
  const cvv = card.cvv?.length === length ? undefined : getString("securityCodeLength", { length });
  // The shopper enters only the security code of a saved card.
  if (method?.additionalData?.savedCard) return { cvv };

  const isNumberValid = isValidCardNumber(removeNonDigits(card.cardNumber));
  const isDateValid = isValidExpiryDate(card.expireDate ?? EMPTY_CARD.expireDate, today);
  return {
    cvv,
    cardNumber: isNumberValid ? undefined : getString("checkCardNumber"),
    expireDate: isDateValid ? undefined : getString("invalidMonthYear"),
  };
}

function isValidExpiryDate({ month, year }: ExpireDate, today: Date): boolean {
  if (!Number(month) || year.length < 2) return false;
  // The card is valid until the end of the month. `Date` counts months from 0, so this is the first day of the next
  // month.
  const firstInvalidDay = new Date(2000 + Number(year), Number(month));
  return today < firstInvalidDay;
}

/** Uses the Luhn algorithm, which finds most typing errors. */
function isValidCardNumber(digits: string): boolean {
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const isDoubled = index % 2 === 1;
    const value = Number(digit) * (isDoubled ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return digits.length >= MIN_CARD_NUMBER_LENGTH && sum % 10 === 0;
}
