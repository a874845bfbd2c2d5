import { parseJsonAs } from "../../gateway/parseJson";
import { goPayResponseRecord, type PayAccount, type WalletOption } from "./checkoutRecords";
import { PAYMENT_ACCOUNT_OPTION } from "./paymentMethods";

export type PayAccountOption = WalletOption & { displayName: string };

const { GOPAY_WALLET, OVO_WALLET } = PAYMENT_ACCOUNT_OPTION;

/** The back end can send an empty record if the member has no OVO account. */
export const getOvoAccount = ({ ovo_response }: PayAccount) =>
  ovo_response && Object.keys(ovo_response).length > 0 ? ovo_response : undefined;

export function getLinkedWallets(account: PayAccount = {}): PayAccountOption[] {
  // `status` and `response` are about GoPay.
  const { status: isGoPayLinked, response } = account;
  const goPayOptions = isGoPayLinked ? parseJsonAs(response, goPayResponseRecord)?.payment_options : undefined;
  const wallets: PayAccountOption[] = (goPayOptions ?? [])
    .filter(({ name }) => name === GOPAY_WALLET)
    .map((option) => ({ ...option, displayName: "GoPay" }));
  const ovo = getOvoAccount(account);
  if (ovo) {
    const balance = { value: String(ovo.balance_point), currency: "IDR" };
    wallets.push({ name: OVO_WALLET, displayName: "OVO", active: true, balance });
  }
  return wallets;
}
