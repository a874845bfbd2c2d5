import type { Page } from "../../domain/catalog/contentRecords";
import type {
  Credentials,
  CustomerToken,
  LoyaltyTransaction,
  NewPassword,
  OtpRequest,
  Outcome,
  OvoLinkage,
  PasswordChange,
  PaymentConfirmationForm,
  SocialActivation,
  SocialCredentials,
  TavoActivation,
  TavoRegistration,
  WalletOwner,
} from "../../domain/member/accountRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { CountryCode, Customer } from "../../domain/member/memberRecords";
import type { Order, QueryOrder, Refund, StatusGroup } from "../../domain/order/orderRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { listCriteria, ofCustomer } from "../listCriteria";
import { appVersion, get, post, postForm, put, repository } from "../repository";

const resource = MagentoResource.Customer;

/** Bodies whose members are the caller's business. */
type Fields = Record<string, unknown>;

export const CustomerRepository = repository({
  signIn: (login: Credentials) => post<CustomerToken>(resource.PostLoginCustomer(), login),
  loginSocial: (login: SocialCredentials) => post<CustomerToken>(resource.LoginSocial(), login),
  // These three answer with the customer token itself.
  signInSocial: (fields: Fields) => postForm<string>(resource.SocialLoginCustomer(), fields),
  mapSocial: (account: Fields) => post<string>(resource.MapSocial(), account),
  activateSocial: (activation: SocialActivation) => post<string>(resource.ActivateSocial(), activation),

  registerTavoCustomer: (registration: TavoRegistration) =>
    post<unknown>(resource.RegisterTavoCustomer(), registration, appVersion()),
  activateTavoCustomer: (activation: TavoActivation) => post<unknown>(resource.ActivateTavoCustomer(), activation),
  registerSocialCustomer: (account: Fields) => post<unknown>(resource.RegisterSocialCustomer(), account),
  createCustomer: (customer: Fields, password: string) =>
    post<unknown>(resource.CreateCustomer(), { customer, password }),

  getProfile: () => get<Customer>(resource.GetCustomerMe()),
  updateProfile: (customer: Partial<Customer>) => put<Customer>(resource.GetCustomerMe(), { customer }),
  updateTavoProfile: (profile: TavoRegistration) => put<unknown>(resource.UpdateTavoProfile(), profile),
  changeTavoPassword: (change: PasswordChange) => put<unknown>(resource.ChangeTavoPassword(), change),
  deleteAccount: () => get<boolean>(resource.DeleteAccount()),

  resendTavoOtp: (request: OtpRequest) => post<unknown>(resource.ResendTavoOtp(), request),
  requestTavoOtp: (request: OtpRequest) => post<unknown>(resource.RequestTavoOtp(), request),
  validateTavoOtp: (request: OtpRequest) => post<unknown>(resource.ValidateTavoOtp(), request),
  requestForgotPasswordTavoOtp: (phone: { identity: string }) =>
    post<unknown>(resource.RequestForgotPasswordTavoOtp(), phone),
  requestNewPasswordTavoOtp: (password: NewPassword) => post<unknown>(resource.RequestNewPasswordTavoOtp(), password),
  sendOTP: (fields: Fields) => postForm<unknown>(resource.SendOTP(), fields),
  validateOTP: (fields: Fields) => postForm<unknown>(resource.ValidateOTP(), fields),
  resetPassword: (reset: Fields) => post<unknown>(resource.ResetPassword(), reset),
  /** Seconds to wait before each further code. */
  getOtpCountDownConfig: () => get<{ value: number }[]>(resource.GetOtpCountDownConfig()),
  countryCode: () => get<CountryCode[]>(resource.CountryCode()),

  /** Only members have a list: the back end would give a guest everybody's orders. */
  orderListing(currentPage: number, pageSize: number, queryOrder: QueryOrder): Promise<Page<Order>> {
    if (!CustomerHelper.isSignedIn()) return Promise.resolve({ items: [], total_count: 0 });
    const query = listCriteria({ currentPage, pageSize, filters: ofCustomer(queryOrder), newestBy: "entity_id" });
    return get(resource.OrderListing(query, "mine"));
  },
  orderListingRefunds: (currentPage: number, pageSize: number) =>
    get<Page<Refund>>(resource.OrderListingRefunds(listCriteria({ currentPage, pageSize }))),

  /** With an e-mail address it is a guest's order, also for a member: who ordered may have signed in since. */
  orderDetail: (orderId: number | string, email = "") =>
    get<Order>(
      CustomerHelper.isSignedIn() && !email
        ? resource.CustomerOrderDetail(orderId)
        : resource.GuestOrderDetail_Old(orderId, email),
    ),
  /** By the number that the shopper was told. */
  orderDetailWithIncrementId: (incrementId: string, email = "") =>
    get<Order | undefined>(resource.GuestOrderDetail(incrementId, email)),

  getOrderGroupsStatus: () => get<StatusGroup[]>(resource.getOrderGroupsStatus()),
  orderReturnRefund: (returnId: number | string) => put<unknown>(resource.OrderReturnRefund(returnId)),
  addConfirmationPayment: (confirmation: PaymentConfirmationForm) =>
    post<unknown>(resource.addConfirmationPayment(), confirmation),
  getLoyaltyPoint: () => get<LoyaltyTransaction[]>(resource.getLoyaltyPoint()),

  unLinkGoPay: (owner: WalletOwner) => post<Outcome>(resource.UnLinkGoPay(), owner),
  unLinkOvo: (owner: WalletOwner) => post<Outcome>(resource.UnLinkOvo(), owner),
  onLinkOvoSuccess: (linkage: OvoLinkage) => post<Outcome>(resource.LinkOvoSuccess(), linkage),
});
