import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import {
  atomeOfferRecord,
  type CardToken,
  checkoutTotalsRecord,
  type GoPayLinking,
  KredivoPlan,
  kredivoOptionRecord,
  type NewCardFields,
  type OrderId,
  type OrderPlacement,
  type OvoLinking,
  payAccountRecord,
  paymentInfoRecord,
  type SavedCardFields,
  type SelectedPayment,
  type ShippingInformation,
  ShippingMethod,
  selectedPaymentRecord,
  shippingUpdateRecord,
  type TotalsInformation,
  walletResponseRecord,
} from "../../domain/payment/checkoutRecords";
import { paymentMethodRecord } from "../../domain/payment/paymentRecords";
import { pickupStoreRecord } from "../../domain/store/storeRecords";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { type APIError, AuthorizationType } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { convertTypes, toArray, transformClass, transformClassArray } from "../../gateway/transformClass";
import { getCartResource } from "../cart/cartResource";
import {
  assertResponse,
  defineRepository,
  deleteResource,
  fetchWithPost,
  get,
  getAppVersionHeader,
  getMemberList,
  isId,
  post,
  postForm,
  put,
} from "../repository";
import { CardTokenGateway } from "./CardTokenGateway";
import { postToWallet } from "./postToWallet";

const resource = MagentoResource.Checkout;

/** An offer is a list or a record of plans. Other values can precede it, as in `["", { "30_days": { tenure: 1 } }]`. */
const listKredivoOffers = (response: unknown) =>
  toArray(response)
    .map((entry) => (typeof entry === "object" ? Object.values(entry ?? {}) : []))
    .filter((plans) => plans.length > 0);

const readStoredValue = (key: string) => new StorageGateway().get(key);

export const CheckoutRepository = defineRepository({
  getPaymentMethods: () =>
    transformClassArray(
      get(getCartResource(resource.GetMinePaymentMethods, resource.GetGuestPaymentMethods)),
      paymentMethodRecord,
    ),

  calculateTotalsInformation: (request: TotalsInformation) =>
    assertResponse(
      transformClass(
        fetchWithPost(
          getCartResource(resource.CalculateMineTotalsInformation, resource.CalculateGuestTotalsInformation),
          request,
        ),
        checkoutTotalsRecord,
      ),
      (totals) => (totals?.grand_total ?? totals?.base_grand_total) !== undefined,
    ),

  estimateShippingMethods: (request: { address: object }) =>
    transformClassArray(
      fetchWithPost(
        getCartResource(resource.EstimateMineShippingMethods, resource.EstimateGuestShippingMethods),
        request,
      ),
      ShippingMethod,
    ),

  updateShippingInformation: (request: ShippingInformation) =>
    assertResponse(
      transformClass(
        post(getCartResource(resource.UpdateMineShippingInformation, resource.UpdateGuestShippingInformation), request),
        shippingUpdateRecord,
      ),
      (saved) => saved?.payment_methods ?? saved?.totals,
    ),

  updateBillingAddress: (request: object) =>
    post(getCartResource(resource.UpdateMineBillingAddress, resource.UpdateGuestBillingAddress), request),

  async setPaymentInformation(request: { cart_id: string; method: SelectedPayment }) {
    const cartResource = getCartResource(resource.SetMinePaymentInformation, resource.SetGuestPaymentInformation);
    try {
      return await put(cartResource, request);
    } catch (error) {
      // Some back ends only accept the member's token here, and not the application's.
      if ((error as APIError).status !== 401 || !CustomerHelper.isSignedIn()) throw error;
      return put({ ...cartResource, Type: AuthorizationType.Customer }, request);
    }
  },

  /** Returns the payment method that was last chosen for the cart, perhaps on another device. A new cart has none. */
  getUserSavedPaymentMethod: async (cartId: string) =>
    convertTypes(
      await get(getCartResource(() => resource.GetMineSavedPaymentMethod(cartId), resource.GetGuestSavedPaymentMethod)),
      selectedPaymentRecord,
    ),

  placeOrder: (order: OrderPlacement) =>
    assertResponse(
      post<OrderId>(getCartResource(resource.PlaceOrderMine, resource.PlaceOrderGuest), order),
      (id) => isId(id) && Number(id) > 0,
    ),

  getPaymentInfo: (orderId: OrderId) => transformClass(get(resource.GetPaymentInfo(orderId)), paymentInfoRecord),

  getCardToken(card: NewCardFields | SavedCardFields, clientKey?: string | null) {
    const fields = { ...card, client_key: clientKey ?? getAppConfig().midtransClientKey };
    const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    return new CardTokenGateway().get<CardToken>(`v2/token?${query.join("&")}`);
  },

  getPickupStores: () =>
    transformClassArray(
      get(getCartResource(resource.GetMinePickupStores, () => resource.GetGuestPickupStores(CartHelper.quoteId()))),
      pickupStoreRecord,
    ),

  updateClickConnectShippingMethod: (storeCode: string) =>
    postForm<unknown>(resource.UpdateClickConnectShippingMethod(), {
      "data[store]": storeCode,
      "data[date]": "0",
      "data[time]": "0",
    }),

  applyLoyaltyPoint: (isUsed = true) =>
    isUsed ? put(resource.ApplyLoyaltyPoint()) : deleteResource(resource.RemoveLoyaltyPoint()),

  getKredivoPaymentOptions: async () =>
    transformClassArray(
      get(resource.getKredivoPaymentOptions((await readStoredValue(MEMORY_GATEWAY.USER_ID)) ?? "")),
      kredivoOptionRecord,
    ),
  /** For guests, the back end expects a space instead of an id. */
  getKredivoInfo: (orderId: OrderId) =>
    get<string>(resource.GetKredivoInfo(orderId, CustomerHelper.isSignedIn() ? CustomerHelper.userId() : " ")),
  getKredivoDetail: (productId: number | string) =>
    transformClassArray(get(resource.getKredivoDetail(productId)).then(listKredivoOffers), [KredivoPlan]),
  getAtomeDetail: (productId: number | string, customerId: number) =>
    transformClassArray(get(resource.getAtomeDetail(productId, customerId)), atomeOfferRecord),
  getAtomeUrl: (orderId: OrderId, email = "") =>
    get<string>(resource.GetAtomeUrl(orderId, email, CustomerHelper.isSignedIn()), getAppVersionHeader()),

  getPayAccount: async () =>
    transformClass(
      getMemberList(resource.GetPayAccount(await readStoredValue(MEMORY_GATEWAY.GOPAY_AUTHCODE))),
      payAccountRecord,
    ),
  getShopeePayUrl: (orderId: OrderId, email = "") => get<string>(resource.GetShopeePayUrl(orderId, email)),
  getGoPayUrl: (orderId: OrderId) =>
    transformClass(get(resource.GetGoPayUrl(orderId), getAppVersionHeader()), walletResponseRecord),
  linkGoPayAccount: (request: GoPayLinking) => postToWallet(resource.LinkGoPayAccount(), request),
  getPenddingGoPayLinkAccount: () => transformClass(get(resource.GetPenddingGoPayLinkAccount()), walletResponseRecord),
  linkOvoAccount: (request: OvoLinking) => postToWallet(resource.LinkOvoAccount(), request),
  checkOvoOrderStatus: (orderId: OrderId, callbackUrl: string) =>
    transformClass(get(resource.CheckOvoOrderStatus(orderId, callbackUrl)), walletResponseRecord),
  sendOvoNotification: (request: { orderId?: OrderId; authCode: string }) =>
    postToWallet(resource.SendOvoNotification(), request),
});
