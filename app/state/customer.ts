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
import type { ProfileChange } from "../domain/member/changedProfile";
import type { CountryCode, Customer } from "../domain/member/memberRecords";
import type { ProfileEntry } from "../domain/member/profileEntry";
import type { Order, QueryOrder, Refund, StatusGroup } from "../domain/order/orderRecords";
import { dataToArray } from "./dataToArray";
import { feature, memberRequest, request, SIGNED_OUT } from "./feature";
import type { OrderPage } from "./order";
import type { ListPages } from "./ReducerHelper";

/** A body that the application passes on as it is given. */
type Fields = Record<string, unknown>;
type FormFields = Record<string, string>;

/** Passwords, codes and tokens. */
const secret = { secret: true } as const;

export const customer = feature("customerReducers", {
  signIn: request<Credentials, CustomerToken>("SIGN_IN", "signInReducer", secret),
  // The social ways to sign in answer with the member's token itself.
  signInSocial: request<FormFields, string>("SIGN_IN_SOCIAL", "signInSocialReducer", secret),
  /** A reload only brings the record; otherwise all that depends on who is signed in follows. */
  getProfile: memberRequest<{ isReloadProfile: boolean }, Customer>("GET_PROFILE", "profileReducer").takes(
    (isReloadProfile?: boolean) => ({ isReloadProfile: isReloadProfile === true }),
  ),
  updateProfile: memberRequest<ProfileChange, Customer>("UPDATE_CUSTOMER_PROFILE", "profileReducer", {
    failure: "UPDATE_CUSTOMER_PROFILE_FAIL",
  }),
  sendOTP: request<FormFields, unknown>("SEND_OTP", "sendOTPReducer"),
  validateOTP: request<FormFields, unknown>("VALIDATE_OTP", "validateOTPReducer", secret),
  resetPassword: request<Fields, unknown>("RESET_PASSWORD", "resetPasswordReducer", secret),
  createCustomer: request<{ customer: Fields; password: string }, unknown>(
    "CREATE_CUSTOMER",
    "createCustomerReducer",
    secret,
  ).takes((customer: Fields, password: string) => ({ customer, password })),
  getOrderListing: memberRequest<OrderPage, ListPages<Order>>("GET_ORDER_LISTING", "orderListingReducer", {
    list: { more: "LOAD_MORE_ORDER_LISTING", key: "entity_id" },
  }).takes((currentPage: number, pageSize: number, queryOrder: QueryOrder) => ({ currentPage, pageSize, queryOrder })),
  /** A guest's order is only given out with its e-mail address. */
  getOrderById: memberRequest<{ orderId: number | string; email?: string }, Order>(
    "GET_ORDER_BY_ID",
    "getOrderByIdReducer",
  ).takes((orderId: number | string, email?: string) => ({ orderId, email })),
  /** By the number that the shopper was told. No slice keeps the answer. */
  trackOrder: request<{ orderNumber: string; email: string }, Order>("TRACK_ORDER"),
  registerTavoCustomer: memberRequest<TavoRegistration, unknown>(
    "REGISTER_TAVO_CUSTOMER",
    "registerTavoCustomerReducer",
    secret,
  ),
  activateTavoCustomer: request<TavoActivation, unknown>(
    "ACTIVATE_TAVO_CUSTOMER",
    "activateTavoCustomerReducer",
    secret,
  ),
  updateTavoProfile: memberRequest<Partial<ProfileEntry>, unknown>("UPDATE_TAVO_PROFILE", "updateTavoProfileReducer"),
  changeTavoPassword: memberRequest<PasswordChange, unknown>(
    "CHANGE_TAVO_PASSWORD",
    "changeTavoPasswordReducer",
    secret,
  ),
  resendTavoOtp: request<OtpRequest, unknown>("RESEND_TAVO_OTP", "resendTavoOtpReducer"),
  requestTavoOtp: request<OtpRequest, unknown>("REQUEST_TAVO_OTP", "requestTavoOtpReducer"),
  validateTavoOtp: request<OtpRequest, unknown>("VALIDATE_TAVO_OTP", "validateTavoOtpReducer", secret),
  /** Takes the id of the return. */
  putOrderReturnRefund: memberRequest<number | string, unknown>("PUT_ORDER_RETURN_REFUND", "orderReturnRefundReducer"),
  requestForgotPasswordOtp: request<{ identity: string }, unknown>(
    "REQUEST_FORGOTPASSWORD_TAVO_OTP",
    "requestForgotPasswordTavoOtpReducer",
  ),
  requestNewPasswordOtp: request<NewPassword, unknown>(
    "REQUEST_NEW_PASSWORD_TAVO_OTP",
    "requestNewPasswordTavoOtpReducer",
    secret,
  ),
  countryCode: request<void, CountryCode[]>("COUNTRY_CODE", "countryCodeReducer"),
  addConfirmationPayment: memberRequest<PaymentConfirmationForm, unknown>(
    "ADD_CONFIRMATION_PAYMENT",
    "addConfirmationPaymentReducer",
  ),
  /** Only the shopper's own word may send it. */
  deleteAccount: memberRequest<void, unknown>("DELETE_ACCOUNT"),
  getLoyaltyPoint: memberRequest<void, LoyaltyTransaction[]>("GET_LOYALTY_POINT", "getLoyaltyPointReducer"),
  registerSocial: request<Fields, unknown>("REGISTER_SOCIAL_PROFILE", "registerSocialReducer", secret),
  getOrderGroupsStatus: memberRequest<void, StatusGroup[]>("GET_ORDER_GROUPS_STATUS", "getOrderGroupsStatusReducer"),
  loginSocial: request<SocialCredentials, string>("LOGIN_SOCIAL", "loginSocialReducer", secret),
  mapSocial: request<Fields, string>("MAP_SOCIAL", "mapSocialReducer", secret),
  getOrderListingRefunds: memberRequest<{ currentPage: number; pageSize: number }, ListPages<Refund>>(
    "GET_ORDER_LISTING_REFUNDS",
    "orderListingRefundReducer",
    { list: { more: "LOAD_MORE_ORDER_LISTING_REFUNDS", key: "entity_id" } },
  ).takes((currentPage: number, pageSize: number) => ({ currentPage, pageSize })),
  activateSocial: request<SocialActivation, string>("ACTIVATE_SOCIAL", "activateSocialReducer", secret),
  /** Answers with the seconds to wait before each further code. */
  getOtpCountDown: request<void, { value: number }[]>("GET_OTP_COUNTDOWN", "getOtpCountDownConfigReducer"),
  unLinkGoPay: memberRequest<WalletOwner, unknown>("UNLINK_GOPAY", "unLinkGoPayReducer", { reset: "CLEAR_UNLINK" }),
  unLinkOvo: memberRequest<WalletOwner, unknown>("UNLINK_OVO", "unLinkOvoReducer", { reset: "CLEAR_UNLINK" }),
});

