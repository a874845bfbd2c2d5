import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import type { CheckoutAddress } from "../../domain/member/CustomerHelper";
import type {
  CardToken,
  NewCardFields,
  OrderId,
  PaymentInfo,
  SavedCardFields,
  ShippingInformation,
  WalletAnswer,
  WebViewAnswer,
} from "../../domain/payment/checkoutRecords";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../domain/payment/paymentMethods";
import { Utilities } from "../../gateway/Utilities";
import { getString } from "../../theme/getString";
import { CheckoutRepository } from "./CheckoutRepository";

const HOME_DELIVERY = "kelvanti_shipping";
const CLICK_AND_COLLECT = "clickncollect";

/** The shop's terms, which the shopper accepted. */
const AGREEMENTS = ["3"];

type PaidOrder = { paymentInfo: PaymentInfo; orderId: OrderId };

/** Estimates the delivery and places the order of one cart. */
export class PaymentManager {
  readonly cartId: string;
  readonly address: CheckoutAddress;
  private readonly repository = CheckoutRepository.create();

  constructor(cartId: string, address: CheckoutAddress) {
    this.cartId = cartId;
    this.address = address;
  }

  /** With a store's code the order is collected there. */
  async estimateShippingMethod(
    storeCode?: string,
  ): Promise<{ request: ShippingInformation; shippingNotAvailable: boolean }> {
    const { address } = this;
    const carrier = storeCode ? CLICK_AND_COLLECT : HOME_DELIVERY;
    const method = storeCode ? `${CLICK_AND_COLLECT}_${storeCode}` : HOME_DELIVERY;
    const offers = await this.repository.estimateShippingMethods({ address });
    return {
      request: {
        addressInformation: {
          billing_address: address,
          extension_attributes: {},
          shipping_address: address,
          shipping_carrier_code: carrier,
          shipping_method_code: method,
        },
      },
      shippingNotAvailable: !offers?.some(({ method_code }) => method_code === method),
    };
  }

  /** Gives the order's id. */
  placeOrder(method: string, additionalData?: object, email?: string): Promise<OrderId> {
    return this.repository.placeOrder({
      cartId: this.cartId,
      paymentMethod: {
        method,
        additional_data: additionalData,
        extension_attributes: { agreement_ids: AGREEMENTS },
      },
      billingAddress: this.address,
      email,
    });
  }

  async placeOrderWithSavedCard(
    card: SavedCardFields,
    method: PaymentMethod,
    email?: string,
    clientKey?: string | null,
  ): Promise<PaidOrder> {
    const { token_id } = await this.acceptedCard(card, clientKey);
    const data = { publish_hash: method.additionalData?.public_hash, cc_token: token_id };
    return this.placePaidOrder(PAYMENT_METHOD_CODE.CREDIT_CARD, data, email);
  }

  /** The order gets the token, the type, the expiry and the last four digits, never the number or the code. */
  async placeOrderCreditCard(
    card: NewCardFields,
    email?: string,
    isSaved?: boolean,
    clientKey?: string | null,
  ): Promise<PaidOrder> {
    const { token_id, hash } = await this.acceptedCard(card, clientKey);
    const data = {
      cc_type: Utilities.getCardTypeShort(card.card_number),
      cc_exp_year: card.card_exp_year,
      cc_exp_month: card.card_exp_month,
      cc_number_enc: hash,
      cc_number_last4: card.card_number.slice(-4),
      cc_token: token_id,
      is_active_payment_token_enabler: isSaved,
    };
    return this.placePaidOrder(PAYMENT_METHOD_CODE.CREDIT_CARD, data, email);
  }

  placeOrderDirectDebit(email?: string): Promise<PaidOrder> {
    const data = { bank_code: "bca_klikpay", description: getString("purchaseOfGods") };
    return this.placePaidOrder(PAYMENT_METHOD_CODE.DIRECT_DEBIT, data, email);
  }

  async placeOrderKredivo(email?: string, option?: string): Promise<{ kredivoUrl: string; orderId: OrderId }> {
    const orderId = await this.placeOrder(PAYMENT_METHOD_CODE.KREDIVO, { kredivo_option: option }, email);
    return { kredivoUrl: await ofPlacedOrder(orderId, this.repository.getKredivoInfo(orderId)), orderId };
  }

  placeOrderOvo(ovoNumber: string, email?: string): Promise<OrderId> {
    return this.placeOrder(PAYMENT_METHOD_CODE.OVO, { ovo_number: ovoNumber }, email);
  }

  checkOvoOrderStatus(orderId: OrderId): Promise<WebViewAnswer> {
    return ofPlacedOrder(orderId, this.repository.checkOvoOrderStatus(orderId, OVO_SECURE_CALLBACK));
  }

  getGoPayUrl(orderId: OrderId): Promise<WalletAnswer> {
    return ofPlacedOrder(orderId, this.repository.getGoPayUrl(orderId));
  }

  getShopeePayUrl(orderId: OrderId, email?: string): Promise<string> {
    return ofPlacedOrder(orderId, this.repository.getShopeePayUrl(orderId, email));
  }

  getAtomeUrl(orderId: OrderId, email?: string): Promise<string> {
    return ofPlacedOrder(orderId, this.repository.getAtomeUrl(orderId, email));
  }

  private async acceptedCard(card: NewCardFields | SavedCardFields, clientKey?: string | null): Promise<CardToken> {
    const token = await this.repository.getCardToken(card, clientKey);
    if (!token.token_id) throw { message: "Card has been rejected. Please try again" };
    return token;
  }

  private async placePaidOrder(method: string, data: object, email?: string): Promise<PaidOrder> {
    const orderId = await this.placeOrder(method, data, email);
    return { paymentInfo: await ofPlacedOrder(orderId, this.repository.getPaymentInfo(orderId)), orderId };
  }
}

/** A rejection with an `orderId`: the order stands, and must not be placed again. */
export type PlacedOrderError = { message: string; orderId: OrderId };

function ofPlacedOrder<Answer>(orderId: OrderId, followUp: Promise<Answer>): Promise<Answer> {
  return followUp.catch((error: object) => {
    throw { ...error, orderId };
  });
}
