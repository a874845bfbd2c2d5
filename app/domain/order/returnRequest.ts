import type { RETURN_RESOLUTION } from "../../config/orderConstants";
import { getString } from "../../theme/getString";
import type { District } from "../catalog/contentRecords";
import { ALIAS_KEY, getRegionName } from "../member/address";
import type { Address } from "../member/memberRecords";
import type { Order, OrderItem, ReturnRecord } from "./orderRecords";

/** Where the goods are sent back from. */
export type ReturnAddress = {
  address_name?: string;
  fullname?: string;
  address_detail?: string;
  telephone?: string;
  province_id?: number | string;
  district_id?: number | string;
  sub_district_id?: number | string;
  region_name?: string;
  city_name?: string;
  district_name?: string;
  postcode?: string;
};

export type ReturnRequestItem = {
  order_item_id: number;
  qty_requested: number | null;
  qty_authorized: null;
  qty_approved: null;
  qty_returned: null;
  reason: string;
  condition: string;
  resolution: string;
  status: string;
  extension_attributes: Record<string, never>;
};

export type ReturnRequestComment = {
  comment: string;
  rma_entity_id: number;
  created_at: string;
  entity_id: number;
  customer_notified: boolean;
  visible_on_front: boolean;
  status?: string;
  admin: boolean;
  extension_attributes: Record<string, never>;
  custom_attributes: never[];
};

/** A member's or guest's wish to send products of an order back. */
export type ReturnRequest = {
  order_id: number;
  order_increment_id?: string;
  store_id?: number;
  customer_id?: number | null;
  customer_custom_email: null;
  extension_attributes: { address_return: ReturnAddress };
  items: ReturnRequestItem[];
  status: string;
  comments: ReturnRequestComment[];
  tracks: never[];
};

/**
 * The saved return, as far as it is known, with the lines of its order, which name the products. Where it was sent
 * before the page that asks was opened, `left` tells what else can go back.
 */
export type SavedReturnRequest = {
  returnForm: Partial<ReturnRecord> & { itemsOrder: OrderItem[] };
  remainingQuantities?: QuantityByItemId;
};

/** What a shopper has chosen so far of one product to send back. */
export type ReturnItemChoice = {
  item?: OrderItem;
  /** How many pieces of it can still be sent back. */
  available?: number;
  /** As typed. */
  quantity: string;
  reason?: (typeof RETURN_RESOLUTION)[number];
};

/** How many pieces of an order's lines can still be sent back, by the id of each. */
export type QuantityByItemId = Partial<Record<number, number>>;

/** The page that a return comes from: when it was opened, and what could go back then. */
export type ReturnPageState = { openedAt?: number; available?: QuantityByItemId };

/** Returns know a variant by the line of its product. */
export const getReturnItemId = ({ item_id, parent_item_id }: OrderItem): number => parent_item_id ?? item_id;

type ReturnRequestOptions = {
  order: Order;
  /** Complete ones. */
  choices: readonly (ReturnItemChoice & { item: OrderItem })[];
  /** Where the goods are fetched. */
  address: Address;
  /** Those of the address's city. */
  districts?: readonly District[];
};

/**
 * The record as the back end takes it. It names the reason as the resolution, and it has a level more than addresses:
 * its district is the address's city.
 */
export function createReturnRequest({ order, choices, address, districts }: ReturnRequestOptions): ReturnRequest {
  const order_id = order.entity_id;
  return {
    order_id,
    order_increment_id: order.increment_id,
    store_id: order.store_id,
    customer_id: order.customer_id ?? null,
    customer_custom_email: null,
    extension_attributes: { address_return: toReturnAddress(address, districts) },
    items: choices.map(({ item, quantity, reason }) => ({
      order_item_id: getReturnItemId(item),
      qty_requested: quantity === "" ? null : Number(quantity),
      qty_authorized: null,
      qty_approved: null,
      qty_returned: null,
      reason: "0",
      condition: "0",
      resolution: String(reason?.value ?? ""),
      status: "pending",
      extension_attributes: {},
    })),
    status: "pending",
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

function toReturnAddress(address: Address, districts: readonly District[] = []): ReturnAddress {
  const { firstname = "", lastname = "", street, city = "", region, telephone, postcode } = address;
  const { city_id, sub_district_id } = address.extension_attributes ?? {};
  const district = districts.find(({ district_id }) => String(district_id) === String(sub_district_id));
  return {
    address_name: address.custom_attributes?.find(({ attribute_code }) => attribute_code === ALIAS_KEY)?.value,
    fullname: `${firstname} ${lastname}`,
    address_detail: `${street?.[0] ?? ""} ${city}`,
    telephone,
    province_id: typeof region === "object" ? region.region_id : address.region_id,
    district_id: city_id,
    sub_district_id,
    region_name: getRegionName(address),
    city_name: city,
    district_name: district?.default_name ?? "",
    postcode,
  };
}
