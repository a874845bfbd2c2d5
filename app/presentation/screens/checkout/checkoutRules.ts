// What can be paid, how, and what is still missing before it.

import type { CheckoutAddress } from "../../../domain/member/CustomerHelper";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import { PAYMENT_METHOD_CODE, type PaymentMethod, type PaymentSection } from "../../../domain/payment/paymentMethods";
import type { PaymentMethodRecord } from "../../../domain/payment/paymentRecords";
import { Utilities } from "../../../gateway/Utilities";
import type { Delivery } from "../../../state/checkout";
import { getString } from "../../../theme/getString";

const { BANK_TRANSFER_MIDTRANS, BANK_TRANSFER, NOBU, CONVENIENCE_STORE, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;

/** Ways to pay that end with the order: its number is paid later, or the courier is. */
const PAID_LATER: readonly string[] = [
  BANK_TRANSFER_MIDTRANS,
  BANK_TRANSFER,
  NOBU,
  CONVENIENCE_STORE,
  CASH_ON_DELIVERY,
];

/** What the shopper can choose from: offered for the cart, and not refused for this delivery. */
export function offeredSections(offers: PaymentMethodRecord[] | undefined, delivery?: Delivery): PaymentSection[] {
  if (!offers) return [];
  const refused = delivery?.payment_methods?.filter(({ status }) => !status).map(({ code }) => code) ?? [];
  return PaymentHelper.getValidPaymentMethods(offers)
    .map(({ sectionTitle, sectionData }) => ({
      sectionTitle,
      sectionData: sectionData.filter(({ code }) => PAID_LATER.includes(code) && !refused.includes(code)),
    }))
    .filter(({ sectionData }) => sectionData.length > 0);
}

export const isSameMethod = (one?: PaymentMethod, other?: PaymentMethod) =>
  one?.code === other?.code && one?.additionalData?.bank_code === other?.additionalData?.bank_code;

type Checkout = {
  address?: CheckoutAddress | null;
  dialCode?: string;
  delivery?: Delivery;
  /** Address, delivery or sum are being worked out. */
  isBusy: boolean;
  method?: PaymentMethod;
  sections: readonly PaymentSection[];
  amount: number;
  hasAccepted: boolean;
};

/** What keeps the shopper from paying, in words; nothing when all is well. */
export function problemBeforePaying(checkout: Checkout): string | undefined {
  const { address, dialCode, delivery, isBusy, method, sections, amount, hasAccepted } = checkout;
  if (!address) return getString("addAddress");
  if (isBusy || !delivery) return getString("loadingText");
  if (!delivery.isAvailable) return getString("addressNotAvailable");
  if (!Utilities.validatePhoneFormat(address.telephone, dialCode)) return getString("phoneError");
  if (!Utilities.validatePostcode(address.postcode ?? "")) return getString("postCodeWarning");
  const isOffered = sections.some(({ sectionData }) => sectionData.some((offered) => isSameMethod(offered, method)));
  if (!method || !isOffered) return getString("paymentMethod2");
  if (amount < (method.minimumValue ?? 0)) return `Minimal belanja untuk ${method.title} belum tercapai`;
  if (!hasAccepted) {
    return "Anda harus menyetujui Syarat & Ketentuan dan Kebijakan Privasi terlebih dahulu";
  }
  return undefined;
}
