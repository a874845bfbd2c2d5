import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { keyValueStorage } from "../../platform/keyValueStorage";
import type { ProductRecord } from "../catalog/Product";
import { formatRupiah } from "../formatRupiah";
import { CustomerHelper } from "../member/CustomerHelper";
import { formatPlatformFee } from "../order/formatPlatformFee";
import type { PlatformFee } from "../order/orderRecords";
import type { Cart, CartSection, CartTotals, Discount, DiscountDetail } from "./Cart";
import { parseVouchersByItemId, type VouchersByItemId } from "./parseVouchers";

/** The totals of a cart. Unlike in a `Cart`, `items` are sections. */
export type CartRecord = Partial<CartTotals>;

/** The static methods manage the current cart. An instance formats the amounts of a cart for the screens. */
export class CartHelper {
  static setCart(cart: Cart): void {
    MemoryGateway.set(MEMORY_GATEWAY.CART, cart);
  }

  static cart(): Cart | null {
    return MemoryGateway.get(MEMORY_GATEWAY.CART);
  }

  static setCartId(id: string | number): void {
    if (CustomerHelper.isSignedIn()) CartHelper.setQuoteId(String(id));
    else CartHelper.setGuestCartId(id);
  }

  /** Saves the id on the device, so that a guest has the same cart after a restart and in other browser tabs. */
  static setGuestCartId(id: string | number): void {
    const key = MEMORY_GATEWAY.GUEST_CART_ID_KEY;
    // `guestCartId()` prefers the memory, so remove the old id there.
    MemoryGateway.set(key, null);
    try {
      keyValueStorage.set(key, String(id));
    } catch {
      // If the storage is full, keep the id in memory until the application is closed.
      MemoryGateway.set(key, id);
    }
  }

  static setQuoteId(id: string): void {
    MemoryGateway.set(MEMORY_GATEWAY.QUOTE_ID_KEY, id);
  }

  /**
   * The `id` in the record of the cart that was loaded last. A guest's cart has a second id:
   *
   * |             | member | guest    | which requests take it                                    |
   * | ----------- | ------ | -------- | --------------------------------------------------------- |
   * | `quoteId()` | "42"   | "42"     | paths with `{quoteId}` in `backendRoutes.ts`, and merging |
   * | `cartId()`  | "42"   | "8f14e…" | all others that need an id, such as `guest-carts/8f14e…`  |
   */
  static quoteId(): string {
    return MemoryGateway.get(MEMORY_GATEWAY.QUOTE_ID_KEY) ?? "";
  }

  /** After a sign-in, this id stays set until all items have been moved to the member's cart. */
  static guestCartId(): string {
    const key = MEMORY_GATEWAY.GUEST_CART_ID_KEY;
    return String(MemoryGateway.get(key) ?? keyValueStorage.getString(key) ?? "");
  }

  /** Whether the member's cart lacks the items that the shopper chose before the sign-in. */
  static isGuestCartUnmerged(): boolean {
    return CustomerHelper.isSignedIn() && CartHelper.guestCartId() !== "";
  }

  static cartId(): string {
    return CustomerHelper.isSignedIn() ? CartHelper.quoteId() : CartHelper.guestCartId();
  }

  static hasCart(): boolean {
    return CartHelper.cartId() !== "";
  }

  /** Deletes the cart's id, so that the next added product creates a new cart. */
  static resetCart(): void {
    CartHelper.setQuoteId("");
    if (!CustomerHelper.isSignedIn()) CartHelper.setGuestCartId("");
  }

  static calculateSaveAmount(before: number, after: number): string {
    return formatRupiah(Math.max(before - after, 0));
  }

  static getProductInCartItemList(sections?: CartSection[] | null): ProductRecord[] {
    return (sections ?? []).flatMap((section) => (section.items ?? []).flatMap((group) => group.items ?? []));
  }

  static getItemsInStock(sections: CartSection[] = []): ProductRecord[] {
    return CartHelper.getProductInCartItemList(sections.filter(({ out_of_stock }) => !out_of_stock));
  }

  static getSoldOutItems(sections: CartSection[] = []): ProductRecord[] {
    return CartHelper.getProductInCartItemList(sections.filter(({ out_of_stock }) => out_of_stock));
  }

