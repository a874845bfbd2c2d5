import { type RecordType, withRequiredKey } from "../../gateway/transformClass";

export const couponRecord = withRequiredKey("code", {
  code: "",
  title: "",
  description: "",
  sort_order: 0,
  discard: false,
});
export type Coupon = RecordType<typeof couponRecord>;
