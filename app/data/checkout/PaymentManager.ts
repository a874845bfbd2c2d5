import type { CheckoutAddress } from "../../domain/member/CustomerHelper";
import type { OrderId, ShippingInformation } from "../../domain/payment/checkoutRecords";
import { CheckoutRepository } from "./CheckoutRepository";

const HOME_DELIVERY = "kelvanti_shipping";
const CLICK_AND_COLLECT = "clickncollect";

/** The shop's terms, which the shopper accepted. */
const AGREEMENTS = ["3"];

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
}
