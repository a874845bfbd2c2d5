/*
 * Declares the requests around a member's account, from sign-in, one-time codes and passwords to
 * the profile, orders, refunds and linked wallets. Each entry ties an action type to its payload
 * and response types and usually to a slice, and the creators and selectors are then exported
 * under the names that callers use. Requests that need a member are session requests, which
 * `refreshProfile` cancels while it empties their slices. Those that must work before a sign-in,
 * such as `signIn` and `activateTavoCustomer`, use `defineRequest` instead.
 */
import type {
  Credentials,
  CustomerToken,
  LoyaltyTransaction,
  NewPassword,
  OtpRequest,
  PasswordChange,
  PaymentConfirmationForm,
  SocialActivation,
  SocialCredentials,
  TavoActivation,
  TavoRegistration,
  WalletOwner,
} from "../domain/member/accountRecords";
import type { CountryCode, Customer } from "../domain/member/memberRecords";
import type { ProfileChange } from "../domain/member/profileChange";
import type { ProfileFormValues } from "../domain/member/profileFormValues";
import type { Order, OrderListFilter, Refund, StatusGroup } from "../domain/order/orderRecords";
import { dataToArray } from "./dataToArray";
import { defineFeatureState, defineRequest, defineSessionRequest, SIGNED_OUT } from "./feature";
import type { OrderPageParams } from "./order";
import type { ListPages } from "./ReducerHelper";

/**
 * Requests with this payload get no check of their field names, so a misspelled key still
 * compiles. Prefer a record type where the fields are known.
 */
type Fields = Record<string, unknown>;
/**
 * Values must be strings, so convert numbers before they go into such a payload.
 */
type FormFields = Record<string, string>;
type ReturnRequestId = number | string;

/**
 * Shared by the requests here that carry a password, a code to validate, or sign-in and
 * registration data. Requests that only ask for a code, such as `sendOTP` and `requestTavoOtp`,
 * don't use it. Pass it to a new request whose payload or response contains a credential.
 */
const secretRequest = { isSecret: true } as const;

/**
 * `withArguments` builds the payload from positional arguments: `getOrderListing(2, 10, filter)`
 * gives `{ currentPage: 2, pageSize: 10, queryOrder: filter }`. Swapping the two numbers still
 * compiles, so mind their order. `getProfile` and `updateProfile` name the same slice,
 * `profileReducer`. A successful update therefore has to deliver a whole `Customer`, because its
 * response takes the place of the loaded profile.
 */
