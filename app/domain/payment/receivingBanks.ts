import { settings } from "../../config/settings";
import { appImage } from "../../theme/appImage";

const { nobu, bni, bri, cimbNiaga } = settings.bankAccounts;
const { Nobu, Bni, BankBri, Cimbniaga } = appImage.Icons;

/** The shop's accounts for transfers that are confirmed by hand, under the ids by which the back end knows them. */
export const RECEIVING_BANK_LIST = [
  { id: 1, name: "NOBU", logo: Nobu, number: nobu },
  { id: 2, name: "BNI", logo: Bni, number: bni },
  { id: 3, name: "BRI", logo: BankBri, number: bri },
  { id: 4, name: "CIMB Niaga", logo: Cimbniaga, number: cimbNiaga },
];
