// The stand-in back end also imports this file, so the imports need file extensions.

import { PAYMENT_GUIDE_IDENTITY } from "../../config/contentConstants.ts";
import { METHOD_PAYMENT } from "../../config/paymentConstants.ts";
import type { StringKey } from "../../theme/appString.ts";
import type { pictures } from "../../theme/pictures.ts";
import type { KEY } from "../order/OrderHelper.ts";

type VirtualAccountBank = {
  code: string;
  name: string;
  logo: keyof typeof pictures.PaymentMethod;
  guideBlockId: string;
  /** The key in `payment_additional_info` that contains the order's payment number. */
  paymentNumberKey: (typeof KEY)[keyof typeof KEY];
  introduction?: StringKey;
};

export const virtualAccountBanks: readonly VirtualAccountBank[] = [
  {
    code: METHOD_PAYMENT.BCA,
    name: "BCA",
    logo: "BCAIcon",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BCA_MOBILE,
    paymentNumberKey: "va_number",
  },
  {
    code: METHOD_PAYMENT.Mandiri,
    name: "Mandiri",
    logo: "MandiriIcon",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_MANDIRI_MOBILE,
    paymentNumberKey: "bill_key",
    introduction: "pleaseCompleteTransferBankingEnter",
  },
  {
    code: METHOD_PAYMENT.Permata,
    name: "Permata",
    logo: "PermataIcon",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_PERMATA_MOBILE,
    paymentNumberKey: "permata_va_number",
  },
  {
    code: METHOD_PAYMENT.BNI,
    name: "BNI",
    logo: "BNIIcon",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BNI_MOBILE,
    paymentNumberKey: "va_number",
  },
  {
    code: METHOD_PAYMENT.BRI,
    name: "BRI",
    logo: "BRIIcon",
    guideBlockId: PAYMENT_GUIDE_IDENTITY.BANK_TRANSFER_BRI_MOBILE,
    paymentNumberKey: "va_number",
  },
];
