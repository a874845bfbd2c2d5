/*
 * Turns the back end's payment records and saved cards into the sections of the payment list, and
 * picks and stores the method to preselect. getValidPaymentMethods narrows the static list to what
 * the back end accepts, convertData makes methods from saved cards, and calculatePaymentData joins
 * the two. getDefaultPayment then searches such sections. The static list can be returned as it
 * is, so sections must be copied before addPaymentMethod changes them. The methods call each other
 * through the constant instead of `this`, so they also work as plain callbacks.
 */
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { parseJson } from "../../gateway/parseJson";
import { StorageGateway } from "../../gateway/StorageGateway";
import { appImage } from "../../theme/appImage";
import { isCardMethod, isLinkableWallet } from "./paymentMethodDetails";
import {
  PAYMENT_METHOD_CODE,
  PAYMENT_METHOD_DATA,
  PAYMENT_SECTION,
  PAYMENT_TYPE,
  type PaymentMethod,
  type PaymentSection,
  type PaymentType,
} from "./paymentMethods";
import type { PaymentMethodRecord, SavedCard } from "./paymentRecords";

/**
 * A section whose list may be changed. Use it for copies, not for the shared PAYMENT_METHOD_DATA.
 */
type MutablePaymentSection = { readonly sectionTitle: string; sectionData: PaymentMethod[] };

/**
 * The parsed `token_details` of a saved card. All fields are optional because nothing checks the
 * JSON text for them.
 */
export type CardDetails = { type?: string; maskedCC?: string; expirationDate?: string };

