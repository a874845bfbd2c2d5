import type { CheckoutAddress } from "../../../../domain/member/CustomerHelper";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import { Utilities } from "../../../../gateway/Utilities";
import type { Delivery } from "../../../../state/checkout";
import { getString } from "../../../../theme/getString";

type Destination = {
  type: PaymentType;
  /** The shopper's address, or the store's address if the order is collected. */
  address?: CheckoutAddress;
  dialCode?: string;
  delivery?: Delivery;
};

export function getDestinationError({ type, address, dialCode, delivery }: Destination): string | undefined {
  if (!address) return undefined;
  const isPickup = type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  if (delivery?.isAvailable === false) return getString(isPickup ? "notInStore" : "addressNotAvailable");
  if (!isPickup && !Utilities.validatePhoneFormat(address.telephone, dialCode)) return getString("phoneError");
  if (!Utilities.validatePostcode(address.postcode ?? "")) return getString("postCodeWarning");
  const { street, city, custom_attributes } = address;
  return Utilities.validateAddress({ street, city, custom_attributes }) ? undefined : getString("addressWarning");
}
