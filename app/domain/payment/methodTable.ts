// What the ways to pay have of their own. Checkout, the finished order and the payment guides read it from here.

import { PAYMENT_GUIDE_IDENTITY } from "../../config/contentConstants";
import type { WebPageState } from "../../platform/WebPageView";
import { appImage } from "../../theme/appImage";
import type { StringKey } from "../../theme/appString";
import type { Picture } from "../../theme/Drawing";
import { getString } from "../../theme/getString";
import type { OrderHelper } from "../order/OrderHelper";
import { banks } from "./banks";
import type { PaymentChoice } from "./paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethodCode } from "./paymentMethods";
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

  // Of an order that is paid later.
  /** What is typed or shown to pay. */
  numberOf?: (order: OrderHelper) => string | undefined;
  logo?: Picture;
  /** Until when: as the back end tells, or for a day. */
  deadline?: "payTime" | "oneDay";
  /** The content block with the steps. */
  guide?: string;
  /** Said above the number or the code to pay with. */
  introduction?: StringKey;

  /** Said when all is well, in place of "paid". */
  title?: StringKey;
  /** Ends the sentence that says where the e-mail goes. */
  emailNote?: StringKey;
};

/** Without a reader the shop would never notice what was paid on a provider's page. */
type WholeRow = MethodRow & ({ paidOn?: "wallet" } | { paidOn: "page"; readResult: ResultReader });

const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;
const { BANK_TRANSFER_MIDTRANS, BANK_TRANSFER, NOBU, CONVENIENCE_STORE, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;
const { CC_VAULT, CHECK_MONEY_ORDER } = PAYMENT_METHOD_CODE;

const methodTable = {
  // What its bank adds stands in `banks`.
  [BANK_TRANSFER_MIDTRANS]: {
    numberOf: ({ vaNumber }) => vaNumber,
    deadline: "payTime",
    emailNote: "afterPaymentVerify",
  },
  [CONVENIENCE_STORE]: {
    numberOf: ({ billNumber }) => billNumber,
    deadline: "oneDay",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_CONVENIENCE_STORE_MOBILE,
    introduction: "textGuideIndomaret",
  },
  [NOBU]: {
    deadline: "payTime",
    guide: PAYMENT_GUIDE_IDENTITY.NOBU_MOBILE,
    introduction: "textGuideQr",
    emailNote: "afterPaymentVerify",
  },
  [BANK_TRANSFER]: { deadline: "oneDay", guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_LAINNYA_MOBILE },
  [CASH_ON_DELIVERY]: { guide: PAYMENT_GUIDE_IDENTITY.COD_MOBILE, title: "messageSuccess" },
  // The shop doesn't offer these.
  [CC_VAULT]: {},
  [CHECK_MONEY_ORDER]: {},

  [CREDIT_CARD]: { paidOn: "page", readResult: byStatusCode, emailNote: "afterPaymentVerify" },
  [DIRECT_DEBIT]: {
    sends: () => ({ bank_code: "bca_klikpay", description: getString("purchaseOfGods") }),
    paidOn: "page",
    readResult: byPath("klikpay/payment"),
    emailNote: "pleaseCheckMyOrder",
  },
  [KREDIVO]: {
    sends: ({ installmentOption }) => ({ kredivo_option: installmentOption }),
    paidOn: "page",
    readResult: byPath("onepage/success", "onepage/failure"),
    wallets: ["kredivo"],
    forMembers: true,
    title: "messageSuccess",
    emailNote: "pleaseCheckMyOrder",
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
    emailNote: "pleaseCheckMyOrder",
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
} satisfies Record<PaymentMethodCode, WholeRow>;

type MethodTable = typeof methodTable;

/** The ways to pay that lead on to a provider. The compiler asks `nextStep.ts` where each of them does. */
export type ProviderMethod = {
  [Code in keyof MethodTable]: MethodTable[Code] extends { paidOn: string } ? Code : never;
}[keyof MethodTable];

/** An order can have been paid in a way that the application doesn't know. */
const rows: Record<string, MethodRow | undefined> = methodTable;

/** The card codes of some banks go on after the common beginning. */
export const isCard = ({ code }: { code: string }) => code.startsWith(CREDIT_CARD);

export const methodRow = (code = "", bankCode?: string): MethodRow => ({
  ...rows[isCard({ code }) ? CREDIT_CARD : code],
  ...(code === BANK_TRANSFER_MIDTRANS && bankRow(bankCode)),
});

function bankRow(bankCode?: string): MethodRow | undefined {
  const bank = banks.find(({ code }) => code === bankCode);
  return (
    bank && {
      numberOf: (order) => order.getPaymentCode(bank.numberKey) || order.vaNumber,
      logo: appImage.PaymentMethod[bank.logo],
      guide: bank.guide,
      introduction: bank.introduction,
    }
  );
}

/** Who may pay so. */
export const isOffered = (code: string, isMember: boolean) => isMember || !methodRow(code).forMembers;

/** Nothing while the shopper is still busy on the provider's pages. */
export const providerResult = (method: string, page: WebPageState): ProviderResult | undefined =>
  methodRow(method).readResult?.(page);
