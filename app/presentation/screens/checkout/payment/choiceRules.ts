// Which ways to pay a shopper sees, which of them the order allows, and what the chosen one still lacks.

import { settings } from "../../../../config/settings";
import { isCardComplete } from "../../../../domain/payment/cardEntry";
import type { KredivoPaymentOption, SelectedPayment } from "../../../../domain/payment/checkoutRecords";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import { isCardMethod, isMethodAvailable } from "../../../../domain/payment/paymentMethodDetails";
import {
  PAYMENT_METHOD_CODE,
  type PaymentMethod,
  type PaymentSection,
  type PaymentType,
} from "../../../../domain/payment/paymentMethods";
import type { PaymentMethodRecord, SavedCard } from "../../../../domain/payment/paymentRecords";
import { findShopSettings } from "../../../../domain/store/findShopSettings";
import type { ShopConfig } from "../../../../domain/store/storeRecords";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import {
  findUnavailableReason,
  getLowBalanceKey,
  getUnavailableMessage,
  isBalanceTooLow,
  type OrderConditions,
  type UnavailableReason,
} from "./methodRules";

const { CREDIT_CARD, KREDIVO, OVO, CASH_ON_DELIVERY, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

type PaymentSectionOptions = {
  isMember: boolean;
  type: PaymentType;
  offers?: readonly PaymentMethodRecord[];
  savedCards?: readonly SavedCard[];
};

/** All ways to pay for a cart. */
export function buildPaymentSections({ isMember, type, offers, savedCards }: PaymentSectionOptions): PaymentSection[] {
  if (!offers) return [];
  const minimumValue = offers.find(({ code }) => code === CREDIT_CARD)?.minimum_order_total;
  const cards = isMember ? PaymentHelper.convertData(savedCards).map((card) => ({ ...card, minimumValue })) : [];
  const sections = PaymentHelper.calculatePaymentData(type, PaymentHelper.getValidPaymentMethods(offers), cards) ?? [];
  return sections.filter(({ sectionData }) => sectionData.length > 0);
}

/** Some services know members only; a guest's cart can still hold that choice from before. */
export const getVisibleSections = (sections: readonly PaymentSection[], isMember: boolean) =>
  sections
    .map((section) => ({
      ...section,
      sectionData: section.sectionData.filter(({ code }) => isMethodAvailable(code, isMember)),
    }))
    .filter(({ sectionData }) => sectionData.length > 0);

/** The back end's method for an order that costs nothing. */
export function getZeroTotalPaymentMethod(offers?: readonly PaymentMethodRecord[]): PaymentMethod | undefined {
  const offer = offers?.find(({ code }) => code === settings.zeroTotalPaymentMethod);
  return offer && { code: offer.code, title: offer.title ?? "", icon: appImage.PaymentMethod.NewGeneralSVG };
}

/** How the back end writes the choice down with the cart. */
export function toSelectedPayment({ code, additionalData }: PaymentMethod): SelectedPayment {
  const bank = { extension_attributes: { bank_code: additionalData?.bank_code } };
  return { method: code, ...(code === BANK_TRANSFER_MIDTRANS && bank) };
}

/** The method that a cart was left with. Of the cards it is a new one: the back end doesn't tell which. */
export function findSavedMethod(sections: readonly PaymentSection[], saved?: SelectedPayment | null) {
  const { method, extension_attributes } = saved ?? {};
  const isSaved = ({ code, additionalData }: PaymentMethod) =>
    code === method &&
    (code !== BANK_TRANSFER_MIDTRANS || additionalData?.bank_code === extension_attributes?.bank_code);
  return sections.flatMap(({ sectionData }) => sectionData).find(isSaved);
}

/** A plan with a message can't be taken; the message says why. */
export const isPlanAvailable = ({ message }: KredivoPaymentOption) => message === "";

export type EvaluatedChoice = PaymentChoice & {
  unavailableReason?: UnavailableReason;
  /** The back end doesn't know the choice: its prices may be those of another method. */
  isUnsaved?: boolean;
};

/** Why the order can't be paid with the choice, in words; nothing when all is well. */
export function getPaymentMethodError(choice: EvaluatedChoice, amount: number): string | undefined {
  const { method, unavailableReason, isUnsaved, installmentOption } = choice;
  if (!method) return getString("paymentMethod2");
  if (unavailableReason) return getUnavailableMessage(method, unavailableReason);
  if (isUnsaved) return getString("methodNotSaved");
  if (isBalanceTooLow(method, amount)) return getString(getLowBalanceKey(method));
  return method.code === KREDIVO && !installmentOption ? getString("selectKredivoOptions") : undefined;
}

/** What a card or an OVO account is known by is looked at when the shopper pays. */
export function getPaymentDetailsError({ method, card }: PaymentChoice): string | undefined {
  if (method?.code === OVO && !method.phoneNumber) return getString("missingOVONumber");
  return method && isCardMethod(method) && !isCardComplete(method, card)
    ? getString("missingCreditCardInfo")
    : undefined;
}

/** The method that the shop prefers, of those that can pay for the order. */
export async function findDefaultMethod(
  configs: readonly ShopConfig[] | null | undefined,
  sections: readonly PaymentSection[],
  type: PaymentType,
  order: OrderConditions,
): Promise<PaymentMethod | undefined> {
  const shop = findShopSettings(configs);
  const defaults = shop?.default_payment_method_code;
  if (shop?.enable_default_payment_method !== 1 || !defaults?.length) return undefined;

  const codes = [...defaults].sort((one, other) => Number(one.sortOrder) - Number(other.sortOrder));
  // A code names a method or the bank of a virtual account. Last comes what needs no account at all.
  for (const code of [...codes.map(({ methodCode }) => methodCode), CASH_ON_DELIVERY]) {
    const method = await PaymentHelper.getDefaultPayment(sections, code, type, true);
    if (method && !findUnavailableReason(method, order)) return method;
  }
  return undefined;
}
