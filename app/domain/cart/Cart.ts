import { escapedText, keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { productRecord } from "../catalog/Product";
import { type PlatformFee, platformFeeRecord } from "../order/orderRecords";

/** The type of `value` depends on `code`. */
const cartTotalSegment = withRequiredKey("code", { code: "", title: "", value: keepTypes<unknown>() });
export type CartTotalSegment = RecordType<typeof cartTotalSegment>;

/** A voucher that is applied to a cart, a checkout or an order. */
export const discountRecord = {
  coupon_code: "",
  coupon_amount: keepTypes<string | number>(),
  /** In a cart or checkout, this is the discount. In an order, this is the voucher's title. */
  coupon_value: keepTypes<string | number>(),
};
export type Discount = RecordType<typeof discountRecord>;

export const discountDetailRecord = { rule_id: 0, code: "", title: "", amount: 0, shipping: 0 };
export type DiscountDetail = RecordType<typeof discountDetailRecord>;

/** A group of products inside a section of the cart screen. */
const cartGroup = { title: "", items: [productRecord] };
export type CartGroupItem = RecordType<typeof cartGroup>;

/** The back end uses the same record for the items of a cart and for the sections of the cart screen. */
class CartItemOrSection {
  static readonly fieldTypes = () => ({
    name: escapedText,
    items: [cartGroup],
    extension_attributes: { product: productRecord },
    product: productRecord,
    parent_product: productRecord,
  });

  item_id = 0;
  sku = "";
  qty = 0;
  name = "";
  price = 0;
  base_price = "";
  product_type = "";
  quote_id = "";
  /** JSON text with a list of `{value, label}`. */
  options = "";
  extension_attributes: Record<string, unknown> = {};
  category_path = "";

  // Only sections have the following fields. Add new ones to `SectionField`, too.

  /** Shown when a bundle offer is complete. */
  complete_title = "";
  /** Invites the shopper to add more items to the bundle. A tap opens the category with the id `category_linked`. */
  suggest_title = "";
  category_linked = 0;
  out_of_stock = false;
  items: CartGroupItem[] = [];
  is_bundle = false;
  messages?: unknown;
}

type SectionField =
  "complete_title" | "suggest_title" | "category_linked" | "out_of_stock" | "items" | "is_bundle" | "messages";

/** Converts the items of a cart, and the sections of the cart screen. */
export const CartItem = CartItemOrSection;
export type CartItem = Omit<CartItemOrSection, SectionField>;

/**
 * A section of the cart screen. For example, one section contains the sold-out items, and another one a bundle offer.
 */
export type CartSection = Partial<Pick<CartItemOrSection, SectionField>>;

/** The response to `getCart` or `getCartTotals`. Amounts are in rupiah. */
export class CartOrTotals {
  static readonly fieldTypes = () => ({
    items: [CartItemOrSection],
    total_segments: [cartTotalSegment],
    discount_detail: [discountDetailRecord],
    coupon_applied: [""],
    is_active: true,
    platform_fee_details: platformFeeRecord,
    coupon_code: "",
    subtotal_with_discount: 0,
  });

  id = 0;
  /** `false` after the cart has been ordered. */
  is_active?: boolean;
  items: CartItemOrSection[] = [];
  grand_total = 0;
  subtotal = 0;
  /** Negative, unlike `shipping_discount_amount`. */
  discount_amount = 0;
  base_subtotal = 0;
  base_grand_total = 0;
  base_discount_amount = 0;
  store_id = 0;
  total_segments: CartTotalSegment[] = [];
  base_shipping_discount_amount = 0;
  shipping_amount = 0;
  base_currency_code = "";
  items_qty = 0;
  base_subtotal_with_discount = 0;
  extension_attributes: Record<string, unknown> = {};
  shipping_discount_amount = 0;
  original_subtotal = 0;
  discount_detail: DiscountDetail[] = [];
  coupon_applied: string[] = [];
  platform_fee_details: PlatformFee = {};
  /** The codes of the applied vouchers, joined by ",". */
  coupon_code?: string;
  subtotal_with_discount?: number;
}

/** Converts the responses to `getCart` and `getCartTotals`. */
export const Cart = CartOrTotals;
/** The response to `getCart`. */
export type Cart = Omit<CartOrTotals, "items"> & { items: CartItem[] };

/** The response to `getCartTotals`. It has the same fields as a cart, but its `items` are sections. */
export type CartTotals = Omit<CartOrTotals, "items"> & { items: CartSection[] };
