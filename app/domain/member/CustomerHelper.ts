import { DEFAUT_PREFIX } from "../../config/memberConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { getRegionName } from "./address";
import type { Address, CheckoutAddress, Customer } from "./memberRecords";
import { normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";
import { SessionListener } from "./SessionListener";

/** The static methods manage who is signed in. An instance reads values from a customer's profile. */
export class CustomerHelper {
  static isSignedIn(): boolean {
    return MemoryGateway.get(MEMORY_GATEWAY.LOGIN_KEY) === true;
  }

  /**
   * Waits until the first profile request after the app launch has finished. Before that, `isSignedIn()` returns
   * `false` even for a member.
   */
  static checkSignedIn(): Promise<boolean> {
    return SessionListener.getInstance().getCurrentListener();
  }

  static isSessionKnown(): boolean {
    return SessionListener.getInstance().hasResolved;
  }

  /** Waits until it is known whether a member is signed in. */
  static async waitForSession(): Promise<void> {
    await CustomerHelper.checkSignedIn();
  }

  static setSignedIn(isSignedIn: boolean): void {
    MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, isSignedIn);
    SessionListener.getInstance().onNextValue(isSignedIn);
  }

  static onSignedInChange(listener: () => void): () => void {
    return SessionListener.getInstance().subscribe(listener);
  }

  static setUserCardNumber(number: string): void {
    MemoryGateway.set(MEMORY_GATEWAY.USER_CARD_NUMBER, number);
  }

  static userCardNumber(): string {
    return MemoryGateway.get(MEMORY_GATEWAY.USER_CARD_NUMBER) ?? "";
  }

  static setUserId(id: number | string): void {
    MemoryGateway.set(MEMORY_GATEWAY.USER_ID, id);
  }

  static userId(): string {
    return String(MemoryGateway.get(MEMORY_GATEWAY.USER_ID) ?? "");
  }

  readonly customer?: Customer;

  constructor(customer?: Customer) {
    this.customer = customer;
  }

  private getAttribute(code: string): string {
    return getAttributeValue(this.customer?.custom_attributes, code);
  }

  getDefaultAddress(): Address | undefined {
    const addresses = this.customer?.addresses;
    return addresses?.find((address) => address.default_shipping) ?? addresses?.[0];
  }

  /**
   * Returns `undefined` if the picked address has been deleted. The shopper might not notice if the default address
   * replaced it.
   */
  getAddressInUse(picked?: Address): Address | undefined {
    if (!picked) return this.getDefaultAddress();
    if (picked.id === undefined || !this.customer) return picked;
    return this.customer.addresses?.find(({ id }) => id === picked.id);
  }

  getPhoneNumber(): string {
    return this.getAttribute("phone_number");
  }

  getPhoneNumberPrefix(): string {
    return this.getAttribute("phone_number_prefix") || DEFAUT_PREFIX;
  }

  getSavedPhone(): PhoneNumber {
    return { dialCode: this.getPhoneNumberPrefix(), number: this.getPhoneNumber() };
  }

  getPhoneNumberFull(): string {
    return this.getAttribute("phone_number_full");
  }

  /** Returns the international number, such as "+6281298765432". */
  getInternalPhoneNumber(): string {
    const { dialCode, number } = normalizePhoneNumber(this.getSavedPhone());
    const numberWithoutZero = number.replace(/^0/, "");
    return numberWithoutZero && dialCode + numberWithoutZero;
  }

  getUserCardNumber(): string {
    return this.getAttribute("card_number");
  }

  getUserBanlancePoint(): number | string {
    return this.getAttribute("balance_point") || 0;
  }

  getCheckoutAddress(address?: Address | null): CheckoutAddress | null {
    if (!address || Object.keys(address).length === 0) return null;
    const { id, default_shipping, default_billing, ...rest } = address;
    return { ...rest, region: getRegionName(address) };
  }
}
