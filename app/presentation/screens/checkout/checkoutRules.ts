// What can be paid, how, and what is still missing before it.

import type { CheckoutAddress } from "../../../domain/member/CustomerHelper";
import { Utilities } from "../../../gateway/Utilities";
import type { Delivery } from "../../../state/checkout";
import { getString } from "../../../theme/getString";
import { type Choice, problemOfChoice } from "./choiceRules";

type Checkout = Choice & {
  address?: CheckoutAddress | null;
  dialCode?: string;
  delivery?: Delivery;
  /** Address, delivery or sum are being worked out. */
  isBusy: boolean;
  amount: number;
  hasAccepted: boolean;
};

/** What keeps the shopper from paying, in words; nothing when all is well. */
export function problemBeforePaying(checkout: Checkout): string | undefined {
  const { address, dialCode, delivery, isBusy, amount, hasAccepted } = checkout;
  if (!address) return getString("addAddress");
  if (isBusy || !delivery) return getString("loadingText");
  if (!delivery.isAvailable) return getString("addressNotAvailable");
  if (!Utilities.validatePhoneFormat(address.telephone, dialCode)) return getString("phoneError");
  if (!Utilities.validatePostcode(address.postcode ?? "")) return getString("postCodeWarning");
  const missing = problemOfChoice(checkout, amount);
  if (missing) return missing;
  if (!hasAccepted) {
    return "Anda harus menyetujui Syarat & Ketentuan dan Kebijakan Privasi terlebih dahulu";
  }
  return undefined;
}
