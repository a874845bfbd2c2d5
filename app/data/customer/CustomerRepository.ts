import { createListPageRecord, type ListPage } from "../../domain/catalog/contentRecords";
import {
  type Credentials,
  customerTokenRecord,
  loyaltyTransactionRecord,
  type NewPassword,
  type OtpRequest,
  type OvoLinkage,
  type PasswordChange,
  type PaymentConfirmationForm,
  type SocialActivation,
  type SocialCredentials,
  type TavoActivation,
  type TavoRegistration,
  type WalletOwner,
} from "../../domain/member/accountRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type Customer, countryCodeRecord, customerRecord } from "../../domain/member/memberRecords";
import {
  type Order,
  type OrderListFilter,
  orderRecord,
  refundRecord,
  StatusGroup,
} from "../../domain/order/orderRecords";
import { APIGateWay } from "../../gateway/APIGateWay";
import { MagentoResource } from "../../gateway/MagentoResource";
import { parseJson } from "../../gateway/parseJson";
import { findMessageTemplate } from "../../gateway/parseResponse";
import { convertTypes, transformClass, transformClassArray, withRequiredKey } from "../../gateway/transformClass";
import { postToWallet } from "../checkout/postToWallet";
import { buildListQuery, buildOrderFilters } from "../listQuery";
import {
  assertResponse,
  defineRepository,
  get,
  getAppVersionHeader,
  getMemberList,
  post,
  postForm,
  put,
} from "../repository";

const resource = MagentoResource.Customer;

type OtpResponse = { outcomeCode?: number | string } | null;

type Fields = Record<string, unknown>;

export const CustomerRepository = defineRepository({
  signIn: (login: Credentials) => transformClass(post(resource.PostLoginCustomer(), login), customerTokenRecord),
  loginSocial: (login: SocialCredentials) => transformClass(post(resource.LoginSocial(), login), customerTokenRecord),
  signInSocial: (fields: Fields) => postForm<string>(resource.SocialLoginCustomer(), fields),
  mapSocial: (account: Fields) => post<string>(resource.MapSocial(), account),
  activateSocial: (activation: SocialActivation) => post<string>(resource.ActivateSocial(), activation),

  registerTavoCustomer: (registration: TavoRegistration) =>
    post(resource.RegisterTavoCustomer(), registration, getAppVersionHeader()),
  activateTavoCustomer: (activation: TavoActivation) => post(resource.ActivateTavoCustomer(), activation),
  registerSocialCustomer: (account: Fields) => post(resource.RegisterSocialCustomer(), account),
  createCustomer: (customer: Fields, password: string) => post(resource.CreateCustomer(), { customer, password }),

  getProfile: () => transformClass(get(resource.GetCustomerMe()), customerRecord),
  /** Returns the record as the back end sent it, because a save must send back all fields. */
  getRawProfile: () => get<Customer>(resource.GetCustomerMe()),
  updateProfile: (customer: Customer) => put(resource.GetCustomerMe(), { customer }),
  updateTavoProfile: (profile: TavoRegistration) => put(resource.UpdateTavoProfile(), profile),
  changeTavoPassword: (change: PasswordChange) => put(resource.ChangeTavoPassword(), change),
  /** This GET request deletes the account, so it counts as a change. Any truthy response means that it succeeded. */
  deleteAccount() {
    const isChange = true;
    return assertResponse(new APIGateWay().get(resource.DeleteAccount(), isChange), Boolean);
  },

  resendTavoOtp: (request: OtpRequest) => post(resource.ResendTavoOtp(), request),
  requestTavoOtp: (request: OtpRequest) => post(resource.RequestTavoOtp(), request),
  validateTavoOtp: (request: OtpRequest) => post(resource.ValidateTavoOtp(), request),
  /** Without an `outcomeCode`, the request has succeeded if the response contains no message. */
  requestForgotPasswordTavoOtp: (phone: { identity: string }) =>
    assertResponse(
      post<OtpResponse | string>(resource.RequestForgotPasswordTavoOtp(), phone).then((response) =>
        typeof response === "string" ? parseJson<OtpResponse>(response) : response,
      ),
      (outcome) => Number(outcome?.outcomeCode ?? findMessageTemplate(outcome)) === 0,
    ),
  requestNewPasswordTavoOtp: (password: NewPassword) => post(resource.RequestNewPasswordTavoOtp(), password),
  sendOTP: (fields: Fields) => postForm<unknown>(resource.SendOTP(), fields),
  validateOTP: (fields: Fields) => postForm<unknown>(resource.ValidateOTP(), fields),
  resetPassword: (reset: Fields) => post(resource.ResetPassword(), reset),
  getOtpCountDownConfig: () =>
    transformClassArray(get(resource.GetOtpCountDownConfig()), withRequiredKey("value", { value: 0 })),
  countryCode: () => transformClassArray(get(resource.CountryCode()), countryCodeRecord),

  /** Doesn't send the request for guests, because the back end would return the orders of all customers. */
  orderListing(currentPage: number, pageSize: number, queryOrder: OrderListFilter): Promise<ListPage<Order>> {
    if (!CustomerHelper.isSignedIn()) return Promise.resolve({ items: [], total_count: 0 });
    const query = buildListQuery({
      currentPage,
      pageSize,
      filters: buildOrderFilters(queryOrder),
      newestFirstBy: "entity_id",
    });
    return transformClass(getMemberList(resource.OrderListing(query, "mine")), createListPageRecord(orderRecord));
  },
  orderListingRefunds: (currentPage: number, pageSize: number) =>
    transformClass(
      getMemberList(resource.OrderListingRefunds(buildListQuery({ currentPage, pageSize }))),
      createListPageRecord(refundRecord),
    ),

  /** With `email`, loads an order that the shopper placed as a guest, even if the shopper has signed in since. */
  orderDetail: (orderId: number | string, email = "") =>
    transformClass(
      get(
        CustomerHelper.isSignedIn() && !email
          ? resource.CustomerOrderDetail(orderId)
          : resource.GuestOrderDetail_Old(orderId, email),
      ),
      orderRecord,
    ),
  /** `incrementId` is the order number that shoppers see. */
  orderDetailWithIncrementId: async (incrementId: string, email = "") =>
    // If there is no such order, the back end sends an empty record. `transformClass` would throw an error for it.
    convertTypes(await get(resource.GuestOrderDetail(incrementId, email)), orderRecord),

  getOrderGroupsStatus: () => transformClassArray(get(resource.getOrderGroupsStatus()), StatusGroup),
  orderReturnRefund: (returnId: number | string) => put(resource.OrderReturnRefund(returnId)),
  addConfirmationPayment: (confirmation: PaymentConfirmationForm) =>
    post(resource.addConfirmationPayment(), confirmation),
  getLoyaltyPoint: () => transformClassArray(getMemberList(resource.getLoyaltyPoint()), loyaltyTransactionRecord),

  unLinkGoPay: (owner: WalletOwner) => postToWallet(resource.UnLinkGoPay(), owner),
  unLinkOvo: (owner: WalletOwner) => postToWallet(resource.UnLinkOvo(), owner),
  onLinkOvoSuccess: (linkage: OvoLinkage) => postToWallet(resource.LinkOvoSuccess(), linkage),
});
