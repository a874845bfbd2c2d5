import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { keyValueStorage } from "../../platform/keyValueStorage";
import type { ProductRecord } from "../catalog/Product";
import { formatRupiah } from "../formatRupiah";
import { CustomerHelper } from "../member/CustomerHelper";
import { formatPlatformFee } from "../order/formatPlatformFee";
import type { PlatformFee } from "../order/orderRecords";
import type { Cart, CartItem, Discount, DiscountDetail } from "./Cart";
import { parseVouchersByItemId, type VouchersByItemId } from "./parseVouchers";

/** A cart or its totals, as loaded or as a part of it. */
export type CartRecord = Partial<Omit<Cart, "items">> & { items?: Partial<CartItem>[] };

/**
 * The static members keep which cart the shopper has; every cart, voucher and checkout request asks `cartId()`. An
 * instance holds the amounts that the cart and the voucher views show of one record.
 */
export class CartHelper {
  static setCart(cart: Cart): void {
    MemoryGateway.set(MEMORY_GATEWAY.CART, cart);
  }

  static cart(): Cart | null {
    return MemoryGateway.get(MEMORY_GATEWAY.CART);
  }

  /** Of a cart that was just made. */
  static setCartId(id: string | number): void {
    if (CustomerHelper.isSignedIn()) CartHelper.setQuoteId(String(id));
    else CartHelper.setGuestCartId(id);
  }

  /**
   * The device keeps it: a guest who comes back, or opens the shop in a second window, has the same cart. After a
   * sign-in it stays until all that lies in there has come into the member's cart.
   */
  static setGuestCartId(id: string | number): void {
    const key = MEMORY_GATEWAY.GUEST_CART_ID_KEY;
    MemoryGateway.set(key, "");
    try {
      keyValueStorage.set(key, String(id));
    } catch {
      // On a full device the cart lasts until the shop is closed.
      MemoryGateway.set(key, id);
    }
  }

  static setQuoteId(id: string): void {
    MemoryGateway.set(MEMORY_GATEWAY.QUOTE_ID_KEY, id);
  }

  /** Number of the cart loaded last. A guest's cart has one too, beside the id that `guestCartId` gives. */
  static quoteId(): string {
    return MemoryGateway.get(MEMORY_GATEWAY.QUOTE_ID_KEY) ?? "";
  }

  static guestCartId(): string {
    const key = MEMORY_GATEWAY.GUEST_CART_ID_KEY;
    return String(MemoryGateway.get(key) ?? keyValueStorage.getString(key) ?? "");
  }

  static cartId(): string {
    return CustomerHelper.isSignedIn() ? CartHelper.quoteId() : CartHelper.guestCartId();
  }

  static hasCart(): boolean {
    return CartHelper.cartId() !== "";
  }

  /** Gives up the cart in hand: the next product that is added creates a new one. */
  static resetCart(): void {
    CartHelper.setQuoteId("");
    if (!CustomerHelper.isSignedIn()) CartHelper.setGuestCartId("");
  }

  static calculateSaveAmount(before: number, after: number): string {
    return formatRupiah(Math.max(before - after, 0));
  }

  /** The product lines of the grouped cart totals, whose items are blocks of groups of lines. */
  static getProductInCartItemList(blocks?: Partial<CartItem>[] | null): ProductRecord[] {
    return (blocks ?? []).flatMap((block) => (block.items ?? []).flatMap((group) => group.items ?? []));
  }

  /** The lines that can still be ordered. */
  static getItemsInStock(blocks: Partial<CartItem>[] = []): ProductRecord[] {
    return CartHelper.getProductInCartItemList(blocks.filter(({ out_of_stock }) => !out_of_stock));
  }

  static getSoldOutItems(blocks: Partial<CartItem>[] = []): ProductRecord[] {
    return CartHelper.getProductInCartItemList(blocks.filter(({ out_of_stock }) => out_of_stock));
  }

  readonly cart: CartRecord;

  discountAmount = "";
  /** What the prices of the lines save; not a number when the record doesn't tell. */
  totalDiscount = 0;
  promoAmount = "";
  /** The sum at normal prices. */
  finalAmount = "";
  shippingAmount = "";
  hasShippingAmount = false;
  /** The amount to pay. */
  rawFinalAmount = 0;
  totalBasePrice = "";
  ruleAmount: DiscountDetail[] = [];
  totalPromoAmount = 0;
  totalPromo = "";
  discountShipping = "";
  totalSaved = "";

  appliedSpecificCoupon: string[] = [];
  appliedCoupons: string[] = [];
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
    this.appliedSpecificCoupon = (cart.coupon_applied ?? []).filter(Boolean);
    this.appliedCoupons = this.appliedSpecificCoupon;
    this.appliedCouponsText = this.appliedSpecificCoupon.join(",");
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

  /** Discount for each piece in the cart, as digits. */
  getCouponAmount(): string {
    const lines = [...(this.cart.items ?? []), ...CartHelper.getProductInCartItemList(this.cart.items)];
    const pieces = lines.reduce((sum, { qty }) => sum + (qty ?? 0), 0);
    return pieces > 0 ? String(Math.ceil(-(this.cart.discount_amount ?? 0) / pieces)) : "0";
  }

  getTotalCouponAmount(): number {
    return getTotalAmount(this.ruleAmount);
  }

  hasPromoDiscount(): boolean {
    return this.ruleAmount.length > 0 || Boolean(this.cart.coupon_applied?.[0]);
  }

  /** What the applied vouchers of the given record are worth. */
  getVoucherAmount(cart?: CartRecord | null): string {
    const vouchers = cart?.discount_detail?.filter(({ code }) => code && cart.coupon_applied?.includes(code));
    return formatRupiah(Math.ceil(getTotalAmount(vouchers ?? [])));
  }

  convertToMap(text?: string | null): void {
    if (text) this.appliedCouponMap = parseVouchersByItemId(text);
  }

  getAppliedVoucherForProduct(lineId: string): Discount[] {
    return this.appliedCouponMap[lineId] ?? [];
  }
}

function getTotalAmount(discounts: DiscountDetail[]): number {
  return discounts.reduce((sum, { amount = 0 }) => sum + amount, 0);
}
