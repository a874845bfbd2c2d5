// What the ways to pay have of their own. Checkout, the finished order and the payment guides read it from here.

import type { SeenPage } from "../../platform/PageView";
import { getString } from "../../theme/getString";
import type { PaymentChoice } from "./paymentChoice";
import { PAYMENT_METHOD_CODE } from "./paymentMethods";
import { byOvoAnswer, byPath, byStatusCode, type ProviderResult, type ResultReader } from "./providerResult";

type MethodRow = {
  /** What the order is placed with, where that is more than the method's own data. A card becomes a token first. */
  sends?: (choice: PaymentChoice) => object;
  /**
   * Where the shopper pays once the order is placed: on a page inside the application, or in the wallet's own. Without
   * it the order ends the checkout, and its money comes later.
   */
  paidOn?: "page" | "wallet";
  /** How the provider's page tells that it has done its part. */
  readResult?: ResultReader;
  /** The schemes of the provider's own application, which its pages may open. */
  wallets?: readonly string[];
  /** The provider wants to know the customer. */
  forMembers?: boolean;
};

const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;

const methodTable: Record<string, MethodRow | undefined> = {
  [CREDIT_CARD]: { paidOn: "page", readResult: byStatusCode },
  [DIRECT_DEBIT]: {
    sends: () => ({ bank_code: "bca_klikpay", description: getString("purchaseOfGods") }),
    paidOn: "page",
    readResult: byPath("klikpay/payment"),
  },
  [KREDIVO]: {
    sends: ({ installmentOption }) => ({ kredivo_option: installmentOption }),
    paidOn: "page",
    readResult: byPath("onepage/success", "onepage/failure"),
    wallets: ["kredivo"],
    forMembers: true,
  },
  [ATOME]: {
    paidOn: "page",
    readResult: byPath("atome/payment-result/", "payment-cancel"),
    wallets: ["atome"],
    forMembers: true,
  },
  [OVO]: {
    sends: ({ method }) => ({ ovo_number: method?.phoneNumber }),
    paidOn: "page",
    readResult: byOvoAnswer,
    wallets: ["ovo"],
  },
  [GO_PAY]: {
    sends: ({ method }) => ({ ...method?.additionalData, bank_code: GO_PAY, is_app: 1 }),
    paidOn: "wallet",
    wallets: ["gojek", "gopay"],
    forMembers: true,
  },
  [SHOPEEPAY]: {
    sends: ({ method }) => ({ ...method?.additionalData, bank_code: SHOPEEPAY, is_app: 1 }),
    paidOn: "wallet",
    wallets: ["shopeeid", "shopeepay"],
  },
};

/** The card codes of some banks go on after the common beginning. */
export const isCard = ({ code }: { code: string }) => code.startsWith(CREDIT_CARD);

export const methodRow = (code = ""): MethodRow => methodTable[isCard({ code }) ? CREDIT_CARD : code] ?? {};

/** Who may pay so. */
export const isOffered = (code: string, isMember: boolean) => isMember || !methodRow(code).forMembers;

/** Nothing while the shopper is still busy on the provider's pages. */
export const providerResult = (method: string, page: SeenPage): ProviderResult | undefined =>
  methodRow(method).readResult?.(page);
