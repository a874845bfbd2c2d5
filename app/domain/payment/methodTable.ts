// What the ways to pay have of their own.

import type { SeenPage } from "../../platform/PageView";
import { PAYMENT_METHOD_CODE } from "./paymentMethods";
import { byOvoAnswer, byPath, byStatusCode, type ProviderResult, type ResultReader } from "./providerResult";

type MethodRow = {
  /** How the provider's page tells that it has done its part. */
  readResult?: ResultReader;
  /** The schemes of the provider's own application, which its pages may open. */
  wallets?: readonly string[];
};

const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;

const methodTable: Record<string, MethodRow | undefined> = {
  [CREDIT_CARD]: { readResult: byStatusCode },
  [DIRECT_DEBIT]: { readResult: byPath("klikpay/payment") },
  [KREDIVO]: { readResult: byPath("onepage/success", "onepage/failure"), wallets: ["kredivo"] },
  [ATOME]: { readResult: byPath("atome/payment-result/", "payment-cancel"), wallets: ["atome"] },
  [OVO]: { readResult: byOvoAnswer, wallets: ["ovo"] },
  [GO_PAY]: { wallets: ["gojek", "gopay"] },
  [SHOPEEPAY]: { wallets: ["shopeeid", "shopeepay"] },
};

/** The card has more codes than one: they begin alike. */
export const methodRow = (code: string): MethodRow =>
  methodTable[code.startsWith(CREDIT_CARD) ? CREDIT_CARD : code] ?? {};

export const providerResult = (method: string, page: SeenPage): ProviderResult | undefined =>
  methodRow(method).readResult?.(page);
