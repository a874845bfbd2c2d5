import { DateTimeFormat } from "../../config/orderConstants";
import { parseJson } from "../../gateway/parseJson";
import { getString } from "../../theme/getString";
import type { Discount } from "../cart/Cart";
import { parseVouchers, parseVouchersByItemId } from "../cart/parseVouchers";
import { AttributeHelper } from "../catalog/AttributeHelper";
import { formatRupiah } from "../formatRupiah";
import { formatUtcInJakartaTime } from "../jakartaTime";
import { formatStreet } from "../member/address";
import { formatPlatformFee } from "./formatPlatformFee";
import type { Order, OrderItem, PaymentConfirmation, Refund, Shipment } from "./orderRecords";

/** The keys of an order's `payment_additional_info`. */
export const KEY = {
  /** The virtual account number at BCA, and at all other banks without a key of their own. */
  BCA_CODE_KEY: "va_number",
  PERMATA_CODE_KEY: "permata_va_number",
  /** For payments in a convenience store. */
  PAYMENT_CODE_KEY: "payment_code",
  BILLER_CODE: "biller_code",
  BILL_KEY: "bill_key",
  /** The payment deadline in UTC. */
  PAY_TIME_KEY: "pay_time",
  NOBU_RESPONSE_KEY: "nobu_response",
  PAYMENT_CONFIRM: "payment_confirmation",
  BANK_INFO: "bank_info",
} as const;

const DATE_TIME_FORMAT = `${DateTimeFormat.DateTimeOrder} [WIB]`;
const DEADLINE_FORMAT = `${DateTimeFormat.DatePayTime} [WIB]`;

/** The fields of `OrderHelper` read `order` when they are initialized, so this base class sets it first. */
class OrderReader {
  readonly order: Partial<Order>;

  constructor(order?: Partial<Order> | null) {
    this.order = order ?? {};
  }

  /** Returns the value of any `key` in `payment_additional_info`, not only payment codes. */
  getPaymentCode(key: string): string | undefined {
    return this.findPaymentEntry(key)?.value;
  }

  protected findPaymentEntry(key: string) {
    const entries = this.order.extension_attributes?.payment_additional_info;
    // The back end sends missing values as the text "null".
    return entries?.find((entry) => entry.key === key && entry.value !== "null");
  }

  getPaymentConfirmation(): PaymentConfirmation {
    return parseJson<PaymentConfirmation>(this.getPaymentCode(KEY.PAYMENT_CONFIRM)) ?? {};
  }
}

export class OrderHelper extends OrderReader {
  private readonly attributes = this.order.extension_attributes;

  readonly productSimples = this.order.items?.filter((item) => item.product_type === "simple");
  readonly productItemOrder = this.productSimples?.[0];

  readonly subTotalAmount = this.order.subtotal ?? 0;
  readonly grandTotalAmount = this.order.grand_total ?? 0;
  readonly shippingTotalAmount = this.order.shipping_amount ?? 0;
  readonly shipAmountNumber = this.order.base_shipping_amount ?? 0;
  readonly discountNumber = Math.abs(this.order.discount_amount ?? 0);
  readonly discountTotalAmount = this.discountNumber;

  readonly subtotal = formatRupiah(this.subTotalAmount);
  readonly grand_total = formatRupiah(this.grandTotalAmount);
  readonly shipAmount = this.shipAmountNumber > 0 ? formatRupiah(this.shipAmountNumber) : "-";
  readonly shippingDiscount = formatNonZeroAmount(this.order.base_shipping_discount_amount);
  // The total discount is negative, and the delivery's part of it is positive.
  readonly discount = formatNonZeroAmount(
    Math.abs((this.order.discount_amount ?? 0) + (this.order.base_shipping_discount_amount ?? 0)),
  );
  /** Without the discount on the delivery, which `discount` contains if the order's total discount is missing. */
  readonly productDiscount = this.discountNumber > 0 ? this.discount : "";
  readonly savingTotal = formatRupiah(this.discountNumber);

  private readonly platformFeeTexts = formatPlatformFee(this.attributes?.platform_fee_details);
  readonly platformFee = this.platformFeeTexts.platformFee;
  readonly platformFeeValue = this.platformFeeTexts.platformFeeValue;
  readonly platformFeeLabel = this.platformFeeTexts.platformFeeLabel;
  readonly platformFeeDesc = this.platformFeeTexts.platformFeeDesc;

  readonly appliedCouponMap = parseVouchersByItemId(this.attributes?.applied_rule_values);
  readonly discountValueMap = parseVouchers(this.attributes?.discount_price_value);

  readonly dateTime = formatUtcInJakartaTime(this.order.created_at, DATE_TIME_FORMAT);
  readonly date = formatUtcInJakartaTime(this.order.created_at, DateTimeFormat.DateOrder);
  readonly paytime = formatUtcInJakartaTime(this.getPaymentCode(KEY.PAY_TIME_KEY), DEADLINE_FORMAT);
  /** A QRIS code expires one day after the order. */
  readonly payTimeNobu = formatUtcInJakartaTime(this.order.created_at, DEADLINE_FORMAT, { daysLater: 1 });

