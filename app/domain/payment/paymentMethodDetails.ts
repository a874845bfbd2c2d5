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
  /**
   * Builds the payment data that is sent with the order. The default is the method's `additionalData`, or a token if
   * the shopper pays by card.
   */
  buildPaymentData?: (choice: PaymentChoice) => object;
  /**
   * Where the shopper pays: on a web page inside the application, or in the wallet's own application. Missing if the
   * shopper pays later.
   */
  paidVia?: "page" | "wallet";
  parseResult?: ResultParser;
  /** URLs with these schemes may open the provider's own application for a payment. */
  walletSchemes?: readonly string[];
  /** The provider needs to know who the customer is. */
  isMembersOnly?: boolean;
  /** The title of the final checkout screen if the order counts as paid. The default is "successPayment". */
  paidTitle?: StringKey;
  /** The text after the shopper's e-mail address on the final checkout screen. */
  emailNote?: StringKey;

  // Only methods that are paid later need these fields.

  /** The number that the shopper enters or shows to pay. */
  getPaymentNumber?: (order: OrderHelper) => string | undefined;
  logo?: Picture;
  /** "payTime" is the deadline that the back end sends. "oneDay" is one day after the order. */
  deadline?: "payTime" | "oneDay";
  guideBlockId?: string;
  /** This text is shown above the payment number or the QR code. */
  introduction?: StringKey;
};

/**
 * `parseResult` is required if the shopper pays on a web page. Otherwise, the application wouldn't notice the payment.
 */
type CompleteMethodDetails = PaymentMethodDetails &
  ({ paidVia?: "wallet" } | { paidVia: "page"; parseResult: ResultParser });

const { CREDIT_CARD, DIRECT_DEBIT, KREDIVO, ATOME, OVO, GO_PAY, SHOPEEPAY } = PAYMENT_METHOD_CODE;
const { BANK_TRANSFER_MIDTRANS, BANK_TRANSFER, NOBU, CONVENIENCE_STORE, CASH_ON_DELIVERY } = PAYMENT_METHOD_CODE;
const { CC_VAULT, CHECK_MONEY_ORDER } = PAYMENT_METHOD_CODE;

const paymentMethodDetails = {
  // `virtualAccountBanks` contains the other details, which depend on the bank.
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
  [CASH_ON_DELIVERY]: { guideBlockId: PAYMENT_GUIDE_IDENTITY.COD_MOBILE, paidTitle: "messageSuccess" },
  // The shop doesn't offer these methods.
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
    buildPaymentData: ({ installmentPlanId }) => ({ kredivo_option: installmentPlanId }),
    paidVia: "page",
    parseResult: createPathResultParser("/onepage/success", "/onepage/failure"),
    walletSchemes: ["kredivo"],
    isMembersOnly: true,
    paidTitle: "messageSuccess",
    emailNote: "pleaseCheckMyOrder",
  },
  [ATOME]: {
    paidVia: "page",
    parseResult: createPathResultParser("/atome/payment-result", "/payment-cancel"),
    walletSchemes: ["atome", "apaylater"],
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

/**
 * Methods that are paid at a provider. The compiler requires an entry for each of them in `fetchNextPaymentStep.ts`.
 */
export type ProviderMethodCode = {
  [Code in keyof MethodDetailsTable]: MethodDetailsTable[Code] extends { paidVia: string } ? Code : never;
}[keyof MethodDetailsTable];

/** Also allows unknown codes, because an order can have a payment method that the application doesn't know. */
const detailsByCode: Record<string, PaymentMethodDetails | undefined> = paymentMethodDetails;

/** Banks can have their own card methods, such as "midtrans_creditcard_bca". */
export const isCardMethod = ({ code }: { code: string }) => code.startsWith(CREDIT_CARD);

/** Members can pay with these wallets only after linking them. ShopeePay needs no linking. */
export const isLinkableWallet = ({ code }: { code: string }) => code === GO_PAY || code === OVO;

export function getPaymentMethodDetails(code = "", bankCode?: string): PaymentMethodDetails {
  const methodDetails = detailsByCode[isCardMethod({ code }) ? CREDIT_CARD : code];
  const bankDetails = code === BANK_TRANSFER_MIDTRANS ? getVirtualAccountDetails(bankCode) : undefined;
  return { ...methodDetails, ...bankDetails };
}

function getVirtualAccountDetails(bankCode?: string): PaymentMethodDetails | undefined {
  const bank = virtualAccountBanks.find(({ code }) => code === bankCode);
  if (!bank) return undefined;
  return {
    getPaymentNumber: (order) => order.getPaymentCode(bank.paymentNumberKey) || order.vaNumber,
    logo: appImage.PaymentMethod[bank.logo],
    guideBlockId: bank.guideBlockId,
    introduction: bank.introduction,
  };
}

export const parseProviderResult = (method: string, page: WebPageState): ProviderResult | undefined =>
  getPaymentMethodDetails(method).parseResult?.(page);

/** For the URL to which a provider's page has redirected the browser tab. The URL doesn't name the payment method. */
export const parseRedirectResult = (url: string): ProviderResult | undefined =>
  Object.keys(paymentMethodDetails)
    .map((code) => parseProviderResult(code, { url }))
    .find((result) => result !== undefined);
