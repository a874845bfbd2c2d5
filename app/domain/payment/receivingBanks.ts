import { settings } from "../../config/settings";
import { appImage } from "../../theme/appImage";

const { bankAccounts } = settings;
const { Nobu, Bni, BankBri, Cimbniaga } = appImage.Icons;

// The back end identifies the accounts by these ids.
const nobu = { id: 1, name: "NOBU", logo: Nobu, accountNumber: bankAccounts.nobu };
const bni = { id: 2, name: "BNI", logo: Bni, accountNumber: bankAccounts.bni };
const bri = { id: 3, name: "BRI", logo: BankBri, accountNumber: bankAccounts.bri };
const cimbNiaga = { id: 4, name: "CIMB Niaga", logo: Cimbniaga, accountNumber: bankAccounts.cimbNiaga };

/** The shop's accounts for manual bank transfers, in the order of the confirmation form. */
export const RECEIVING_BANK_LIST = [nobu, bni, bri, cimbNiaga];

/** The same accounts, in the order of the payment instructions. */
export const INSTRUCTION_BANK_LIST = [nobu, cimbNiaga, bni, bri];
