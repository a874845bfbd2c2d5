// What the ways to pay have of their own. Checkout, the finished order and the payment guides read it from here.

import { PAYMENT_GUIDE_IDENTITY } from "../../config/contentConstants";
import type { WebPageState } from "../../platform/WebPageView";
import { appImage } from "../../theme/appImage";
import type { StringKey } from "../../theme/appString";
import type { Picture } from "../../theme/Drawing";
import { getString } from "../../theme/getString";
import type { OrderHelper } from "../order/OrderHelper";
import type { PaymentChoice } from "./paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethodCode } from "./paymentMethods";
import {
  createPathResultParser,
  type ProviderResult,
  parseOvoResult,
  parseStatusCodeResult,
  type ResultParser,
} from "./providerResult";
import { virtualAccountBanks } from "./virtualAccountBanks";

type PaymentMethodDetails = {
  /** What the order is placed with, where that is more than the method's own data. A card becomes a token first. */
  buildPaymentData?: (choice: PaymentChoice) => object;
  /**
   * Where the shopper pays once the order is placed: on a page inside the application, or in the wallet's own. Without
   * it the order ends the checkout, and its money comes later.
   */
  paidVia?: "page" | "wallet";
  /** How the provider's page tells that it has done its part. */
  parseResult?: ResultParser;
  /** The schemes of the provider's own application, which its pages may open. */
  walletSchemes?: readonly string[];
  /** The provider wants to know the customer. */
  isMembersOnly?: boolean;

  // Of an order that is paid later.
  /** What is typed or shown to pay. */
  getPaymentNumber?: (order: OrderHelper) => string | undefined;
  logo?: Picture;
  /** Until when: as the back end tells, or for a day. */
  deadline?: "payTime" | "oneDay";
  /** The content block with the steps. */
  guideBlockId?: string;
  /** Said above the number or the code to pay with. */
  introduction?: StringKey;

  /** Said when all is well, in place of "paid". */
  title?: StringKey;
  /** Ends the sentence that says where the e-mail goes. */
  emailNote?: StringKey;
};

/** Without a reader the shop would never notice what was paid on a provider's page. */
type CompleteMethodDetails = PaymentMethodDetails &
  ({ paidVia?: "wallet" } | { paidVia: "page"; parseResult: ResultParser });

const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;
const { BANK_TRANSFER_MIDTRANS, BANK_TRANSFER, NOBU, CONVENIENCE_STORE, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;
const { CC_VAULT, CHECK_MONEY_ORDER } = PAYMENT_METHOD_CODE;

const paymentMethodDetails = {
  // What its bank adds stands in `banks`.
  [BANK_TRANSFER_MIDTRANS]: {
    getPaymentNumber: ({ vaNumber }) => vaNumber,
    deadline: "payTime",
    emailNote: "afterPaymentVerify",
  },
  [CONVENIENCE_STORE]: {
    getPaymentNumber: ({ billNumber }) => billNumber,
    deadline: "oneDay",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_CONVENIENCE_STORE_MOBILE,
    introduction: "textGuideIndomaret",
  },
  [NOBU]: {
    deadline: "payTime",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.NOBU_MOBILE,
    introduction: "textGuideQr",
    emailNote: "afterPaymentVerify",
  },
  [BANK_TRANSFER]: { deadline: "oneDay", guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_LAINNYA_MOBILE },
  [CASH_ON_DELIVERY]: { guideBlockId: PAYMENT_GUIDE_IDENTITY.COD_MOBILE, title: "messageSuccess" },
  // The shop doesn't offer these.
  [CC_VAULT]: {},
  [CHECK_MONEY_ORDER]: {},

  [CREDIT_CARD]: { paidVia: "page", parseResult: parseStatusCodeResult, emailNote: "afterPaymentVerify" },
  [DIRECT_DEBIT]: {
    buildPaymentData: () => ({ bank_code: "bca_klikpay", description: getString("purchaseOfGods") }),
    paidVia: "page",
    parseResult: createPathResultParser("klikpay/payment"),
    emailNote: "pleaseCheckMyOrder",
  },
  [KREDIVO]: {
    buildPaymentData: ({ installmentOption }) => ({ kredivo_option: installmentOption }),
    paidVia: "page",
    parseResult: createPathResultParser("onepage/success", "onepage/failure"),
    walletSchemes: ["kredivo"],
    isMembersOnly: true,
    title: "messageSuccess",
    emailNote: "pleaseCheckMyOrder",
  },
  [ATOME]: {
    paidVia: "page",
    parseResult: createPathResultParser("atome/payment-result/", "payment-cancel"),
    walletSchemes: ["atome"],
    isMembersOnly: true,
  },
  [OVO]: {
    buildPaymentData: ({ method }) => ({ ovo_number: method?.phoneNumber }),
    paidVia: "page",
    parseResult: parseOvoResult,
    walletSchemes: ["ovo"],
    emailNote: "pleaseCheckMyOrder",
  },
  [GO_PAY]: {
    buildPaymentData: ({ method }) => ({ ...method?.additionalData, bank_code: GO_PAY, is_app: 1 }),
    paidVia: "wallet",
    walletSchemes: ["gojek", "gopay"],
    isMembersOnly: true,
  },
  [SHOPEEPAY]: {
    buildPaymentData: ({ method }) => ({ ...method?.additionalData, bank_code: SHOPEEPAY, is_app: 1 }),
    paidVia: "wallet",
    walletSchemes: ["shopeeid", "shopeepay"],
  },
} satisfies Record<PaymentMethodCode, CompleteMethodDetails>;

type MethodDetailsTable = typeof paymentMethodDetails;

/** The ways to pay that lead on to a provider. The compiler asks `nextStep.ts` where each of them does. */
export type ProviderMethodCode = {
  [Code in keyof MethodDetailsTable]: MethodDetailsTable[Code] extends { paidVia: string } ? Code : never;
}[keyof MethodDetailsTable];

/** An order can have been paid in a way that the application doesn't know. */
const detailsByCode: Record<string, PaymentMethodDetails | undefined> = paymentMethodDetails;

/** The card codes of some banks go on after the common beginning. */
export const isCardMethod = ({ code }: { code: string }) => code.startsWith(CREDIT_CARD);

export const getPaymentMethodDetails = (code = "", bankCode?: string): PaymentMethodDetails => ({
  ...detailsByCode[isCardMethod({ code }) ? CREDIT_CARD : code],
  ...(code === BANK_TRANSFER_MIDTRANS && getBankDetails(bankCode)),
});

function getBankDetails(bankCode?: string): PaymentMethodDetails | undefined {
  const bank = virtualAccountBanks.find(({ code }) => code === bankCode);
  return (
    bank && {
      getPaymentNumber: (order) => order.getPaymentCode(bank.paymentNumberKey) || order.vaNumber,
      logo: appImage.PaymentMethod[bank.logo],
      guideBlockId: bank.guideBlockId,
      introduction: bank.introduction,
    }
  );
}

/** Who may pay so. */
export const isMethodAvailable = (code: string, isMember: boolean) =>
  isMember || !getPaymentMethodDetails(code).isMembersOnly;

/** Nothing while the shopper is still busy on the provider's pages. */
export const parseProviderResult = (method: string, page: WebPageState): ProviderResult | undefined =>
  getPaymentMethodDetails(method).parseResult?.(page);
