/*
 * Opens a payment page, passing along the wallet schemes that belong to the payment method.
 */
import { getPaymentMethodDetails } from "../domain/payment/paymentMethodDetails";
import { links } from "../platform/links";

export const openProviderUrl = (url: string, methodCode: string): Promise<void> =>
  links.openPaymentUrl(url, getPaymentMethodDetails(methodCode).walletSchemes);
