import { keyedBy, type RecordOf } from "../../gateway/transformClass";

export const coupon = keyedBy("code", { code: "", title: "", description: "", sort_order: 0, discard: false });
export type Coupon = RecordOf<typeof coupon>;
