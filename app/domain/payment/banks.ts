// The banks of virtual accounts, in the order of the payment list. Node runs this file as it is: the stand-in reads it too.

import { PAYMENT_GUIDE_IDENTITY } from "../../config/contentConstants.ts";
import { METHOD_PAYMENT } from "../../config/paymentConstants.ts";
import type { StringKey } from "../../theme/appString.ts";
import type { pictures } from "../../theme/pictures.ts";
import type { KEY } from "../order/OrderHelper.ts";

type Bank = {
  code: string;
  name: string;
  logo: keyof typeof pictures.PaymentMethod;
  /** The content block with the steps. */
  guide: string;
  /** Under which an order tells the number to pay to. */
  numberKey: (typeof KEY)[keyof typeof KEY];
  /** Said above that number. */
  introduction?: StringKey;
};

export const banks: readonly Bank[] = [
  {
    code: METHOD_PAYMENT.BCA,
    name: "BCA",
    logo: "BCAIcon",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BCA_MOBILE,
    numberKey: "va_number",
  },
  {
    code: METHOD_PAYMENT.Mandiri,
    name: "Mandiri",
    logo: "MandiriIcon",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_MANDIRI_MOBILE,
    numberKey: "bill_key",
    introduction: "pleaseCompleteTransferBankingEnter",
  },
  {
    code: METHOD_PAYMENT.Permata,
    name: "Permata",
    logo: "PermataIcon",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_PERMATA_MOBILE,
    numberKey: "permata_va_number",
  },
  {
    code: METHOD_PAYMENT.BNI,
    name: "BNI",
    logo: "BNIIcon",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BNI_MOBILE,
    numberKey: "va_number",
  },
  {
    code: METHOD_PAYMENT.BRI,
    name: "BRI",
    logo: "BRIIcon",
    guide: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BRI_MOBILE,
    numberKey: "va_number",
  },
];
