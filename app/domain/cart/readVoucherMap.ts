import { readJson } from "../../gateway/readJson";
import type { Discount } from "./Cart";

/** Vouchers by the id of the line that they apply to. */
export type VoucherMap = Record<string, Discount[]>;

/** Reads a JSON text of vouchers: the back end may put a "," before and after it. */
export const readVouchers = <Value>(text?: string | null): Value | undefined =>
  readJson<Value>(text?.replace(/^,|,$/g, ""));

export const readVoucherMap = (text?: string | null): VoucherMap => readVouchers<VoucherMap>(text) ?? {};
