import { appImage } from "../../theme/appImage";
import type { Drawing, Picture } from "../../theme/Drawing";
import { getString } from "../../theme/getString";
import { virtualAccountBanks } from "./virtualAccountBanks";

export const PAYMENT_METHOD_CODE = {
  OVO: "ovolinkage_payment",
  /** Payment by QRIS code. */
  NOBU: "nobu_payment",
  /** BCA KlikPay. */
  DIRECT_DEBIT: "midtrans_direct_debit",
  CC_VAULT: "midtrans_cc_vault",
  CONVENIENCE_STORE: "midtrans_convenience_store",
  /** Used for the virtual accounts of all banks. `bank_code` contains the bank. */
  BANK_TRANSFER_MIDTRANS: "midtrans_bank_transfer",
  CHECK_MONEY_ORDER: "checkmo",
  KREDIVO: "kredivopayment",
  /** A bank transfer that the shop's staff checks. */
  BANK_TRANSFER: "banktransfer",
  CREDIT_CARD: "midtrans_creditcard",
  CASH_ON_DELIVERY: "cashondelivery",
  ATOME: "atome_payment_gateway",
  GO_PAY: "gopay",
  SHOPEEPAY: "shopeepay",
} as const;

export type PaymentMethodCode = (typeof PAYMENT_METHOD_CODE)[keyof typeof PAYMENT_METHOD_CODE];

/** The titles also identify the sections. */
export const PAYMENT_SECTION = {
  COD_SECTION: getString("payAtStores"),
  /** For all cards, not only those of Visa. */
  VISA_SECTION: getString("creditCard"),
  TRANSFER_BANK: getString("virtualAccounts"),
  CICILIAN: getString("payLater"),
  INSTANT_SECTION: getString("instantPayment"),
  TRANSFER_BANK_MANUAL: getString("manualTransfer"),
} as const;

/** How the shopper receives the order. */
export const PAYMENT_TYPE = {
  HOME_DELIVERY: "HOME_DELIVERY",
  CLICK_AND_COLLECT: "CLICK_AND_COLLECT",
} as const;

export type PaymentType = (typeof PAYMENT_TYPE)[keyof typeof PAYMENT_TYPE];

export const PAYMENT_ACCOUNT_OPTION = {
  GOPAY_WALLET: "GOPAY_WALLET",
  PAY_LATER: "PAY_LATER",
  OVO_WALLET: "OVO_WALLET",
} as const;

/** Sent to the back end when the order is placed. */
export type PaymentAdditionalData = {
  readonly bank_code?: string;
  readonly message?: string;
  readonly is_app?: number;

  // Only a saved card has these fields. The back end receives nothing but `public_hash`.
  readonly savedCard?: boolean;
  readonly gateway_token?: string;
  readonly public_hash?: string;
  readonly type?: string;
  readonly expireDate?: string;
  readonly last4Digits?: string;
  readonly exp_year?: number;
  readonly exp_month?: number;
};

export type PaymentMethod = {
  readonly title: string;
  readonly icon: Drawing | Picture;
  readonly iconPrefix?: "png";
  readonly code: string;
  readonly additionalData?: PaymentAdditionalData;

  // The back end sends these fields for the current cart.

  /** The smallest order total that can be paid with this method. */
  readonly minimumValue?: number;
  /** The smallest order total for Kredivo. If this is missing, only the shortest installment plan can be chosen. */
  readonly minPriceTotal?: number;
  readonly notify?: string;
  /** Whether the wallet is linked. */
  readonly active?: boolean;
  readonly balanceAmount?: number | string;
  readonly balanceCurrency?: string;
  readonly phoneNumber?: string;
};

export type PaymentSection = { readonly sectionTitle: string; readonly sectionData: readonly PaymentMethod[] };

const { PaymentMethod: icons } = appImage;

export const GO_PAY: PaymentMethod = {
  title: "GoPay",
  icon: appImage.Icons.GopayWalletDetail,
  code: PAYMENT_METHOD_CODE.GO_PAY,
};

export const OVO: PaymentMethod = { title: "OVO", icon: icons.OvoLinkPaymentIcon, code: PAYMENT_METHOD_CODE.OVO };

export const PAYMENT_METHOD_DATA: readonly PaymentSection[] = [
  {
    sectionTitle: PAYMENT_SECTION.INSTANT_SECTION,
    sectionData: [
      GO_PAY,
      { title: "ShopeePay", icon: icons.ShopeeIcon, code: PAYMENT_METHOD_CODE.SHOPEEPAY },
      OVO,
      { title: "BCA - Klikpay", icon: icons.BCAPayIcon, code: PAYMENT_METHOD_CODE.DIRECT_DEBIT },
      { title: "QRIS", icon: icons.QRISIcon, code: PAYMENT_METHOD_CODE.NOBU },
    ],
  },
  {
    sectionTitle: PAYMENT_SECTION.TRANSFER_BANK,
    sectionData: virtualAccountBanks.map(({ code, name, logo }) => ({
      title: getString("virtualAccountOf", { bank: name }),
      icon: icons[logo],
      iconPrefix: "png",
      code: PAYMENT_METHOD_CODE.BANK_TRANSFER_MIDTRANS,
      additionalData: { bank_code: code },
    })),
  },
  {
    sectionTitle: PAYMENT_SECTION.TRANSFER_BANK_MANUAL,
    sectionData: [
      { title: getString("otherBankTransfer"), icon: icons.BankTransferIcon, code: PAYMENT_METHOD_CODE.BANK_TRANSFER },
    ],
  },
  {
    sectionTitle: PAYMENT_SECTION.VISA_SECTION,
    sectionData: [
      { title: getString("debitOrOnlineCard"), icon: icons.NewGeneralSVG, code: PAYMENT_METHOD_CODE.CREDIT_CARD },
    ],
  },
  {
    sectionTitle: PAYMENT_SECTION.CICILIAN,
    sectionData: [
      { title: "Kredivo", icon: icons.KredivoIcon, code: PAYMENT_METHOD_CODE.KREDIVO },
      { title: "Atome", icon: icons.AtomeIcon, code: PAYMENT_METHOD_CODE.ATOME },
    ],
  },
  {
    sectionTitle: PAYMENT_SECTION.COD_SECTION,
    sectionData: [
      {
        title: "Indomaret",
        icon: icons.IndoMaretIcon,
        code: PAYMENT_METHOD_CODE.CONVENIENCE_STORE,
        additionalData: { bank_code: "indomaret", message: "Payment" },
      },
      { title: getString("cashOnDelivery"), icon: icons.CODIcon, code: PAYMENT_METHOD_CODE.CASH_ON_DELIVERY },
    ],
  },
];
