import type { CheckoutAddress } from "../domain/member/memberRecords";
import type { SavedCheckoutChoices } from "../domain/payment/CheckoutChoices";
import type {
  AtomeOffer,
  CardToken,
  CheckoutTotals,
  KredivoOffer,
  KredivoPaymentOption,
  NewCardFields,
  OrderId,
  OrderPlacement,
  PayAccount,
  SavedCardFields,
  SelectedPayment,
  ShippingInformation,
  ShippingMethod,
  ShippingUpdate,
  TotalsInformation,
} from "../domain/payment/checkoutRecords";
import type { PaymentMethodRecord } from "../domain/payment/paymentRecords";
import type { PickupStore } from "../domain/store/storeRecords";
import type { PlacedOrder } from "../routing/routeParams";
import { defineFeatureState, defineLocalState, defineRequest, defineSessionRequest } from "./feature";

/** If `isAvailable` is `false`, the other fields are missing. */
export type Delivery = { isAvailable: boolean } & ShippingUpdate;

/**
 * If `storeCode` is set, the shopper collects the order in that store. Without an address, only the totals can be
 * calculated.
 */
export type Destination = { address?: CheckoutAddress; storeCode?: string };

/** The cart that is ordered. `cartId` comes from `CartHelper.cartId()`. */
export type OrderedCart = { cartId?: string; memberId?: string; guestEmail?: string };

export type OrderRequest = {
  /** After the order is placed, the cart is gone, but the screens and the purchase reports still need these details. */
  order: PlacedOrder & OrderedCart;
  address: CheckoutAddress;
  storeCode?: string;
  /** The cart as the checkout showed it. If the cart has changed since then, the order isn't placed. */
  shownCart: { fingerprint: string; amount: number; hasPoints?: boolean };
  method: string;
  /** This is a function, so that the action doesn't contain the card number and the security code. */
  createPaymentData: () => Promise<object | undefined>;
};

export type PlaceOrderResult =
  /** `orderId` is missing if the response got lost and the order wasn't found in the member's list. */
  | { outcome: "placed"; orderId?: OrderId }
  | { outcome: "unknown" }
  /** An earlier attempt had already placed this order. */
  | { outcome: "placedBefore"; order: PlacedOrder & OrderedCart };

/**
 * `ongoing` lasts from the tap on the pay button until the next screen opens. `outcomeUnknown` means that the order may
 * still be created.
 */
type OrderProgress = "ongoing" | "outcomeUnknown";

type CartId = string;
type StoreCode = string;
type ProductId = number;

