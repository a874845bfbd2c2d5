import { CurrencyCode } from "../config/orderConstants";
import { CurrencyHelper } from "./CurrencyHelper";

export const formatRupiah = (amount?: number | string | null): string =>
  CurrencyHelper.getFormattedPrice(CurrencyCode.Indo, amount);
