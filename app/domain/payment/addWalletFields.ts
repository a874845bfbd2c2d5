import type { PayAccount } from "./checkoutRecords";
import { getLinkedWallets, getOvoAccount, type PayAccountOption } from "./linkedWallets";
import { PAYMENT_ACCOUNT_OPTION, PAYMENT_METHOD_CODE } from "./paymentMethods";
import type { PaymentMethodRecord } from "./paymentRecords";

const { GOPAY_WALLET, OVO_WALLET } = PAYMENT_ACCOUNT_OPTION;

/** Adds the balances of the member's wallets to the payment methods that use these wallets. */
export function addWalletFields(
  methods: readonly PaymentMethodRecord[],
  account: PayAccount = {},
): PaymentMethodRecord[] {
  const wallets = Object.fromEntries(getLinkedWallets(account).map((wallet) => [wallet.name, wallet]));
  // The OVO wallet was created from this account, but lacks the phone number.
  const ovoAccount = getOvoAccount(account);
  const fieldsByCode: Record<string, Partial<PaymentMethodRecord> | undefined> = {
    [PAYMENT_METHOD_CODE.GO_PAY]: getBalanceFields(wallets[GOPAY_WALLET]),
    [PAYMENT_METHOD_CODE.OVO]: {
      ...getBalanceFields(wallets[OVO_WALLET]),
      phoneNumber: ovoAccount?.mobile,
      errorMessage: ovoAccount ? undefined : account.ovo_response_error || undefined,
    },
  };
  return methods.map((method) => ({ ...method, ...fieldsByCode[method.code] }));
}

const getBalanceFields = ({ active, balance }: Partial<PayAccountOption> = {}) => ({
  active,
  balanceAmount: balance?.value,
  balanceCurrency: balance?.currency,
});