export const {
  signIn,
  getProfile,
  updateProfile,
  sendOTP,
  resetPassword,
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

/** Ready to be asked, but no page does so. */
export const { signInSocial, validateOTP, createCustomer, putOrderReturnRefund, registerSocial, mapSocial } =
  customer.creators;

/** Ends the member's session in the whole state: what belongs to the member is emptied. */
export const refreshProfile = () => ({ type: SIGNED_OUT });
export const loadMoreOrderListing = getOrderListing.more;
export const loadMoreOrderListingRefunds = getOrderListingRefunds.more;
export const clearRequestForgotPasswordOtp = requestForgotPasswordOtp.reset;
/** Empties the answers of both wallets. */
export const resetUnlinkData = unLinkGoPay.reset;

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

/** Their slices stay empty: what pages read by `useLoad` and `usePages` stays with the pages. */
export const {
  getOrderListing: selectOrderListing,
  getOrderById: selectOrderById,
  getLoyaltyPoint: selectGetLoyaltyPoint,
  getOrderListingRefunds: selectOrderListingRefund,
  getOtpCountDown: selectOtpCountDownConfig,
} = customer.select;

export const orderDataToArray = dataToArray;

/** After a sign-in, also one in another window, the former cart answers until the first profile is there. */
export function isCartOwnerUnknown(state: Parameters<typeof selectCustomer>[0]): boolean {
  const { data, isFetching } = selectCustomer(state);
  return isFetching && !data;
}
