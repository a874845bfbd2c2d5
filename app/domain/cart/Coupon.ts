import { keyedBy, type RecordOf } from "../../gateway/transformClass";

export const couponRecord = keyedBy("code", { code: "", title: "", description: "", sort_order: 0, discard: false });
export type Coupon = RecordOf<typeof couponRecord>;
