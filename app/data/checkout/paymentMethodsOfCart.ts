import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { PayAccount, WalletOption } from "../../domain/payment/checkoutRecords";
import { PAYMENT_ACCOUNT_OPTION, PAYMENT_METHOD_CODE } from "../../domain/payment/paymentMethods";
import type { PaymentMethodRecord } from "../../domain/payment/paymentRecords";
import { readJson } from "../../gateway/readJson";
import { CheckoutRepository } from "./CheckoutRepository";

/** What the back end offers for the cart, with the balances of a member's wallets as far as they can be read. */
export async function paymentMethodsOfCart(): Promise<PaymentMethodRecord[]> {
  const repository = CheckoutRepository.create();
  const account = CustomerHelper.isSignedIn() ? inTime(repository.getPayAccount()) : undefined;
  const methods = await repository.getPaymentMethods();
  const wallets = walletsOf(await account);
  return methods.map((method) => ({ ...method, ...wallets[method.code] }));
}

/** The longest time for which the methods wait for the balances. */
const BALANCES_MS = 4000;

function inTime<Answer>(call: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, BALANCES_MS, undefined);
    const end = (answer?: Answer) => {
      clearTimeout(timer);
      resolve(answer);
    };
    call.then(end, () => end());
  });
}

function walletsOf(account?: PayAccount): Record<string, Partial<PaymentMethodRecord> | undefined> {
  return { [PAYMENT_METHOD_CODE.GO_PAY]: goPay(account), [PAYMENT_METHOD_CODE.OVO]: ovo(account) };
}

function goPay({ status, response }: PayAccount = {}): Partial<PaymentMethodRecord> | undefined {
  // While the link waits for the member's confirmation, the text is no JSON.
  const options = status ? readJson<{ payment_options?: WalletOption[] }>(response)?.payment_options : undefined;
  const wallet = options?.findLast(({ name }) => name === PAYMENT_ACCOUNT_OPTION.GOPAY_WALLET);
  const { active, balance } = wallet ?? {};
  return wallet && { active, balanceAmount: balance?.value, balanceCurrency: balance?.currency };
}

function ovo({ ovo_response, ovo_response_error }: PayAccount = {}): Partial<PaymentMethodRecord> | undefined {
  if (!ovo_response) return ovo_response_error ? { errorMessage: ovo_response_error } : undefined;
  const { balance_point, mobile } = ovo_response;
  return { active: true, balanceAmount: String(balance_point), balanceCurrency: "IDR", phoneNumber: mobile };
}
