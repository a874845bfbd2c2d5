// Orders that were sent, but may not be paid yet. The device saves them, because the application can end while the
// shopper pays on the provider's page.

import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { CartSection } from "../../domain/cart/Cart";
import { CustomAttribute } from "../../domain/catalog/catalogRecords";
import { SUB_DISTRIC_KEY } from "../../domain/member/address";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { CheckoutAddress } from "../../domain/member/memberRecords";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { parseJson } from "../../gateway/parseJson";
import { wasSentRecently } from "../../gateway/requestOutcome";
import { convertTypes, keepTypes } from "../../gateway/transformClass";
import { keyValueStorage } from "../../platform/keyValueStorage";
import type { PlacedOrder } from "../../routing/routeParams";
import type { OrderedCart } from "../../state/checkout";

type OrderState =
  /** The request was sent, but its outcome isn't known yet. */
  | "sent"
  /** The outcome is still unknown, and the shopper has seen a message that says so. */
  | "unknown"
  | "placed"
  | "open"
  /** The shopper has closed the order's screen or payment page, but a link from the provider can still open the order. */
  | "closed";

/** If `orderId` is missing, `cartId` identifies the order. `since` is the time of the last `saveOrder` call. */
export type SavedOrder = PlacedOrder & OrderedCart & { state: OrderState; since: number };

type OrderKey = Pick<SavedOrder, "orderId" | "cartId">;

export const isOrderUnconfirmed = ({ state }: SavedOrder): boolean => state === "sent" || state === "unknown";

export const mayBackEndStillCreateOrder = ({ state, since }: SavedOrder): boolean =>
  state === "sent" && wasSentRecently(since);

export const shouldOpenAtLaunch = ({ state }: SavedOrder): boolean => state !== "closed";

const STORAGE_KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

/** The back end cancels orders that are not paid within a day. */
const LIFETIME_MS = 24 * 60 * 60 * 1000;

export function saveOrder(order: Omit<SavedOrder, "since">): SavedOrder {
  const orders = readSavedOrders();
  const saved = { ...removePersonalData(order), since: Date.now() };
  const index = orders.findIndex((other) => isSameOrder(other, order));
  if (index === -1) orders.unshift(saved);
  else orders[index] = saved;
  writeSavedOrders(orders);
  return saved;
}

/** The newest order comes first. Leaves out the orders of other members. */
export function getSavedOrders(): SavedOrder[] {
  const orders = readSavedOrders();
  // Older versions saved orders without `since`.
  const currentOrders = orders.filter(({ since }) => !since || Date.now() - since < LIFETIME_MS);
  if (currentOrders.length < orders.length) writeSavedOrders(currentOrders);
  return currentOrders.filter((order) => !belongsToAnotherMember(order));
}

export const findSavedOrder = (matches: (order: SavedOrder) => boolean): SavedOrder | undefined =>
  getSavedOrders().find(matches);

export const findSavedOrderById = (orderId?: OrderId): SavedOrder | undefined =>
  findSavedOrder((order) => isSameOrder(order, { orderId }));

/** Unlike `saveOrder`, this function doesn't bring back an order that a sign-out has deleted. */
export const markOutcomeAsUnknown = (order: OrderKey): void =>
  writeSavedOrders(
    readSavedOrders().map((other) => (isSameOrder(other, order) ? { ...other, state: "unknown" } : other)),
  );

export const findUnconfirmedOrder = (cartId?: string): SavedOrder | undefined =>
  findSavedOrder((order) => isOrderUnconfirmed(order) && order.cartId === cartId);

export const deleteSavedOrder = (order: OrderKey): void =>
  writeSavedOrders(readSavedOrders().filter((other) => !isSameOrder(other, order)));

/** Doesn't delete a later attempt to order the same cart. */
export const deleteSavedOrderAttempt = (order: SavedOrder): void =>
  writeSavedOrders(readSavedOrders().filter((other) => !isSameOrder(other, order) || other.since !== order.since));

export const deleteAllSavedOrders = (): void => writeSavedOrders([]);

const isSameOrder = (one: OrderKey, other: OrderKey) =>
  (one.cartId !== undefined && one.cartId === other.cartId) ||
  (one.orderId !== undefined && String(one.orderId) === String(other.orderId));

/** After an expired session, there is no current id, but the shopper must still find the order. */
function belongsToAnotherMember({ memberId }: SavedOrder): boolean {
  // After the app launch, only the device knows the id until the profile is loaded.
  const currentId = CustomerHelper.userId() || (keyValueStorage.getString(MEMORY_GATEWAY.USER_ID) ?? "");
  return Boolean(memberId) && currentId !== "" && currentId !== memberId;
}

const savedOrderRecord = {
  state: keepTypes<OrderState>(),
  orderId: keepTypes<OrderId>(),
  cartId: "",
  memberId: "",
  since: 0,
  total: 0,
  guestEmail: "",
  paymentMethod: { code: "", title: "" },
  checkoutAddress: { region: "", city: "", postcode: "", custom_attributes: [CustomAttribute] },
  // Converting the products again would decode their names twice.
  productList: keepTypes<CartSection[]>([]),
};

function readSavedOrders(): SavedOrder[] {
  // Older versions saved a single order without a state. It was placed, or it has no id and can't be found again.
  const stored = [parseJson(keyValueStorage.getString(STORAGE_KEY))].flat();
  const orders = convertTypes(stored, [savedOrderRecord]) ?? [];
  return orders
    .filter(({ orderId, cartId }) => orderId !== undefined || cartId !== undefined)
    .map((order) => ({ state: "placed", ...order }) as SavedOrder);
}

function writeSavedOrders(orders: SavedOrder[]): void {
  try {
    if (orders.length > 0) keyValueStorage.set(STORAGE_KEY, JSON.stringify(orders));
    else keyValueStorage.remove(STORAGE_KEY);
  } catch {
    // Ignore a full storage, because the payment must go on.
  }
}

/** Removes name, street and phone number, and the data of saved cards and wallets. */
function removePersonalData<Order extends PlacedOrder>({ checkoutAddress, paymentMethod, ...order }: Order) {
  return {
    ...order,
    paymentMethod: paymentMethod && { code: paymentMethod.code, title: paymentMethod.title },
    checkoutAddress: checkoutAddress && pickAreaFields(checkoutAddress),
  };
}

/** Keeps the parts of the address that the purchase report contains. */
const pickAreaFields = ({ region, city, postcode, custom_attributes }: Partial<CheckoutAddress>) => ({
  region,
  city,
  postcode,
  custom_attributes: custom_attributes?.filter(({ attribute_code }) => attribute_code === SUB_DISTRIC_KEY),
});