  private readonly shipping = this.attributes?.shipping_assignments?.[0]?.shipping;
  private readonly receiver = this.shipping?.address;
  readonly address = [formatStreet(this.receiver ?? {}), this.receiver?.city, this.receiver?.region]
    .filter(Boolean)
    .join(", ");
  readonly postCode = this.receiver?.postcode;
  readonly firsName = this.receiver?.firstname;
  readonly lastName = this.receiver?.lastname;
  readonly phone = this.receiver?.telephone;
  readonly isStorePickup = this.shipping?.method?.includes("clickncollect_clickncollect_") === true;
  readonly courierDelivery = getString(this.isStorePickup ? "clickncollect" : "directDelivery");
  readonly haveShipments = Boolean(this.attributes?.shipments?.length);

  readonly methodPayment = this.getPaymentCode("method_title") ?? "";
  readonly bankTitle = this.getPaymentCode("bank_title") ?? "";
  readonly vaNumber = this.getPaymentCode(KEY.BCA_CODE_KEY);
  readonly permataVaNumber = this.getPaymentCode(KEY.PERMATA_CODE_KEY);
  readonly billNumber = this.getPaymentCode(KEY.PAYMENT_CODE_KEY);
  readonly billerCode = this.getPaymentCode(KEY.BILLER_CODE);
  readonly billKey = this.getPaymentCode(KEY.BILL_KEY);

  private readonly confirmation = this.getPaymentConfirmation();
  readonly amount_transferred = this.confirmation.amount_transferred ?? 0;
  readonly sending_bank = this.confirmation.sending_bank ?? "";
  readonly account_holder_name = this.confirmation.account_holder_name ?? "";
  readonly date_of_transfer = this.confirmation.date_of_transfer ?? "";
  readonly time_of_transfer = this.confirmation.time_of_transfer ?? "";
  readonly receiving_bank = this.confirmation.receiving_bank ?? 0;

  /** Returns the entry with the shopper's report of a bank transfer, if there is one. */
  isPaymentConfirmation() {
    return this.findPaymentEntry(KEY.PAYMENT_CONFIRM);
  }

  getBankCode(): string | undefined {
    return parseJson<{ bank_code?: string }>(this.getPaymentCode(KEY.BANK_INFO))?.bank_code;
  }

  getNobuQRCode(): string | undefined {
    type NobuResponse = { data?: { qrisData?: string }; qrContent?: string };
    const response = parseJson<NobuResponse>(this.getPaymentCode(KEY.NOBU_RESPONSE_KEY));
    return response?.data?.qrisData || response?.qrContent;
  }

  getProductShipment(sku?: string): OrderItem | undefined {
    return this.productSimples?.find((item) => item.sku === sku);
  }

  /** Ignores the quantities. For the total of a shipment, use `getOrderSections`. */
  getPriceShipment(shipment?: Shipment): string {
    return formatRupiah((shipment?.items ?? []).reduce((sum, { price = 0 }) => sum + price, 0));
  }

  /** For a variant, `itemId` must be the id of the parent item, because the back end assigns vouchers to the parent. */
  getAppliedVoucherForProduct(itemId: string | number): Discount[] {
    return this.appliedCouponMap[itemId] ?? [];
  }

  static orderRefund(refund?: Partial<Refund> | null) {
    const { refund_via, platform_fee_details: fee } = refund?.extension_attributes ?? {};
    return {
      dateTime: formatUtcInJakartaTime(refund?.created_at, DATE_TIME_FORMAT),
      incrementId: refund?.increment_id ?? "",
      entityId: refund?.entity_id ?? "",
      subTotal: formatNonZeroAmount(refund?.subtotal_incl_tax) || "0",
      shipAmount: formatNonZeroAmount(refund?.base_shipping_incl_tax) || "0",
      discount: formatNonZeroAmount(refund?.discount_amount) || "0",
      grandTotal: formatNonZeroAmount(refund?.grand_total) || "0",
      bankTitle: refund_via ?? "",
      ...formatPlatformFee(fee),
      platformFeeValue: formatNonZeroAmount(fee?.value),
    };
  }

  /** For a variant, returns a name such as "Kemeja (M, Navy)" or "Lipstik (Merah)". */
  static getProductName({ name = "", parent_item }: OrderItem): string {
    if (!parent_item) return name;
    const { name: parentName = "", product_option } = parent_item;
    const options = product_option?.extension_attributes?.configurable_item_options ?? [];
    const labels = new AttributeHelper();
    // The back end lists the options in any order.
    const sizes = options.map(({ option_value }) => labels.getSize(option_value));
    const colors = options.map(({ option_value }) => labels.getColor(option_value));
    const optionText = [...sizes, ...colors].filter(Boolean).join(", ");
    return optionText ? `${parentName} (${optionText})` : parentName;
  }
}

function formatNonZeroAmount(amount?: number): string {
  return amount ? formatRupiah(amount) : "";
}
