import { CurrencyCode } from "../config/orderConstants";
import { CurrencyHelper } from "./CurrencyHelper";

/** The text of an amount, as in "Rp 150.000". */
export const formatRupiah = (amount?: number | string | null): string =>
  CurrencyHelper.getFormattedPrice(CurrencyCode.Indo, amount);
