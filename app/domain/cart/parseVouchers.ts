import { parseJson } from "../../gateway/parseJson";
import { toRecord } from "../../gateway/transformClass";
import { type Discount, discountRecord } from "./Cart";

export type VouchersByItemId = Record<string, Discount[] | undefined>;

/** The back end sometimes writes a "," before and after the JSON text. */
const parseVoucherJson = (text?: string | null) => parseJson(text?.replace(/^,|,$/g, ""));

export const parseVouchers = (text?: string | null): Discount[] =>
  toRecord(parseVoucherJson(text), [discountRecord]) ?? [];

export const parseVouchersByItemId = (text?: string | null): VouchersByItemId =>
  Object.fromEntries(
    Object.entries(parseVoucherJson(text) ?? {}).map(([id, vouchers]) => [id, toRecord(vouchers, [discountRecord])]),
  );