export const checkout = defineFeatureState("checkoutReducers", {
  getPaymentMethods: defineSessionRequest<void, PaymentMethodRecord[]>(
    "GET_PAYMENT_METHODS",
    "getPaymentMethodsReducer",
  ),
  calculateTotalsInformation: defineSessionRequest<TotalsInformation, CheckoutTotals>(
    "CALCULATE_TOTALS_INFORMATION",
    "calculateTotalsInformationReducer",
    { resetType: "CLEAR_TOTALS_INFORMATION" },
  ),
  setPaymentInformation: defineSessionRequest<SelectedPayment, unknown>(
    "SET_PAYMENT_INFORMATION",
    "setPaymentInformationReducer",
  ),
  getUserSavedPaymentMethod: defineSessionRequest<CartId, SelectedPayment | undefined>("GET_SAVED_PAYMENT_METHOD"),
  getKredivoPaymentOptions: defineSessionRequest<void, KredivoPaymentOption[]>("GET_KREDIVO_PAYMENT_OPTIONS"),
  placeOrder: defineSessionRequest<OrderPlacement & { orderId?: OrderId }, OrderId>("PLACE_ORDER", "placeOrderReducer"),
  estimateShippingMethods: defineSessionRequest<{ address: object }, ShippingMethod[]>(
    "ESTIMATE_SHIPPING_METHODS",
    "estimateShippingMethodsReducer",
  ),
  updateShippingInformation: defineSessionRequest<ShippingInformation, ShippingUpdate>(
    "UPDATE_SHIPPING_INFORMATION",
    "updateShippingInformationReducer",
  ),
  getCardToken: defineSessionRequest<NewCardFields | SavedCardFields, CardToken>(
    "GET_CARD_TOKEN",
    "getCardTokenReducer",
    { isSecret: true },
  ),
  /**
   * Checks whether the order can be delivered to the destination, saves the destination and returns the totals. The pay
   * button stays disabled until all three steps have succeeded.
   */
  prepareDelivery: defineSessionRequest<Destination, Delivery>("PREPARE_DELIVERY"),
  saveDelivery: defineSessionRequest<Destination, Delivery>("SAVE_DELIVERY"),
  updateBillingAddress: defineSessionRequest<object, unknown>("UPDATE_BILLING_ADDRESS", "updateBillingAddressReducer"),
  getPickupStores: defineSessionRequest<void, PickupStore[]>("GET_PICKUP_STORES", "getPickupStoresReducer"),
  updateClickConnectShippingMethod: defineSessionRequest<StoreCode, unknown>(
    "UPDATE_CLICK_CONNECT_SHIPPING_METHOD",
    "updateClickConnectShippingMethodReducer",
  ),
  /** `true` pays a part of the order with the member's points, and `false` takes the points back. */
  applyLoyaltyPoint: defineSessionRequest<boolean, unknown>("APPLY_LOYALTY_POINT"),
  /** This isn't a session request, because an expired session would cancel it. The shopper must see the outcome. */
  orderCart: defineRequest<OrderRequest, PlaceOrderResult>("ORDER_CART"),
  setOrderProgress: defineLocalState("SET_ORDERING", "orderingReducer", (progress?: OrderProgress) => progress, {
    isSessionData: true,
  }),
  /** The slice is empty until the choices have been restored from the device. */
  setSavedCheckoutChoices: defineLocalState(
    "SET_SAVED_CHECKOUT_CHOICES",
    "savedCheckoutChoicesReducer",
    (choices: SavedCheckoutChoices) => choices,
  ),
  /** Sends OVO's authorization code to the back end, which collects the payment with it. */
  sendOvoNotification: defineRequest<{ orderId?: OrderId; authCode: string }, unknown>("SEND_OVO_NOTIFICATION"),
  /** Loads the GoPay and OVO accounts that the member has linked. */
  getPayAccount: defineSessionRequest<void, PayAccount>("GET_PAY_ACCOUNT", "getPayAccountReducer"),
  getKredivoDetail: defineRequest<ProductId, KredivoOffer[]>("GET_KREDIVO_DETAIL"),
  getAtomeDetail: defineRequest<ProductId, AtomeOffer[]>("GET_ATOME_DETAIL"),
});

export const {
  getPaymentMethods,
  setPaymentInformation,
  getUserSavedPaymentMethod,
  getKredivoPaymentOptions,
  prepareDelivery,
  saveDelivery,
  getPickupStores,
  applyLoyaltyPoint,
  orderCart,
  setOrderProgress,
  setSavedCheckoutChoices,
  sendOvoNotification,
  getPayAccount,
  getKredivoDetail,
  getAtomeDetail,
} = checkout.creators;

/**
 * @deprecated An order could get lost or be placed twice, because this request has no lock, no queue and no saved order.
 * Send `orderCart` instead.
 */
export const { placeOrder } = checkout.creators;

/** Not used by any screen yet. */
export const {
  calculateTotalsInformation,
  estimateShippingMethods,
  updateShippingInformation,
  getCardToken,
  updateBillingAddress,
  updateClickConnectShippingMethod,
} = checkout.creators;

export const clearTotalInformation = calculateTotalsInformation.reset;

/** Don't send this request, because no epic handles it. `getAtomeUrlEpic` only uses its success and failure actions. */
export const getAtomeUrl = defineRequest<void, string>("GET_ATOME_URL");

export const {
  getPaymentMethods: selectGetPaymentMethods,
  calculateTotalsInformation: selectCalculateTotalsInformation,
  setPaymentInformation: selectSetPaymentInformation,
  placeOrder: selectPlaceOrder,
  estimateShippingMethods: selectEstimateShippingMethods,
  updateShippingInformation: selectUpdateShippingInformation,
  getCardToken: selectGetCardToken,
  updateBillingAddress: selectUpdateBillingAddress,
  updateClickConnectShippingMethod: selectUpdateClickConnectShippingMethod,
  getPayAccount: selectGetPayAccountStore,
  setOrderProgress: selectOrderProgress,
  setSavedCheckoutChoices: selectSavedCheckoutChoices,
} = checkout.select;

export const isOrderInProgress = (state: Parameters<typeof selectOrderProgress>[0]): boolean =>
  selectOrderProgress(state).data === "ongoing";

/** This selector doesn't return what `useLoad` has loaded, because the hook bypasses the Redux state. */
export const { getPickupStores: selectGetPickupStores } = checkout.select;
