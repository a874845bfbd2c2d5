import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { CheckoutTotals } from "../../domain/payment/CheckoutHelper";
import type {
  AtomeOffer,
  CardToken,
  GoPayLinking,
  KredivoOffer,
  KredivoOption,
  NewCardFields,
  OrderId,
  OrderPlacement,
  OvoLinking,
  PayAccount,
  PaymentInfo,
  SavedCardFields,
  SelectedPayment,
  ShippingInformation,
  ShippingUpdate,
  TotalsInformation,
  WalletAnswer,
  WebViewAnswer,
} from "../../domain/payment/checkoutRecords";
import type { PaymentMethodRecord, ShippingMethod } from "../../domain/payment/paymentRecords";
import type { PickupStore } from "../../domain/store/storeRecords";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { StorageGateway } from "../../gateway/StorageGateway";
import { cartResource } from "../cart/cartResource";
import { appVersion, get, post, postForm, put, remove, repository } from "../repository";
import { CardTokenGateway } from "./CardTokenGateway";

const resource = MagentoResource.Checkout;

const stored = (key: string) => new StorageGateway().get(key);

export const CheckoutRepository = repository({
  getPaymentMethods: () =>
    get<PaymentMethodRecord[]>(cartResource(resource.GetMinePaymentMethods, resource.GetGuestPaymentMethods)),

  calculateTotalsInformation: (request: TotalsInformation) =>
    post<CheckoutTotals>(
      cartResource(resource.CalculateMineTotalsInformation, resource.CalculateGuestTotalsInformation),
      request,
    ),

  estimateShippingMethods: (request: { address: object }) =>
    post<ShippingMethod[]>(
      cartResource(resource.EstimateMineShippingMethods, resource.EstimateGuestShippingMethods),
      request,
    ),

  updateShippingInformation: (request: ShippingInformation) =>
    post<ShippingUpdate>(
      cartResource(resource.UpdateMineShippingInformation, resource.UpdateGuestShippingInformation),
      request,
    ),

  updateBillingAddress: (request: object) =>
    post<unknown>(cartResource(resource.UpdateMineBillingAddress, resource.UpdateGuestBillingAddress), request),

  setPaymentInformation: (request: { cart_id: string; method: SelectedPayment }) =>
    put<unknown>(cartResource(resource.SetMinePaymentInformation, resource.SetGuestPaymentInformation), request),

  /** The method that was chosen for the cart last, maybe on another device. */
  getUserSavedPaymentMethod: (cartId: string) =>
    get<SelectedPayment | undefined>(
      cartResource(() => resource.GetMineSavedPaymentMethod(cartId), resource.GetGuestSavedPaymentMethod),
    ),

  placeOrder: (order: OrderPlacement) =>
    post<OrderId>(cartResource(resource.PlaceOrderMine, resource.PlaceOrderGuest), order),

  getPaymentInfo: (orderId: OrderId) => get<PaymentInfo>(resource.GetPaymentInfo(orderId)),

  /** Gives the one-time token under which the order is paid. */
  getCardToken(card: NewCardFields | SavedCardFields, clientKey?: string | null) {
    const fields = { ...card, client_key: clientKey ?? getAppConfig().midtransClientKey };
    const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    return new CardTokenGateway().get<CardToken>(`v2/token?${query.join("&")}`);
  },

  getPickupStores: () =>
    get<PickupStore[]>(
      cartResource(resource.GetMinePickupStores, () => resource.GetGuestPickupStores(CartHelper.quoteId())),
    ),

  updateClickConnectShippingMethod: (storeCode: string) =>
    postForm<unknown>(resource.UpdateClickConnectShippingMethod(), {
      "data[store]": storeCode,
      "data[date]": "0",
      "data[time]": "0",
    }),

  /** Pays with member points, or no longer. */
  applyLoyaltyPoint: (isUsed = true) =>
    isUsed ? put<unknown>(resource.ApplyLoyaltyPoint()) : remove<unknown>(resource.RemoveLoyaltyPoint()),

  // Pay later.
  getKredivoPaymentOptions: async () =>
    get<KredivoOption[]>(resource.getKredivoPaymentOptions((await stored(MEMORY_GATEWAY.USER_ID)) ?? "")),
  /** The service wants a blank for a guest. */
  getKredivoInfo: (orderId: OrderId) =>
    get<string>(resource.GetKredivoInfo(orderId, CustomerHelper.isSignedIn() ? CustomerHelper.userId() : " ")),
  getKredivoDetail: (productId: number | string) => get<KredivoOffer[]>(resource.getKredivoDetail(productId)),
  getAtomeDetail: (productId: number | string, customerId: number) =>
    get<AtomeOffer[]>(resource.getAtomeDetail(productId, customerId)),
  getAtomeUrl: (orderId: OrderId, email = "") =>
    get<string>(resource.GetAtomeUrl(orderId, email, CustomerHelper.isSignedIn()), appVersion()),

  // Wallets.
  getPayAccount: async () => get<PayAccount>(resource.GetPayAccount(await stored(MEMORY_GATEWAY.GOPAY_AUTHCODE))),
  getShopeePayUrl: (orderId: OrderId, email = "") => get<string>(resource.GetShopeePayUrl(orderId, email)),
  getGoPayUrl: (orderId: OrderId) => get<WalletAnswer>(resource.GetGoPayUrl(orderId), appVersion()),
  linkGoPayAccount: (request: GoPayLinking) => post<WalletAnswer>(resource.LinkGoPayAccount(), request),
  getPenddingGoPayLinkAccount: () => get<WalletAnswer>(resource.GetPenddingGoPayLinkAccount()),
  linkOvoAccount: (request: OvoLinking) => post<WebViewAnswer>(resource.LinkOvoAccount(), request),
  checkOvoOrderStatus: (orderId: OrderId, callbackUrl: string) =>
    get<WebViewAnswer>(resource.CheckOvoOrderStatus(orderId, callbackUrl)),
  sendOvoNotification: (request: { orderId?: OrderId; authCode: string }) =>
    post<WebViewAnswer>(resource.SendOvoNotification(), request),
});
