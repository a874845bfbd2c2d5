import type { OrderItem, ReturnOrder } from "./orderRecords";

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

export type ReturnFormItem = {
  order_item_id: number;
  qty_requested: number | string;
  qty_authorized: null;
  qty_approved: null;
  qty_returned: null;
  reason: string;
  condition: string;
  resolution: string;
  status: string;
  extension_attributes: Record<string, never>;
};

export type ReturnFormComment = {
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
export type ReturnForm = {
  order_id: number;
  order_increment_id?: string;
  store_id?: number;
  customer_id?: number;
  customer_custom_email: null;
  extension_attributes: { address_return: ReturnAddress };
  items: ReturnFormItem[];
  status: string;
  comments: ReturnFormComment[];
  tracks: never[];
};

/** The saved return with the lines of its order, which name the products. */
export type SavedReturn = { returnForm: ReturnOrder & { itemsOrder: OrderItem[] } };
