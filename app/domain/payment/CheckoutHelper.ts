import { parseJson } from "../../gateway/parseJson";
import type { Discount, DiscountDetail } from "../cart/Cart";
import { parseVouchersByItemId, type VouchersByItemId } from "../cart/parseVouchers";
import { formatRupiah } from "../formatRupiah";
import { formatPlatformFee } from "../order/formatPlatformFee";
import type { PlatformFee } from "../order/orderRecords";
import type { CheckoutItem, CheckoutTotals } from "./checkoutRecords";

export class CheckoutHelper {
  static calculateSaveAmount(before: number, after: number): string {
    return formatRupiah(Math.max(before - after, 0));
  }

  readonly cart: CheckoutTotals;

  /** The total of the items in stock at normal prices. */
  normalPrice = 0;
  totalDiscount = 0;
  discountAmount = "";
  /** The amount to pay. In `CartHelper`, the same name means the total at normal prices. */
  finalAmount = "";
  shippingAmount = "";
  hasShippingAmount = false;
  /** The amount to pay. */
  rawFinalAmount = 0;
  /** The subtotal. In `CartHelper`, the same name means the amount to pay. */
  totalBasePrice = "";
  totalWithDiscount = "";
  /** The discounts on the products, without the discount on the delivery. */
  totalPromoAmount = 0;
  totalPromo = "";
  discountShipping = "";
  finalShippingFee = "";
  totalSaved = "";
  tavoRewardAmount = "";

  /** Contains a JSON text for each applied voucher. */
  ruleAmount: string[] = [];
  discountDetails: DiscountDetail[] = [];
  completedCoupons?: string[] = [];
  /** The codes or titles of the vouchers in `ruleAmount`. */
  appliedCoupons: string[] = [];
  appliedCouponsText = "";
  /** The codes of the vouchers in `appliedCoupons`, if `coupon_list` contains them. */
  appliedSpecificCoupon: string[] = [];
  appliedCouponMap: VouchersByItemId = {};

  platformFee?: PlatformFee = {};
  platformFeeValue = "";
  platformFeeLabel = "";
  platformFeeDesc = "";

  constructor(totals?: CheckoutTotals | null) {
    this.cart = { ...totals };
    if (!totals) return;

    this.setAmounts(totals);
    this.setCoupons(totals);
    Object.assign(this, formatPlatformFee(totals.extension_attributes?.platform_fee_details));
  }

  private setAmounts(totals: CheckoutTotals): void {
    const { discount_amount = 0, shipping_amount = 0, shipping_discount_amount = 0, base_subtotal = 0 } = totals;

    this.normalPrice = (totals.items ?? []).reduce((sum, item) => sum + getItemTotalBeforeDiscount(item), 0);
    this.totalDiscount = this.normalPrice - base_subtotal;
    this.discountAmount = formatRupiah(-discount_amount);
    this.finalAmount = formatRupiah(totals.base_grand_total);
    this.shippingAmount = formatRupiah(shipping_amount);
    this.hasShippingAmount = shipping_amount > 0;
    this.rawFinalAmount = Math.round(totals.grand_total ?? 0);
    this.totalBasePrice = formatRupiah(base_subtotal);
    this.totalWithDiscount = formatRupiah(totals.base_subtotal_with_discount);
    this.totalPromoAmount = Math.abs(discount_amount) - Math.abs(shipping_discount_amount);
    this.totalPromo = formatRupiah(this.totalPromoAmount);
    this.discountShipping = formatRupiah(shipping_discount_amount);
    this.finalShippingFee = formatRupiah(shipping_amount - shipping_discount_amount);
    this.totalSaved = formatRupiah(this.totalPromoAmount + shipping_discount_amount);
    this.tavoRewardAmount = formatRupiah(this.getPointsAmount());
  }

  private setCoupons({ coupon_code, extension_attributes }: CheckoutTotals): void {
    const voucherTexts = this.getTotalSegment("amasty_coupon_amount");
    this.ruleAmount = Array.isArray(voucherTexts) ? voucherTexts.map(String) : [];
    this.discountDetails = extension_attributes?.discount_detail ?? [];
    this.convertToMap(extension_attributes?.applied_rule_values);

    this.completedCoupons = coupon_code?.split(",");
    this.appliedCoupons = this.parseAppliedVouchers().flatMap((voucher) => voucher.coupon_code ?? []);
    this.appliedCouponsText = this.appliedCoupons.join(",");
    const offers = extension_attributes?.coupon_list ?? [];
    this.appliedSpecificCoupon = this.appliedCoupons.flatMap(
      (applied) => offers.find(({ code, title }) => title === applied || code === applied)?.code ?? [],
    );
  }

  private getTotalSegment(segmentCode: string): unknown {
    return this.cart.total_segments?.find(({ code }) => code === segmentCode)?.value;
  }

  private getPointsAmount(): number {
    return Number(this.getTotalSegment("tavo_point_amount") || 0);
  }

  private parseAppliedVouchers(): Discount[] {
    return this.ruleAmount.flatMap((text) => parseJson<Discount>(text) ?? []);
  }

  /** Returns the average discount per item, such as "10000". */
  getCouponAmount(): string {
    const { items = [], discount_amount = 0 } = this.cart;
    const quantity = items.reduce((sum, { qty = 0 }) => sum + qty, 0);
    return quantity > 0 ? String(Math.ceil(-discount_amount / quantity)) : "0";
  }

  getTotalCouponAmount(): number {
    return this.parseAppliedVouchers().reduce((sum, { coupon_value }) => sum + Number(coupon_value ?? 0), 0);
  }

  hasPromoDiscount(): boolean {
    return this.discountDetails.length > 0 && this.totalPromoAmount > 0;
  }

  hasTavoPointApplied(): boolean {
    return this.getPointsAmount() > 0;
  }

  getVoucherAmount(totals?: CheckoutTotals | null): string {
    const codes = totals?.coupon_code?.split(",") ?? [];
    const discounts = totals?.extension_attributes?.discount_detail ?? [];
    const appliedDiscounts = discounts.filter(({ code }) => code && codes.includes(code));
    return formatRupiah(Math.ceil(appliedDiscounts.reduce((sum, { amount = 0 }) => sum + amount, 0)));
  }

  convertToMap(text?: string | null): void {
    if (text) this.appliedCouponMap = parseVouchersByItemId(text);
  }
}

function getItemTotalBeforeDiscount({ qty = 0, price = 0, product, extension_attributes }: CheckoutItem): number {
  return extension_attributes?.stock_status === false ? 0 : (product?.price ?? price) * qty;
}