export const customer = defineFeatureState("customerReducers", {
  signIn: defineRequest<Credentials, CustomerToken>("SIGN_IN", "signInReducer", secretRequest),
  signInSocial: defineRequest<FormFields, string>("SIGN_IN_SOCIAL", "signInSocialReducer", secretRequest),
  /** Unless `isReloadProfile` is set, the cart and the member's other data are loaded after the profile. */
  getProfile: defineSessionRequest<{ isReloadProfile: boolean }, Customer>(
    "GET_PROFILE",
    "profileReducer",
  ).withArguments((isReloadProfile: boolean = false) => ({ isReloadProfile })),
  updateProfile: defineSessionRequest<ProfileChange, Customer>("UPDATE_CUSTOMER_PROFILE", "profileReducer", {
    failureType: "UPDATE_CUSTOMER_PROFILE_FAIL",
  }),
  sendOTP: defineRequest<FormFields, unknown>("SEND_OTP", "sendOTPReducer"),
  validateOTP: defineRequest<FormFields, unknown>("VALIDATE_OTP", "validateOTPReducer", secretRequest),
  resetPassword: defineRequest<Fields, unknown>("RESET_PASSWORD", "resetPasswordReducer", secretRequest),
  createCustomer: defineRequest<{ customer: Fields; password: string }, unknown>(
    "CREATE_CUSTOMER",
    "createCustomerReducer",
    secretRequest,
  ).withArguments((customer: Fields, password: string) => ({ customer, password })),
  getOrderListing: defineSessionRequest<OrderPageParams, ListPages<Order>>("GET_ORDER_LISTING", "orderListingReducer", {
    list: { loadMoreType: "LOAD_MORE_ORDER_LISTING", idField: "entity_id" },
  }).withArguments((currentPage: number, pageSize: number, queryOrder: OrderListFilter) => ({
    currentPage,
    pageSize,
    queryOrder,
  })),
  /** The back end returns a guest's order only if the request contains the order's e-mail address. */
  getOrderById: defineSessionRequest<{ orderId: number | string; email?: string }, Order>(
    "GET_ORDER_BY_ID",
    "getOrderByIdReducer",
  ).withArguments((orderId: number | string, email?: string) => ({ orderId, email })),
  /** `orderNumber` is the order number that shoppers see, not the order's id. */
  trackOrder: defineRequest<{ orderNumber: string; email: string }, Order>("TRACK_ORDER"),
  registerTavoCustomer: defineSessionRequest<TavoRegistration, unknown>(
    "REGISTER_TAVO_CUSTOMER",
    "registerTavoCustomerReducer",
    secretRequest,
  ),
  activateTavoCustomer: defineRequest<TavoActivation, unknown>(
    "ACTIVATE_TAVO_CUSTOMER",
    "activateTavoCustomerReducer",
    secretRequest,
  ),
  updateTavoProfile: defineSessionRequest<Partial<ProfileFormValues>, unknown>(
    "UPDATE_TAVO_PROFILE",
    "updateTavoProfileReducer",
  ),
  changeTavoPassword: defineSessionRequest<PasswordChange, unknown>(
    "CHANGE_TAVO_PASSWORD",
    "changeTavoPasswordReducer",
    secretRequest,
  ),
  resendTavoOtp: defineRequest<OtpRequest, unknown>("RESEND_TAVO_OTP", "resendTavoOtpReducer"),
  requestTavoOtp: defineRequest<OtpRequest, unknown>("REQUEST_TAVO_OTP", "requestTavoOtpReducer"),
  validateTavoOtp: defineRequest<OtpRequest, unknown>("VALIDATE_TAVO_OTP", "validateTavoOtpReducer", secretRequest),
  putOrderReturnRefund: defineSessionRequest<ReturnRequestId, unknown>(
    "PUT_ORDER_RETURN_REFUND",
    "orderReturnRefundReducer",
  ),
  requestForgotPasswordOtp: defineRequest<{ identity: string }, unknown>(
    "REQUEST_FORGOTPASSWORD_TAVO_OTP",
    "requestForgotPasswordTavoOtpReducer",
  ),
  /** Despite its name, this request saves the new password. */
  requestNewPasswordOtp: defineRequest<NewPassword, unknown>(
    "REQUEST_NEW_PASSWORD_TAVO_OTP",
    "requestNewPasswordTavoOtpReducer",
    secretRequest,
  ),
  countryCode: defineRequest<void, CountryCode[]>("COUNTRY_CODE", "countryCodeReducer"),
  addConfirmationPayment: defineSessionRequest<PaymentConfirmationForm, unknown>(
    "ADD_CONFIRMATION_PAYMENT",
    "addConfirmationPaymentReducer",
  ),
  /** Only send this request after the shopper has confirmed the deletion. */
  deleteAccount: defineSessionRequest<void, unknown>("DELETE_ACCOUNT"),
  getLoyaltyPoint: defineSessionRequest<void, LoyaltyTransaction[]>("GET_LOYALTY_POINT", "getLoyaltyPointReducer"),
  registerSocial: defineRequest<Fields, unknown>("REGISTER_SOCIAL_PROFILE", "registerSocialReducer", secretRequest),
  getOrderGroupsStatus: defineSessionRequest<void, StatusGroup[]>(
    "GET_ORDER_GROUPS_STATUS",
    "getOrderGroupsStatusReducer",
  ),
  loginSocial: defineRequest<SocialCredentials, string>("LOGIN_SOCIAL", "loginSocialReducer", secretRequest),
  mapSocial: defineRequest<Fields, string>("MAP_SOCIAL", "mapSocialReducer", secretRequest),
  getOrderListingRefunds: defineSessionRequest<{ currentPage: number; pageSize: number }, ListPages<Refund>>(
    "GET_ORDER_LISTING_REFUNDS",
    "orderListingRefundReducer",
    { list: { loadMoreType: "LOAD_MORE_ORDER_LISTING_REFUNDS", idField: "entity_id" } },
  ).withArguments((currentPage: number, pageSize: number) => ({ currentPage, pageSize })),
  activateSocial: defineRequest<SocialActivation, string>("ACTIVATE_SOCIAL", "activateSocialReducer", secretRequest),
  /** Returns the waiting times in seconds before the shopper can request the second code, the third code, and so on. */
  getOtpCountDown: defineRequest<void, { value: number }[]>("GET_OTP_COUNTDOWN", "getOtpCountDownConfigReducer"),
  unLinkGoPay: defineSessionRequest<WalletOwner, unknown>("UNLINK_GOPAY", "unLinkGoPayReducer", {
    resetType: "CLEAR_UNLINK",
  }),
  unLinkOvo: defineSessionRequest<WalletOwner, unknown>("UNLINK_OVO", "unLinkOvoReducer", {
    resetType: "CLEAR_UNLINK",
  }),
});

