export type Coupon = {
  code: string;
  title?: string;
  description?: string;
  sort_order?: number;
  discard?: boolean;
  [member: string]: unknown;
};
