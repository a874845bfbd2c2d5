import { type Page, pageOf } from "../../domain/catalog/contentRecords";
import {
  type Credentials,
  customerToken,
  loyaltyTransaction,
  type NewPassword,
  type OtpRequest,
  type OvoLinkage,
  outcome,
  type PasswordChange,
  type PaymentConfirmationForm,
  passwordOutcome,
  type SocialActivation,
  type SocialCredentials,
  type TavoActivation,
  type TavoRegistration,
  type WalletOwner,
} from "../../domain/member/accountRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type Customer, countryCodeRecord, customerRecord } from "../../domain/member/memberRecords";
import { type Order, orderRecord, type QueryOrder, refund, StatusGroup } from "../../domain/order/orderRecords";
import { NO_ANSWER } from "../../gateway/isUnanswered";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { readJson } from "../../gateway/readJson";
import { keyedBy, recordOf, transformClass, transformClassArray } from "../../gateway/transformClass";
import { listCriteria, ofCustomer } from "../listCriteria";
import { appVersion, confirmed, get, post, postForm, put, repository } from "../repository";

const resource = MagentoResource.Customer;

/** The loyalty programme's word on a request for a code. */
type CodeOutcome = { outcomeCode?: number | string; outcomeMessage?: string };

/** Bodies whose members are the caller's business. */
type Fields = Record<string, unknown>;

export const CustomerRepository = repository({
  signIn: (login: Credentials) => transformClass(post(resource.PostLoginCustomer(), login), customerToken),
  loginSocial: (login: SocialCredentials) => transformClass(post(resource.LoginSocial(), login), customerToken),
  // These three answer with the customer token itself.
  signInSocial: (fields: Fields) => postForm<string>(resource.SocialLoginCustomer(), fields),
  mapSocial: (account: Fields) => post<string>(resource.MapSocial(), account),
  activateSocial: (activation: SocialActivation) => post<string>(resource.ActivateSocial(), activation),

  registerTavoCustomer: (registration: TavoRegistration) =>
    confirmed(post(resource.RegisterTavoCustomer(), registration, appVersion())),
  activateTavoCustomer: (activation: TavoActivation) => confirmed(post(resource.ActivateTavoCustomer(), activation)),
  registerSocialCustomer: (account: Fields) => confirmed(post(resource.RegisterSocialCustomer(), account)),
  createCustomer: (customer: Fields, password: string) =>
    post<unknown>(resource.CreateCustomer(), { customer, password }),

  getProfile: () => transformClass(get(resource.GetCustomerMe()), customerRecord),
  /** For a save, which takes only the whole record. */
  getProfileAsItComes: () => get<Customer>(resource.GetCustomerMe()),
  updateProfile: (customer: Customer) => transformClass(put(resource.GetCustomerMe(), { customer }), customerRecord),
  updateTavoProfile: (profile: TavoRegistration) => confirmed(put(resource.UpdateTavoProfile(), profile)),
  changeTavoPassword: (change: PasswordChange) =>
    transformClass(put(resource.ChangeTavoPassword(), change), passwordOutcome),
  /**
   * The back end may tell of the deletion by a flag, in words, by a record of either, or by the empty list that stands for
   * "done, and nothing to say". An empty record tells nothing.
   */
  async deleteAccount() {
    const answer = await get<{ status?: unknown; message?: unknown } | null>(resource.DeleteAccount());
    if (Array.isArray(answer)) return true;
    const said = answer?.status ?? answer?.message ?? answer;
    if (typeof said === "object") throw NO_ANSWER;
    return !["", "0", "false"].includes(String(said));
  },

  resendTavoOtp: (request: OtpRequest) => confirmed(post(resource.ResendTavoOtp(), request)),
  requestTavoOtp: (request: OtpRequest) => confirmed(post(resource.RequestTavoOtp(), request)),
  validateTavoOtp: (request: OtpRequest) => confirmed(post(resource.ValidateTavoOtp(), request)),
  /** Here the answer itself tells a refusal. It may come as JSON text, and its code for "sent" as an empty one. */
  async requestForgotPasswordTavoOtp(phone: { identity: string }) {
    const answer = await post<CodeOutcome | string>(resource.RequestForgotPasswordTavoOtp(), phone);
    const outcome = typeof answer === "string" ? readJson<CodeOutcome>(answer) : answer;
    if (["0", ""].includes(String(outcome?.outcomeCode))) return;
    throw { status: 200, message: outcome?.outcomeMessage ?? "", code: null } satisfies APIError;
  },
  requestNewPasswordTavoOtp: (password: NewPassword) =>
    transformClass(post(resource.RequestNewPasswordTavoOtp(), password), passwordOutcome),
  sendOTP: (fields: Fields) => postForm<unknown>(resource.SendOTP(), fields),
  validateOTP: (fields: Fields) => postForm<unknown>(resource.ValidateOTP(), fields),
  resetPassword: (reset: Fields) => post<unknown>(resource.ResetPassword(), reset),
  /** Seconds to wait before each further code. */
  getOtpCountDownConfig: () =>
    transformClassArray(get(resource.GetOtpCountDownConfig()), keyedBy("value", { value: 0 })),
  countryCode: () => transformClassArray(get(resource.CountryCode()), countryCodeRecord),

  /** Only members have a list: the back end would give a guest everybody's orders. */
  orderListing(currentPage: number, pageSize: number, queryOrder: QueryOrder): Promise<Page<Order>> {
    if (!CustomerHelper.isSignedIn()) return Promise.resolve({ items: [], total_count: 0 });
    const query = listCriteria({ currentPage, pageSize, filters: ofCustomer(queryOrder), newestBy: "entity_id" });
    return transformClass(get(resource.OrderListing(query, "mine")), pageOf(orderRecord));
  },
  orderListingRefunds: (currentPage: number, pageSize: number) =>
    transformClass(get(resource.OrderListingRefunds(listCriteria({ currentPage, pageSize }))), pageOf(refund)),

  /** With an e-mail address it is a guest's order, also for a member: who ordered may have signed in since. */
  orderDetail: (orderId: number | string, email = "") =>
    transformClass(
      get(
        CustomerHelper.isSignedIn() && !email
          ? resource.CustomerOrderDetail(orderId)
          : resource.GuestOrderDetail_Old(orderId, email),
      ),
      orderRecord,
    ),
  /** By the number that the shopper was told. */
  orderDetailWithIncrementId: async (incrementId: string, email = "") =>
    // An empty record says that there is none.
    recordOf(await get(resource.GuestOrderDetail(incrementId, email)), orderRecord),

  getOrderGroupsStatus: () => transformClassArray(get(resource.getOrderGroupsStatus()), StatusGroup),
  orderReturnRefund: (returnId: number | string) => put<unknown>(resource.OrderReturnRefund(returnId)),
  addConfirmationPayment: (confirmation: PaymentConfirmationForm) =>
    confirmed(post(resource.addConfirmationPayment(), confirmation)),
  getLoyaltyPoint: () => transformClassArray(get(resource.getLoyaltyPoint()), loyaltyTransaction),

  unLinkGoPay: (owner: WalletOwner) => transformClass(post(resource.UnLinkGoPay(), owner), outcome),
  unLinkOvo: (owner: WalletOwner) => transformClass(post(resource.UnLinkOvo(), owner), outcome),
  onLinkOvoSuccess: (linkage: OvoLinkage) => transformClass(post(resource.LinkOvoSuccess(), linkage), outcome),
});
