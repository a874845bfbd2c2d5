import type { Product, Variant } from "./catalog/products.ts";
import type { OrderStatus } from "./orders/statuses.ts";

export type JsonObject = { [field: string]: unknown };

export type SavedCard = {
  entity_id: number | string;
  public_hash: string;
  gateway_token: string;
  is_active: boolean;
  token_details: string;
};

type Notification = {
  id: string;
  content: string;
  /** Relative to the address of the back end. */
  image_url: string;
  /** 1 if the member has read the message. */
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
  /** As typed by the member, with or without a leading 0. */
  phone: string;
  phonePrefix: string;
  gender: number;
  dob: string;
  points: number;
  /** Newest first. Spent points are negative. */
  pointChanges: { points: number; time: number }[];
  isSubscribed: boolean;
  addresses: JsonObject[];
  wishlist: { wishlist_item_id: number; product_id: number }[];
  /** The last viewed product comes first. */
  viewedProductIds: number[];
  cards: SavedCard[];
  notifications: Notification[];
  linkedWallets: { gopay: boolean; ovo: boolean };
  /** Tokens of social networks with which the member can sign in. */
  socialAccounts: string[];
};

export type CartItem = { item_id: number; product: Product; variant?: Variant; qty: number };

export type Cart = {
  /** Called `quoteId` in the routes. */
  id: number;
  /** Guests' requests contain this id instead of `id`, because it can't be guessed. */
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
  extension_attributes: { is_free: boolean; is_customer_reviewed: 0 | 1; product_info: JsonObject & { id: number } };
};

export type Order = {
  entity_id: number;
  increment_id: string;
  /** Null if a guest has placed the order. */
  customer_id: number | null;
  customer_email: string;
  status: OrderStatus;
  created_at: string;
  grand_total: number;
  subtotal: number;
  discount_amount: number;
  /** Contains two items for a product with variants: the product itself, and then the ordered variant. */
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
  /** The id of the product. */
  entity_pk_value: number;
  title: string;
  detail: string;
  nickname: string;
  ratings: { rating_name: string; percent: number; value: number }[];
  review_created_at: string;
};

export type Shop = {
  members: Member[];
  memberIdsByToken: Map<string, number>;
  /** The purpose and the phone number of each one-time password that is still valid. */
  sentOtps: Set<string>;
  /** Registrations that wait for their one-time password, by phone number. */
  pendingRegistrations: Map<string, JsonObject>;
  carts: Cart[];
  orderedCarts: Cart[];
  orders: Order[];
  returnRequests: ReturnRequest[];
  refunds: Refund[];
  /** Only the reviews that members have written, not the generated ones. */
  reviews: Review[];
  /** The list of brands is filled up to this number with made-up brands. */
  minBrandCount: number;
  nextId: () => number;
};
