import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { PayAccount } from "../../domain/payment/checkoutRecords";
import { getLinkedWallets, getOvoAccount } from "../../domain/payment/linkedWallets";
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

function getWalletFieldsByMethodCode(
  account: PayAccount = {},
): Record<string, Partial<PaymentMethodRecord> | undefined> {
  const linkedWallets = getLinkedWallets(account);
  const getBalanceFields = (wallet: string) => {
    const { active, balance } = linkedWallets.filter(({ name }) => name === wallet).at(-1) ?? {};
    return { active, balanceAmount: balance?.value, balanceCurrency: balance?.currency };
  };
  const ovoAccount = getOvoAccount(account);
  const errorMessage = ovoAccount ? undefined : account.ovo_response_error || undefined;
  return {
    [PAYMENT_METHOD_CODE.GO_PAY]: getBalanceFields(GOPAY_WALLET),
    [PAYMENT_METHOD_CODE.OVO]: { ...getBalanceFields(OVO_WALLET), phoneNumber: ovoAccount?.mobile, errorMessage },
  };
}
