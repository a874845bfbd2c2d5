import type { RETURN_RESOLUTION } from "../../config/orderConstants";
import { getString } from "../../theme/getString";
import { ALIAS_KEY, formatStreet, getFullName, getRegionName } from "../member/address";
import type { District } from "../member/areaRecords";
import type { Address } from "../member/memberRecords";
import { getParentOrOwnItemId } from "./orderItems";
import type { Order, OrderItem, ReturnRecord } from "./orderRecords";

/** A return request that the back end has received. `itemsOrder` contains all items of the order. */
export type SavedReturnRequest = {
  returnForm: Partial<ReturnRecord> & { itemsOrder: OrderItem[] };
  /**
   * The quantities that can still be returned. Only set if the shopper had already sent the same request from an
   * earlier form.
   */
  remainingQuantities?: QuantityByItemId;
};

export type ReturnItemChoice = {
  item?: OrderItem;
  available?: number;
  quantity: string;
  reason?: (typeof RETURN_RESOLUTION)[number];
};

export type QuantityByItemId = Partial<Record<number, number>>;

/** `available` contains the quantities that could be returned when the shopper opened the return form. */
export type ReturnFormState = { openedAt?: number; available?: QuantityByItemId };

type ReturnRequestOptions = {
  order: Order;
  choices: readonly (ReturnItemChoice & { item: OrderItem })[];
  address: Address;
  districts?: readonly District[];
};

export function createReturnRequest({ order, choices, address, districts }: ReturnRequestOptions) {
  const order_id = order.entity_id;
  return {
    order_id,
    order_increment_id: order.increment_id,
    store_id: order.store_id,
    customer_id: order.customer_id ?? null,
    customer_custom_email: null,
    extension_attributes: { address_return: toReturnPickupAddress(address, districts) },
    items: choices.map(({ item, quantity, reason }) => ({
      order_item_id: getParentOrOwnItemId(item),
      qty_requested: quantity === "" ? null : Number(quantity),
      qty_authorized: null,
      qty_approved: null,
      qty_returned: null,
      reason: "0",
      condition: "0",
      // Despite the name, the back end expects the shopper's reason here.
      resolution: String(reason?.value ?? ""),
      status: "pending",
      extension_attributes: {},
    })),
    status: "pending",
    // The back end requires a comment for each item, although all comments are the same.
    comments: choices.map(() => ({
      comment: getString("returnRefund"),
      rma_entity_id: 0,
      created_at: "",
      entity_id: order_id,
      customer_notified: true,
      visible_on_front: true,
      status: order.status,
      admin: true,
      extension_attributes: {},
      custom_attributes: [],
    })),
    tracks: [],
  };
}

export type ReturnRequest = ReturnType<typeof createReturnRequest>;

/** The address where the courier collects the returned items. */
function toReturnPickupAddress(address: Address, districts: readonly District[] = []) {
  const { city = "", region, telephone, postcode } = address;
  const { city_id, sub_district_id } = address.extension_attributes ?? {};
  const district = districts.find(({ district_id }) => String(district_id) === String(sub_district_id));
  return {
    address_name: address.custom_attributes?.find(({ attribute_code }) => attribute_code === ALIAS_KEY)?.value,
    fullname: getFullName(address),
    address_detail: `${formatStreet(address)} ${city}`,
    telephone,
    province_id: typeof region === "object" ? region.region_id : address.region_id,
    // Despite the name, the back end expects the id of the city here.
    district_id: city_id,
    sub_district_id,
    region_name: getRegionName(address),
    city_name: city,
    district_name: district?.default_name ?? "",
    postcode,
  };
}
