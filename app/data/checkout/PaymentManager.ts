import { ALIAS_KEY, mergeAddressFields, PREFIX_KEY, SUB_DISTRIC_KEY } from "../../domain/member/address";
import type { CheckoutAddress } from "../../domain/member/memberRecords";
import type { OrderId, ShippingInformation } from "../../domain/payment/checkoutRecords";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { Delivery } from "../../state/checkout";
import { withTimeout } from "../withTimeout";
import { CheckoutRepository } from "./CheckoutRepository";

const HOME_DELIVERY = "kelvanti_shipping";
const CLICK_AND_COLLECT = "clickncollect";

/** The id of the terms that the shopper has accepted. */
const AGREEMENTS = ["3"];

const SAVE_STORE_TIMEOUT_MS = 4000;

/**
 * The back end adds the fields of a new address to the cart's previous one. So also send empty fields. Otherwise, the
 * order would contain parts of the previous address.
 */
const EMPTY_ADDRESS: object = {
  prefix: null,
  middlename: null,
  suffix: null,
  region: null,
  region_id: null,
  company: null,
  fax: null,
  vat_id: null,
  custom_attributes: [ALIAS_KEY, PREFIX_KEY, SUB_DISTRIC_KEY].map((attribute_code) => ({ attribute_code, value: "" })),
};

function ignoreNotFound(error: APIError): undefined {
  if (error.status !== 404) throw error;
}

export class PaymentManager {
  readonly cartId: string;
  readonly address: CheckoutAddress;
  private readonly repository = CheckoutRepository.create();

  constructor(cartId: string, address: CheckoutAddress) {
    this.cartId = cartId;
    this.address = mergeAddressFields(EMPTY_ADDRESS, address);
  }

  async estimateShippingMethod(
    storeCode?: string,
  ): Promise<{ request: ShippingInformation; shippingNotAvailable: boolean }> {
    const request = this.buildShippingInformation(storeCode);
    const { shipping_method_code } = request.addressInformation;
    const offers = await this.repository.estimateShippingMethods({ address: this.address });
    const isAvailable = offers?.some(({ method_code }) => method_code === shipping_method_code);
    return { request, shippingNotAvailable: !isAvailable };
  }

  private buildShippingInformation(storeCode?: string): ShippingInformation {
    return {
      addressInformation: {
        billing_address: this.address,
        extension_attributes: {},
        shipping_address: this.address,
        shipping_carrier_code: storeCode ? CLICK_AND_COLLECT : HOME_DELIVERY,
        shipping_method_code: storeCode ? `${CLICK_AND_COLLECT}_${storeCode}` : HOME_DELIVERY,
      },
    };
  }

  async saveDelivery(storeCode?: string): Promise<Delivery> {
    // Continue if this request fails, because the shipping information below also contains the store.
    if (storeCode)
      await withTimeout(this.repository.updateClickConnectShippingMethod(storeCode), SAVE_STORE_TIMEOUT_MS);
    const request = this.buildShippingInformation(storeCode);
    const { shipping_carrier_code, shipping_method_code } = request.addressInformation;
    const [saved, totals] = await Promise.all([
      this.repository.updateShippingInformation(request).catch(ignoreNotFound),
      this.repository.calculateTotalsInformation({
        addressInformation: { address: this.address, shipping_method_code, shipping_carrier_code },
      }),
    ]);
    // The totals show that the cart still exists, so the 404 means that the back end no longer offers this delivery.
    if (!saved) return { isAvailable: false };
    // Each response contains fields that the other one lacks.
    return { isAvailable: true, ...saved, totals: { ...saved.totals, ...totals } };
  }

  placeOrder(method: string, paymentData?: object, email?: string): Promise<OrderId> {
    return this.repository.placeOrder({
      cartId: this.cartId,
      paymentMethod: {
        method,
        additional_data: paymentData,
        extension_attributes: { agreement_ids: AGREEMENTS },
      },
      billingAddress: this.address,
      email,
    });
  }
}
