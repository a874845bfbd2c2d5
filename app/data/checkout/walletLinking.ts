import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { Customer } from "../../domain/member/memberRecords";
import type { PhoneNumber } from "../../domain/member/phoneNumber";
import { OVO, type PaymentMethod } from "../../domain/payment/paymentMethods";
import type { OvoResponse } from "../../domain/payment/providerResult";
import { parseJson } from "../../gateway/parseJson";
import { NO_RESPONSE } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { getString } from "../../theme/getString";
import { choosePaymentMethod } from "../checkoutChoices";
import { CustomerRepository } from "../customer/CustomerRepository";
import { retryIdempotent, retryUntilAvailable } from "../unknownOutcome";
import { CheckoutRepository } from "./CheckoutRepository";

const { LINKING_GOPAY_URL, LINKING_OVO_DATA } = MEMORY_GATEWAY;

const storage = new StorageGateway();

const ovoLinkingRecord = { phone: "", email: "", url: "" };

/**
 * Returns the URL of GoPay's confirmation page. Also saves that this device has started the linking, because the
 * application ignores other links from GoPay.
 */
export async function startGoPayLinking({ dialCode, number }: PhoneNumber, member: Partial<Customer>): Promise<string> {
  const email = member.email ?? "";
  const information = {
    customer: email,
    mobile: number,
    type: "gopay",
    originated: "app",
    mobile_code: dialCode,
  } as const;
  const { response } = await CheckoutRepository.create().linkGoPayAccount({ information });
  const url = requireUrl(parseJson<{ activation_link_app?: string }>(response)?.activation_link_app);
  await storage.saveObject(LINKING_GOPAY_URL, { email, mobileNumber: number, mobilePrefix: dialCode });
  return url;
}

/** Returns the URL of OVO's confirmation page. Pass the result of that page to `finishOvoLinking`. */
export async function startOvoLinking({ dialCode, number }: PhoneNumber, member: Partial<Customer>): Promise<string> {
  const { email = "", firstname = "", lastname = "" } = member;
  const accountActive = {
    phone: number,
    countryCode: dialCode,
    callback_url: OVO_SECURE_CALLBACK,
    email,
    // The back end expects the names without a space between them.
    name: firstname + lastname,
    origin: { position: { lat: "", long: "" } },
  };
  const { web_view_url } = await CheckoutRepository.create().linkOvoAccount({ accountActive });
  const url = requireUrl(web_view_url);
  await storage.saveObject(LINKING_OVO_DATA, { phone: number, email, url } satisfies typeof ovoLinkingRecord);
  return url;
}

/** In browsers, the shop has just started again. Until the session is known, the choice would be saved for a guest. */
export async function chooseLinkedWallet(wallet: PaymentMethod): Promise<void> {
  if (await CustomerHelper.checkSignedIn()) choosePaymentMethod(wallet);
}

function requireUrl(url?: string): string {
  if (!url) throw { message: getString("linkNotOpened") };
  return url;
}

export async function finishOvoLinking({ authCode, state }: OvoResponse): Promise<void> {
  const { phone, email } = (await storage.getObject(LINKING_OVO_DATA, ovoLinkingRecord)) ?? {};
  await storage.clear(LINKING_OVO_DATA);
  const linkage = { grantType: "authorization_code", code: authCode, otp_webview_token: state, phone, email } as const;
  const send = () => CustomerRepository.create().onLinkOvoSuccess({ linkage });
  // The code works only once. If the repeated one is rejected, the back end may have accepted the first one.
  const sendAgain = () =>
    retryUntilAvailable(send).catch(() => {
      throw NO_RESPONSE;
    });
  await retryIdempotent(send, sendAgain);
  void chooseLinkedWallet(OVO);
}
