import { parseJson } from "../../gateway/parseJson";
import { toRecord } from "../../gateway/transformClass";
import { type Discount, discount } from "./Cart";

/** Vouchers by the id of the line that they apply to. */
export type VoucherMap = Record<string, Discount[] | undefined>;

/** The back end may put a "," before and after the JSON text. */
const readList = (text?: string | null) => parseJson(text?.replace(/^,|,$/g, ""));

export const readVouchers = (text?: string | null): Discount[] => toRecord(readList(text), [discount]) ?? [];

export const readVoucherMap = (text?: string | null): VoucherMap =>
  Object.fromEntries(
    Object.entries(readList(text) ?? {}).map(([id, vouchers]) => [id, toRecord(vouchers, [discount])]),
  );
