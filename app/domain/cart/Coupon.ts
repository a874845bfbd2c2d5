import { type RecordType, withRequiredKey } from "../../gateway/transformClass";

export const couponRecord = withRequiredKey("code", {
  code: "",
  title: "",
  description: "",
  sort_order: 0,
  /** If `true`, this voucher can't be combined with others. */
  discard: false,
});
export type Coupon = RecordType<typeof couponRecord>;
