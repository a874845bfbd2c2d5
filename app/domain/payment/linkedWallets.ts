import { readRecord } from "../../gateway/readJson";
import { goPayAnswer, type PayAccount, type WalletOption } from "./checkoutRecords";
import { PAYMENT_ACCOUNT_OPTION } from "./paymentMethods";

/** A wallet that the member has linked. */
export type PayAccountOption = WalletOption & { displayName: string };

const { GOPAY_WALLET, OVO_WALLET } = PAYMENT_ACCOUNT_OPTION;

export function linkedWallets({ status, response, ovo_response }: PayAccount = {}): PayAccountOption[] {
  // While the link to GoPay waits for the member's confirmation, the text is no JSON.
  const options = status ? readRecord(response, goPayAnswer)?.payment_options : undefined;
  const wallets = (options ?? [])
    .filter(({ name }) => name === GOPAY_WALLET)
    .map((option) => ({ ...option, displayName: "GoPay" }));
  if (!ovo_response) return wallets;
  const balance = { value: String(ovo_response.balance_point), currency: "IDR" };
  return [...wallets, { name: OVO_WALLET, displayName: "OVO", active: true, balance }];
}