export const {
  signIn,
  getProfile,
  updateProfile,
  getOrderListing,
  getOrderById,
  trackOrder,
  registerTavoCustomer,
  activateTavoCustomer,
  updateTavoProfile,
  changeTavoPassword,
  resendTavoOtp,
  requestTavoOtp,
  validateTavoOtp,
  requestForgotPasswordOtp,
  requestNewPasswordOtp,
  countryCode,
  addConfirmationPayment,
  deleteAccount,
  getLoyaltyPoint,
  getOrderGroupsStatus,
  loginSocial,
  getOrderListingRefunds,
  activateSocial,
  getOtpCountDown,
  unLinkGoPay,
  unLinkOvo,
} = customer.creators;

/**
 * Sends the same request as `getProfile` and fills the same slice, but without loading the cart
 * and the member's other data afterwards. `getProfile()` has the payload `{ isReloadProfile: false
 * }`, and `reloadProfile()` has `{ isReloadProfile: true }`.
 */
export const reloadProfile = getProfile.withArguments(() => ({ isReloadProfile: true }));

/** Not used by any screen yet. */
export const {
  signInSocial,
  sendOTP,
  validateOTP,
  resetPassword,
  createCustomer,
  putOrderReturnRefund,
  registerSocial,
  mapSocial,
} = customer.creators;

/** Empties all slices with the member's data, and cancels the member's requests. To end the session, call `signOut`. */
export const refreshProfile = () => ({ type: SIGNED_OUT });
/**
 * Exists because `getOrderListing` has a `list` option, which sets the separate action type
 * `LOAD_MORE_ORDER_LISTING` for further pages and names `entity_id` as the id of an item.
 */
export const loadMoreOrderListing = getOrderListing.loadMore;
export const loadMoreOrderListingRefunds = getOrderListingRefunds.loadMore;
/**
 * The request sets no `resetType` of its own, so this reset isn't shared with another request in
 * the way that `CLEAR_UNLINK` is.
 */
export const clearRequestForgotPasswordOtp = requestForgotPasswordOtp.reset;
/** Also resets `unLinkOvo`, because both requests have the same `resetType`. */
export const resetUnlinkData = unLinkGoPay.reset;

/**
 * `updateProfile` is left out because `selectCustomer` already reads the slice that both profile
 * requests share. That slice is therefore also fetching during an update, not just while the
 * profile loads. `trackOrder` and `deleteAccount` name no slice, so there is nothing to select for
 * them.
 */
export const {
  signIn: selectSignIn,
  signInSocial: selectSignInSocial,
  getProfile: selectCustomer,
  sendOTP: selectSendOTP,
  validateOTP: selectValidateOTP,
  resetPassword: selectResetPassword,
  createCustomer: selectCreateCustomer,
  registerTavoCustomer: selectRegisterTavoCustomer,
  activateTavoCustomer: selectActivateTavoCustomer,
  updateTavoProfile: selectUpdateTavoProfile,
  changeTavoPassword: selectChangeTavoPassword,
  resendTavoOtp: selectResendTavoOtp,
  requestTavoOtp: selectRequestTavoOtp,
  validateTavoOtp: selectValidateTavoOtp,
  putOrderReturnRefund: selectOrderReturnRefund,
  requestForgotPasswordOtp: selectRequestForgotPasswordTavoOtp,
  requestNewPasswordOtp: selectRequestNewPasswordTavoOtp,
  countryCode: selectCountryCode,
  addConfirmationPayment: selectAddConfirmationPayment,
  registerSocial: selectRegisterSocial,
  getOrderGroupsStatus: selectGetOrderGroupsStatus,
  loginSocial: selectLoginSocial,
  mapSocial: selectMapSocial,
  activateSocial: selectActivateSocial,
  unLinkGoPay: selectUnLinkGoPay,
  unLinkOvo: selectUnLinkOvo,
} = customer.select;

/** These selectors don't return what `useLoad` or `usePages` has loaded, because both hooks bypass the Redux state. */
export const {
  getOrderListing: selectOrderListing,
  getOrderById: selectOrderById,
  getLoyaltyPoint: selectGetLoyaltyPoint,
  getOrderListingRefunds: selectOrderListingRefund,
  getOtpCountDown: selectOtpCountDownConfig,
} = customer.select;

/**
 * Returns the cached array as long as the list is the same object, and one shared empty array if
 * there is no list. Callers must not sort or change the result in place, because others receive
 * the same array. Copy it first.
 */
export const orderDataToArray = dataToArray;

/** While the first profile after a sign-in is loading, the state may still contain the previous cart. */
export function isFirstProfileLoading(state: Parameters<typeof selectCustomer>[0]): boolean {
  // `data` outlives a new request, so a reload has both `data` and `isFetching` set. Signing out
  // empties the slice, which makes the next load count as a first one again.
  const { data, isFetching } = selectCustomer(state);
  // Without a profile, this is `true` during the request and `false` before it starts or after it
  // fails. With a loaded profile, it stays `false` even while a reload or an update is running.
  return isFetching && !data;
}