const { GO_PAY, CREDIT_CARD, CASH_ON_DELIVERY, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

const icons = appImage.PaymentMethod;

const VISA = { title: "Visa", icon: icons.VisaIcon };
const CARD_TYPES = new Map([
  ["MC", { title: "Mastercard", icon: icons.MasterCardIcon }],
  ["AE", { title: "AMEX", icon: icons.AmexIcon }],
  ["JCB", { title: "JCB", icon: icons.JCBIcon }],
]);

/**
 * An unknown or missing code counts as Visa, so there is always a title and an icon.
 */
const getCardType = (code = "") => CARD_TYPES.get(code) ?? VISA;

export const PaymentHelper = {
  // Without records, all static methods are offered. Otherwise, a static method stays only if a
  // record has its code. Sections that lose all their methods remain in the result with an empty
  // list.
  getValidPaymentMethods(records?: readonly PaymentMethodRecord[] | null): readonly PaymentSection[] {
    if (!records?.length) return PAYMENT_METHOD_DATA;

    const sections = PAYMENT_METHOD_DATA.map(({ sectionTitle, sectionData }) => ({
      sectionTitle,
      sectionData: sectionData.flatMap((method) => {
        // Several methods can share one code, such as the virtual accounts of the banks, and then
        // all of them take their fields from the same record. If a code occurs twice in the
        // records, the first one counts.
        const record = records.find(({ code }) => code === method.code);
        return record ? { ...method, ...getMinimumAndWalletFields(record) } : [];
      }),
    }));

    const knownMethods = PAYMENT_METHOD_DATA.flatMap(({ sectionData }) => sectionData);
    const isKnown = (record: PaymentMethodRecord) => knownMethods.some(({ code }) => code === record.code);
    // Cards that the static list doesn't know, such as "midtrans_creditcard_bank". Without the
    // second condition, a known card would appear twice.
    const bankCards = records.filter((record) => isCardMethod(record) && !isKnown(record));
    for (const record of bankCards) {
      const card = {
        title: record.title ?? "",
        icon: icons.NewGeneralSVG,
        code: record.code,
        ...getMinimumAndWalletFields(record),
      };
      PaymentHelper.addPaymentMethod(sections, card, PAYMENT_SECTION.VISA_SECTION);
    }
    return sections;
  },

  /** Returns the sections with the saved cards, and without cash on delivery if the order is collected in a store. */
  calculatePaymentData(
    paymentType: PaymentType,
    sections: readonly PaymentSection[],
    savedCards: readonly PaymentMethod[],
  ): readonly PaymentSection[] | null {
    // The inner arrays must be copied too. Otherwise, the saved cards would be pushed into the
    // caller's sections, and would pile up with each call if these are the shared list.
    const copies = sections.map((section) => ({ ...section, sectionData: [...section.sectionData] }));
    for (const card of savedCards) PaymentHelper.addPaymentMethod(copies, card, PAYMENT_SECTION.VISA_SECTION);
    if (paymentType !== PAYMENT_TYPE.CLICK_AND_COLLECT) return copies;

    const codSection = copies.find(({ sectionTitle }) => sectionTitle === PAYMENT_SECTION.COD_SECTION);
    // Replaces the list of the copy, so the caller's section keeps cash on delivery.
    if (codSection) codSection.sectionData = codSection.sectionData.filter(({ code }) => code !== CASH_ON_DELIVERY);
    return copies.length > 0 ? copies : null;
  },

  addPaymentMethod(sections: MutablePaymentSection[], method: PaymentMethod, title: string): void {
    // Does nothing if no section has this title.
    sections.find(({ sectionTitle }) => sectionTitle === title)?.sectionData.push(method);
  },

  /** Finds the method to preselect. `code` can also be the bank of a virtual account, such as "bca". */
  async getDefaultPayment(
    sections: readonly PaymentSection[],
    code: string | null | undefined,
    paymentType: PaymentType,
  ): Promise<PaymentMethod | null> {
    if (!code) return null;
    // Cash on delivery isn't offered for orders that are collected in a store, so BCA's virtual
    // account takes its place. This check must come before the search, because `sections` may
    // still contain cash on delivery.
    if (code === CASH_ON_DELIVERY && paymentType === PAYMENT_TYPE.CLICK_AND_COLLECT) {
      return PaymentHelper.getDefaultBCAMethod(sections, "bca");
    }

    const method = PaymentHelper.getDefaultConfiguredPaymentMethod(sections, code);
    // A wallet that has to be linked is usable only while it is active. For other methods,
    // `active` doesn't matter.
    const isUsable = method && (method.active || !isLinkableWallet(method));
    // Otherwise, `code` can be a bank.
    return isUsable ? method : PaymentHelper.getDefaultBCAMethod(sections, code);
  },

  getDefaultConfiguredPaymentMethod(sections: readonly PaymentSection[], code: string): PaymentMethod | null {
    return PaymentHelper.getPaymentMethod(sections, "", code, "");
  },

  /** Finds the virtual account of any bank, not only of BCA. */
  getDefaultBCAMethod(sections: readonly PaymentSection[], bankCode: string): PaymentMethod | null {
    // All virtual accounts share one method code, so only the bank code tells them apart.
    return PaymentHelper.getPaymentMethod(sections, PAYMENT_SECTION.TRANSFER_BANK, BANK_TRANSFER_MIDTRANS, bankCode);
  },

  /** An empty `title` means all sections, and an empty `bankCode` means any bank. */
  getPaymentMethod(
    sections: readonly PaymentSection[],
    title: string,
    code: string,
    bankCode: string,
  ): PaymentMethod | null {
    // A title that matches no section has the same effect as an empty one: all sections are
    // searched.
    const section = sections.find(({ sectionTitle }) => sectionTitle === title);
    const methods = section ? section.sectionData : sections.flatMap(({ sectionData }) => sectionData);
    const isWanted = (method: PaymentMethod) =>
      method.code === code && (!bankCode || method.additionalData?.bank_code === bankCode);
    return methods.find(isWanted) ?? null;
  },

  saveDefaultPayemnt(method?: PaymentMethod | null): void {
    // Keeps the stored method if none is given.
    if (!method?.code) return;
    // The write isn't awaited, so callers can't tell from the return when it has finished.
    void new StorageGateway().saveObject(MEMORY_GATEWAY.PAYMENT_METHOD, PaymentHelper.removeCardToken(method));
  },

  /** The device must not store the token of a saved card, because anybody could pay with it. */
  removeCardToken<Method extends PaymentMethod | undefined>(method: Method): Method {
    if (!method?.additionalData) return method;
    // Copies the remaining fields instead of deleting from `method`, because the method in use
    // still needs its token for the payment.
    const { gateway_token, public_hash, ...additionalData } = method.additionalData;
    return { ...method, additionalData };
  },

  // Skips inactive cards and those without a readable masked number. The others keep their order.
  convertData(savedCards?: readonly SavedCard[] | null): PaymentMethod[] {
    return (savedCards ?? []).flatMap((card) => {
      const details = card?.is_active ? PaymentHelper.parseCardDetails(card) : undefined;
      return details?.maskedCC ? createSavedCardMethod(card, details) : [];
    });
  },

  parseCardDetails: ({ token_details }: Pick<SavedCard, "token_details">): CardDetails =>
    parseJson<CardDetails>(token_details) ?? {},

  getCardTitle: (type?: string): string => getCardType(type).title,

  getCardIcon: (type?: string) => getCardType(type).icon,

  /** Returns the public key that is sent to the payment gateway together with the card. */
  getPaymentToken(records: readonly PaymentMethodRecord[] | null | undefined, code: string): string | null {
    // Skips records without attributes, because the same code can occur again in a later record
    // that has them.
    const record = records?.find((each) => each.code === code && each.extension_attributes);
    return record?.extension_attributes?.public_key ?? null;
  },

  formatNumberCard: (last4: string): string => `**** **** **** ${last4}`,

  formatExpiryDate(date: string): string {
    // "2027-09-30 00:00:00" gives the year "2027" and the month "09", and so "09/27". A text
    // without a month is returned unchanged.
    const [year = "", month] = date.split("-");
    return month ? `${month}/${year.slice(2, 4)}` : date;
  },

  isInValidGoPayBalance(amount: number, method?: PaymentMethod | null): boolean {
    // Without a numeric balance, `parseFloat` gives NaN and the comparison is false, so an unknown
    // balance isn't reported as too low.
    return method?.code === GO_PAY && Number.parseFloat(String(method.balanceAmount)) < amount;
  },
};

/**
 * Picks the fields that a record may add to a method. The title and other fields of the record are
 * left out, so they can't replace those of a static method.
 */
function getMinimumAndWalletFields(record: PaymentMethodRecord) {
  const { minimum_order_total: minimumValue, notify, active, balanceAmount, balanceCurrency, phoneNumber } = record;
  // Only the installment plans of Kredivo need this second minimum.
  const minPriceTotal = record.min_price_total;
  // Fields that the record lacks are present as undefined, so spreading this object over a method
  // also clears its earlier values.
  return { minimumValue, minPriceTotal, notify, active, balanceAmount, balanceCurrency, phoneNumber };
}

function createSavedCardMethod(card: SavedCard, details: CardDetails): PaymentMethod {
  const { type, maskedCC: last4Digits = "" } = details;
  // A date such as "2027-09-30 00:00:00".
  const expireDate = details.expirationDate ?? "";
  // Splits at everything that isn't a digit, so the example gives 2027 and 9. An empty date gives
  // the year 0 and no month.
  const [year, month] = expireDate.split(/\D+/).map(Number);
  return {
    title: PaymentHelper.formatNumberCard(last4Digits),
    code: CREDIT_CARD,
    icon: PaymentHelper.getCardIcon(type),
    additionalData: {
      gateway_token: card.gateway_token,
      type,
      savedCard: true,
      public_hash: card.public_hash,
      expireDate,
      last4Digits,
      exp_year: year,
      exp_month: month,
    },
  };
}