  readonly cart: CartRecord;

  discountAmount = "";
  /** How much the shopper saves compared to the normal prices. `NaN` if a subtotal is missing. */
  totalDiscount = 0;
  promoAmount = "";
  /**
   * The total at normal prices or, if the back end doesn't send it, the grand total. In `CheckoutHelper`, the same name
   * means the amount to pay.
   */
  finalAmount = "";
  shippingAmount = "";
  hasShippingAmount = false;
  /** The amount to pay. */
  rawFinalAmount = 0;
  /** The amount to pay. In `CheckoutHelper`, the same name means the subtotal. */
  totalBasePrice = "";
  ruleAmount: DiscountDetail[] = [];
  totalPromoAmount = 0;
  totalPromo = "";
  discountShipping = "";
  totalSaved = "";

  appliedCoupons: string[] = [];
  /** Always the same as `appliedCoupons`. */
  appliedSpecificCoupon: string[] = [];
  appliedCouponsText = "";
  appliedCouponMap: VouchersByItemId = {};

  platformFee?: PlatformFee = {};
  platformFeeValue = "";
  platformFeeLabel = "";
  platformFeeDesc = "";

  constructor(cart?: CartRecord | null) {
    this.cart = cart ?? {};
    if (!cart) return;

    this.setAmounts(cart);
    this.appliedCoupons = (cart.coupon_applied ?? []).filter(Boolean);
    this.appliedSpecificCoupon = this.appliedCoupons;
    this.appliedCouponsText = this.appliedCoupons.join(",");
    Object.assign(this, formatPlatformFee(cart.platform_fee_details));
  }

  private setAmounts(cart: CartRecord): void {
    const discount = cart.discount_amount ?? 0;
    const shippingDiscount = cart.shipping_discount_amount ?? 0;

    this.discountAmount = formatRupiah(-discount);
    this.totalDiscount = (cart.original_subtotal ?? Number.NaN) - (cart.subtotal ?? Number.NaN);
    this.promoAmount = formatRupiah(Math.abs(this.totalDiscount));
    this.finalAmount = formatRupiah(cart.original_subtotal || cart.base_grand_total);
    this.shippingAmount = formatRupiah(cart.shipping_amount);
    this.hasShippingAmount = (cart.shipping_amount ?? 0) > 0;
    this.rawFinalAmount = Math.round(cart.grand_total ?? 0);
    this.totalBasePrice = formatRupiah(cart.grand_total);
    this.ruleAmount = cart.discount_detail ?? [];
    this.totalPromoAmount = Math.abs(discount);
    this.totalPromo = formatRupiah(this.totalPromoAmount);
    this.discountShipping = formatRupiah(shippingDiscount);
    this.totalSaved = formatRupiah(this.totalPromoAmount + shippingDiscount);
  }

  /** Returns the average discount per item, such as "10000". */
  getCouponAmount(): string {
    const { items, discount_amount = 0 } = this.cart;
    const products = CartHelper.getProductInCartItemList(items);
    const quantity = products.reduce((sum, { qty }) => sum + (qty ?? 0), 0);
    return quantity > 0 ? String(Math.ceil(-discount_amount / quantity)) : "0";
  }

  getTotalCouponAmount(): number {
    return sumDiscounts(this.ruleAmount);
  }

  hasPromoDiscount(): boolean {
    return this.ruleAmount.length > 0 || Boolean(this.cart.coupon_applied?.[0]);
  }

  getVoucherAmount(cart?: CartRecord | null): string {
    const vouchers = cart?.discount_detail?.filter(({ code }) => code && cart.coupon_applied?.includes(code));
    return formatRupiah(Math.ceil(sumDiscounts(vouchers ?? [])));
  }

  convertToMap(text?: string | null): void {
    if (text) this.appliedCouponMap = parseVouchersByItemId(text);
  }

  getAppliedVoucherForProduct(itemId: string): Discount[] {
    return this.appliedCouponMap[itemId] ?? [];
  }
}

function sumDiscounts(discounts: DiscountDetail[]): number {
  return discounts.reduce((sum, { amount = 0 }) => sum + amount, 0);
}
