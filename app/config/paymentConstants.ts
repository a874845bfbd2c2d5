import { settings } from "./settings";

/** Payment codes that choose the payment guide and the order's payment block. */
export const METHOD_PAYMENT = {
  BankTransfer: "banktransfer",
  BCA: "bca",
  Mandiri: "mandiri",
  Permata: "permata",
  Indomaret: "indomaret",
  QrCode: "qr",
  BNI: "bni",
  BRI: "bri",
} as const;

const { nobu, cimbNiaga, bni, bri } = settings.bankAccounts;

/** The shop's accounts for transfers that are confirmed by hand. */
export const BANK_REK = {
  NOBU: `No. Rek ${nobu}`,
  CIMBNIAGA: `No. Rek ${cimbNiaga}`,
  BNI: `No. Rek ${bni}`,
  BANKBRI: `No. Rek ${bri}`,
};
