import { parseJson } from "../../gateway/parseJson";
import { convertTypes } from "../../gateway/transformClass";
import { type Discount, discountRecord } from "./Cart";

export type VouchersByItemId = Record<string, Discount[] | undefined>;

/** Removes the "," that the back end sometimes writes before and after the JSON text. */
const parseVoucherJson = (text?: string | null) => parseJson(text?.replace(/^,|,$/g, ""));

export const parseVouchers = (text?: string | null): Discount[] =>
  convertTypes(parseVoucherJson(text), [discountRecord]) ?? [];

export function parseVouchersByItemId(text?: string | null): VouchersByItemId {
  const entries = Object.entries(parseVoucherJson(text) ?? {});
  return Object.fromEntries(entries.map(([itemId, vouchers]) => [itemId, convertTypes(vouchers, [discountRecord])]));
}
