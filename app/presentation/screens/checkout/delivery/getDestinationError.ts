import { getAddressPhone, getFullName } from "../../../../domain/member/address";
import type { CheckoutAddress, CountryCode } from "../../../../domain/member/memberRecords";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import type { APIError } from "../../../../gateway/ResourceDescriptor";
import { Utilities } from "../../../../gateway/Utilities";
import type { Delivery } from "../../../../state/checkout";
import { getString } from "../../../../theme/getString";

type Destination = {
  type: PaymentType;
  /** The shopper's address, or the store's address if the order is collected. */
  address?: CheckoutAddress;
  countries?: readonly CountryCode[];
  delivery?: Delivery;
  totalError?: APIError;
  /** The recipient's name, if the back end has rejected an order because of it. */
  rejectedName?: string;
};

const REJECTED_STATUS = 400;

export function getDestinationError(destination: Destination): string | undefined {
  const { type, address, countries, delivery, totalError, rejectedName } = destination;
  if (!address) return undefined;
  const isPickup = type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  const { dialCode, number } = getAddressPhone(address, countries);
  const { postcode = "", street, city, custom_attributes } = address;
  // For a pickup, this is the store's address, which needs no phone number.
  const isPhoneValid = isPickup || Utilities.validatePhoneFormat(number, dialCode);
  const isShortEnough = Utilities.validateAddress({ street, city, custom_attributes });
  if (delivery?.isAvailable === false) return getString(isPickup ? "notInStore" : "addressNotAvailable");
  if (!isPhoneValid) return getString("phoneError");
  if (!Utilities.validatePostcode(postcode)) return getString("postCodeWarning");
  if (!isShortEnough) return getString("addressWarning");
  if (getFullName(address) === rejectedName) return getString("nameNotAccepted");
  return (totalError?.status === REJECTED_STATUS && totalError.message) || undefined;
}
