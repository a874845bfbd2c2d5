import { readJson } from "../gateway/readJson.ts";
import type { Discount } from "./Cart.ts";

/** Vouchers by the id of the line that they apply to. */
export type VoucherMap = Record<string, Discount[]>;

/** The back end may put a "," before and after the JSON text of these vouchers. */
export function readVoucherMap(text?: string | null): VoucherMap {
  return readJson<VoucherMap>(text?.replace(/^,|,$/g, "")) ?? {};
}
