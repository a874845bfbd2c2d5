import { getPaymentMethodDetails } from "../domain/payment/paymentMethodDetails";
import { links } from "../platform/links";

/** Opens a page or the application of a payment provider. Rejects if the URL can't be opened. */
export const openProviderUrl = (url: string, methodCode: string): Promise<void> =>
  links.openPaymentUrl(url, getPaymentMethodDetails(methodCode).walletSchemes);
