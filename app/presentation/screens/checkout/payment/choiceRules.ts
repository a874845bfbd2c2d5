import { settings } from "../../../../config/settings";
import { isCardComplete } from "../../../../domain/payment/cardEntry";
import type { KredivoPaymentOption, SelectedPayment } from "../../../../domain/payment/checkoutRecords";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import {
  getPaymentMethodDetails,
  isCardMethod,
  isLinkableWallet,
} from "../../../../domain/payment/paymentMethodDetails";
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
  findMethodUnavailableReason,
  getLowBalanceMessageKey,
  getMethodUnavailableMessage,
  isWalletBalanceTooLow,
  type OrderConditions,
  type UnavailableReason,
} from "./methodRules";

const { CREDIT_CARD, KREDIVO, OVO, CASH_ON_DELIVERY, BANK_TRANSFER_MIDTRANS } = PAYMENT_METHOD_CODE;

type PaymentSectionOptions = {
  type: PaymentType;
  methodRecords?: readonly PaymentMethodRecord[];
  savedCards?: readonly SavedCard[];
};

/** A section is a part of the list, such as `{ sectionTitle: "Kartu Kredit", sectionData: [newCard, savedCard] }`. */
export function buildPaymentSections({ type, methodRecords, savedCards }: PaymentSectionOptions): PaymentSection[] {
  if (!methodRecords) return [];
  const minimumValue = methodRecords.find(({ code }) => code === CREDIT_CARD)?.minimum_order_total;
  const savedCardMethods = PaymentHelper.convertData(savedCards).map((card) => ({ ...card, minimumValue }));
  const sectionsWithoutSavedCards = PaymentHelper.getValidPaymentMethods(methodRecords);
  const sections = PaymentHelper.calculatePaymentData(type, sectionsWithoutSavedCards, savedCardMethods) ?? [];
  return sections.filter(({ sectionData }) => sectionData.length > 0);
}

/** Hides members-only methods from guests. `findSavedPaymentMethod` needs the full list. */
export const getVisiblePaymentSections = (sections: readonly PaymentSection[], isMember: boolean) =>
  sections
    .map((section) => ({
      ...section,
      sectionData: section.sectionData.filter(({ code }) => isMember || !getPaymentMethodDetails(code).isMembersOnly),
    }))
    .filter(({ sectionData }) => sectionData.length > 0);

/** The back end needs a payment method even if the order costs nothing. */
export function getZeroTotalPaymentMethod(methodRecords?: readonly PaymentMethodRecord[]): PaymentMethod | undefined {
  const record = methodRecords?.find(({ code }) => code === settings.zeroTotalPaymentMethod);
  return record && { code: record.code, title: record.title ?? "", icon: appImage.PaymentMethod.NewGeneralSVG };
}

export function toSelectedPayment({ code, additionalData }: PaymentMethod): SelectedPayment {
  if (code !== BANK_TRANSFER_MIDTRANS) return { method: code };
  return { method: code, extension_attributes: { bank_code: additionalData?.bank_code } };
}

/** For cards, returns the option for a new card, because the back end doesn't save which card was chosen. */
export function findSavedPaymentMethod(sections: readonly PaymentSection[], saved?: SelectedPayment | null) {
  const isSaved = ({ code, additionalData }: PaymentMethod) => {
    const hasSavedBank = additionalData?.bank_code === saved?.extension_attributes?.bank_code;
    return code === saved?.method && (code !== BANK_TRANSFER_MIDTRANS || hasSavedBank);
  };
  return sections.flatMap(({ sectionData }) => sectionData).find(isSaved);
}

/** The message explains why a plan is unavailable. For an available plan, the message is empty or missing. */
export const isInstallmentPlanAvailable = ({ message }: KredivoPaymentOption) => !message;

export type EvaluatedChoice = PaymentChoice & {
  unavailableReason?: UnavailableReason;
  /** If true, the total may be wrong, because prices can depend on the method that is saved with the cart. */
  hasSaveFailed?: boolean;
};

/** The checkout only reads whether there is an error. Shoppers see the hint in `checkoutRules.ts`, not this text. */
export function getPaymentMethodError(choice: EvaluatedChoice, amount: number): string | undefined {
  const { method, unavailableReason, hasSaveFailed, installmentPlanId } = choice;
  if (!method) return getString("paymentMethod2");
  if (unavailableReason) return getMethodUnavailableMessage(method, unavailableReason);
  if (hasSaveFailed) return getString("methodNotSaved");
  if (isWalletBalanceTooLow(method, amount)) return getString(getLowBalanceMessageKey(method));
  return method.code === KREDIVO && !installmentPlanId ? getString("selectKredivoOptions") : undefined;
}

/** Returns an error that doesn't disable the pay button, but appears after a tap on it. */
export function getPaymentDetailsError({ method, card }: PaymentChoice): string | undefined {
  if (!method) return undefined;
  if (method.code === OVO && !method.phoneNumber) return getString("missingOVONumber");
  if (isCardMethod(method) && !isCardComplete(method, card)) return getString("missingCreditCardInfo");
  return undefined;
}

type DefaultMethodOptions = {
  shopConfigs?: readonly ShopConfig[] | null;
  sections: readonly PaymentSection[];
  type: PaymentType;
  orderConditions: OrderConditions;
  isWaitingForBalances?: boolean;
};

/** Finds the shop's preferred method among those that are available for this order. */
export async function findDefaultPaymentMethod(options: DefaultMethodOptions): Promise<PaymentMethod | undefined> {
  const { shopConfigs, sections, type, orderConditions, isWaitingForBalances } = options;
  const shop = findShopSettings(shopConfigs);
  const defaults = shop?.default_payment_method_code;
  if (shop?.enable_default_payment_method !== 1 || !defaults?.length) return undefined;

  const preferredCodes = [...defaults]
    .sort((one, other) => Number(one.sortOrder) - Number(other.sortOrder))
    .map(({ methodCode }) => methodCode);
  // Try cash on delivery last. It needs no account, so every shopper can use it.
  for (const code of [...preferredCodes, CASH_ON_DELIVERY]) {
    // The member may have linked this wallet, so don't select another method yet.
    if (code && isLinkableWallet({ code }) && isWaitingForBalances) return undefined;
    const method = await PaymentHelper.getDefaultPayment(sections, code, type);
    if (method && !findMethodUnavailableReason(method, orderConditions)) return method;
  }
  return undefined;
}
