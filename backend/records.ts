// What the back end keeps, record by record.

import type { Product, Variant } from "./catalog/products.ts";
import type { OrderStatus } from "./orders/statuses.ts";

/** A JSON record from outside: nothing in it is certain. */
export type JsonObject = { [field: string]: unknown };

export type SavedCard = {
  entity_id: number;
  public_hash: string;
  gateway_token: string;
  is_active: boolean;
  token_details: string;
};

export type Message = {
  id: number;
  content: string;
  /** Below the back end's address. */
  image_url: string;
  /** 1 when it has been read. */
  status: 0 | 1;
  created_at: string;
  link_type: string;
  link_type_value: string;
  type_status: string;
};

export type Member = {
  id: number;
  email: string;
  password: string;
  firstname: string;
  lastname: string;
  /** As typed, with its leading 0. */
  phone: string;
  phonePrefix: string;
  gender: number;
  dob: string;
  points: number;
  /** Newest first; what was spent is negative. */
  pointChanges: { points: number; time: number }[];
  isSubscribed: boolean;
  addresses: JsonObject[];
  wishlist: { wishlist_item_id: number; product_id: number }[];
  /** Product ids, newest first. */
  viewedProductIds: number[];
  cards: SavedCard[];
  messages: Message[];
  linkedWallets: { gopay: boolean; ovo: boolean };
  /** Accounts of social networks that sign this member in. */
  socialAccounts: string[];
};

export type CartItem = { item_id: number; product: Product; variant?: Variant; qty: number };

export type Cart = {
  /** The quote id. */
  id: number;
  /** How a guest's requests name the cart. */
  guestCartId: string;
  memberId?: number;
  items: CartItem[];
  coupons: string[];
  usesPoints: boolean;
  paymentMethod: JsonObject;
  shippingMethod: string;
  address: JsonObject;
};

export type OrderItem = {
  item_id: number;
  product_id: number;
  product_type: string;
  sku: string;
  name: string;
  price: number;
  original_price: number;
  qty_ordered: number;
  row_total: number;
  product_option?: JsonObject;
  parent_item_id?: number;
  parent_item?: Omit<OrderItem, "parent_item">;
  extension_attributes: { is_free: boolean; product_info: JsonObject & { id: number } };
};

export type Order = {
  entity_id: number;
  increment_id: string;
  /** Null for a guest's. */
  customer_id: number | null;
  customer_email: string;
  status: OrderStatus;
  created_at: string;
  grand_total: number;
  subtotal: number;
  discount_amount: number;
  /** A variant's line stands after that of its product. */
  items: OrderItem[];
  payment: { method: string };
  status_histories: JsonObject[];
  extension_attributes: {
    order_status_label: string;
    can_show_create_rma: boolean;
    shipping_assignments: { shipping: { method: string; address: JsonObject } }[];
    shipments: JsonObject[];
    canceled_order_item: JsonObject[];
    payment_additional_info: { key: string; value: string }[];
    tavo_point_used: number;
    [detail: string]: unknown;
  };
  [field: string]: unknown;
};

export type ReturnRequest = JsonObject & {
  entity_id: number;
  customer_id: number | null;
  status: string;
  items: JsonObject[];
  comments: JsonObject[];
};
export type Refund = JsonObject & { entity_id: number; customer_id: number | null };

export type Review = {
  id: number;
  entity_pk_value: number;
  title: string;
  detail: string;
  nickname: string;
  ratings: { rating_name: string; percent: number; value: number }[];
  review_created_at: string;
};

export type Shop = {
  members: Member[];
  /** Member ids by customer token. */
  memberIdsByToken: Map<string, number>;
  /** Numbers that a one-time password went to, each with its purpose. */
  sentCodes: Set<string>;
  /** Registrations that wait for their code, by phone number. */
  pendingRegistrations: Map<string, JsonObject>;
  carts: Cart[];
  orders: Order[];
  returnRequests: ReturnRequest[];
  refunds: Refund[];
  /** Those written since the start. */
  reviews: Review[];
  /** Tests ask for more brands than the house has. */
  minBrandCount: number;
  /** Ids of carts, lines, orders and the like; never given twice. */
  nextId: () => number;
};
