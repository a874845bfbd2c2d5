import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { PayAccount } from "../../domain/payment/checkoutRecords";
import { getLinkedWallets, getOvoAccount, type PayAccountOption } from "../../domain/payment/linkedWallets";
import { PAYMENT_ACCOUNT_OPTION, PAYMENT_METHOD_CODE } from "../../domain/payment/paymentMethods";
import type { PaymentMethodRecord } from "../../domain/payment/paymentRecords";
import { withTimeout } from "../withTimeout";
import { CheckoutRepository } from "./CheckoutRepository";

const BALANCES_TIMEOUT_MS = 4000;

export async function fetchPaymentMethods(): Promise<{ methods: PaymentMethodRecord[]; account?: PayAccount }> {
  const repository = CheckoutRepository.create();
  const accountRequest = CustomerHelper.isSignedIn()
    ? withTimeout(repository.getPayAccount(), BALANCES_TIMEOUT_MS)
    : undefined;
  const methods = await repository.getPaymentMethods();
  const account = await accountRequest;
  const walletFields = getWalletFieldsByMethodCode(account);
  return { methods: methods.map((method) => ({ ...method, ...walletFields[method.code] })), account };
}

const { GOPAY_WALLET, OVO_WALLET } = PAYMENT_ACCOUNT_OPTION;

/** The balances of the member's wallets. The keys are the codes of the payment methods that use these wallets. */
function getWalletFieldsByMethodCode(
  account: PayAccount = {},
): Record<string, Partial<PaymentMethodRecord> | undefined> {
  const wallets = Object.fromEntries(getLinkedWallets(account).map((wallet) => [wallet.name, wallet]));
  // The OVO wallet was created from this account, but lacks the phone number.
  const ovoAccount = getOvoAccount(account);
  return {
    [PAYMENT_METHOD_CODE.GO_PAY]: getBalanceFields(wallets[GOPAY_WALLET]),
    [PAYMENT_METHOD_CODE.OVO]: {
      ...getBalanceFields(wallets[OVO_WALLET]),
      phoneNumber: ovoAccount?.mobile,
      errorMessage: ovoAccount ? undefined : account.ovo_response_error || undefined,
    },
  };
}

const getBalanceFields = ({ active, balance }: Partial<PayAccountOption> = {}) => ({
  active,
  balanceAmount: balance?.value,
  balanceCurrency: balance?.currency,
});
