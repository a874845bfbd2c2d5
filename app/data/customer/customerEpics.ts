import { MEMORY_GATEWAY, TokenType } from "../../config/storageKeys";
import type { Order } from "../../domain/order/orderRecords";
import { verifyOrderOwner } from "../../domain/order/verifyOrderOwner";
import { dispatch } from "../../gateway/dispatch";
import { createMissingDataError } from "../../gateway/parseResponse";
import { StorageGateway } from "../../gateway/StorageGateway";
import { getPayAccount } from "../../state/checkout";
import * as customer from "../../state/customer";
import { flow, listFlow } from "../flow";
import { becomeMember } from "./becomeMember";
import { CustomerRepository } from "./CustomerRepository";
import { confirmTransfer } from "./confirmTransfer";
import { getProfileEpic } from "./getProfileEpic";
import { updateProfileEpic, updateTavoProfileEpic } from "./updateProfileEpic";

const repository = CustomerRepository.create();

/** Every way to sign in ends with the member's token, or with none; the requests that follow carry it already. */
function startSession(token: unknown): void {
  if (typeof token !== "string" || !token) throw createMissingDataError(token);
  becomeMember();
  void new StorageGateway().saveString(TokenType.Customer, token).catch(() => {});
  dispatch(customer.getProfile(false));
}

const signsIn = { before: startSession };
const dropWhileBusy = { policy: "drop-while-busy" } as const;

/** Beside each bought variant the order holds its parent product, which shoppers know nothing of. */
const withVariants = (order: Order): Order => ({
  ...order,
  items: order.items?.filter(({ product_type }) => product_type === "simple"),
});

export const customerEpics = {
  signInEpic: flow(customer.signIn, repository.signIn, { before: ({ token }) => startSession(token) }),
  loginSocialEpic: flow(customer.loginSocial, async (login) => (await repository.loginSocial(login)).token, signsIn),
  signInSocialEpic: flow(customer.signInSocial, repository.signInSocial, { ...signsIn, ...dropWhileBusy }),
  mapSocialEpic: flow(customer.mapSocial, repository.mapSocial, signsIn),
  activateSocialEpic: flow(customer.activateSocial, repository.activateSocial, signsIn),

  getProfileEpic,
  updateProfileEpic,
  updateTavoProfileEpic,
  changeTavoPasswordEpic: flow(customer.changeTavoPassword, repository.changeTavoPassword),

  registerTavoCustomerEpic: flow(customer.registerTavoCustomer, repository.registerTavoCustomer),
  activateTavoCustomerEpic: flow(customer.activateTavoCustomer, repository.activateTavoCustomer),
  registerSocialEpic: flow(customer.registerSocial, repository.registerSocialCustomer),
  createCustomerEpic: flow(
    customer.createCustomer,
    ({ customer: record, password }) => repository.createCustomer(record, password),
    dropWhileBusy,
  ),

  sendOTPEpic: flow(customer.sendOTP, repository.sendOTP),
  validateOTPEpic: flow(customer.validateOTP, repository.validateOTP),
  resetPasswordEpic: flow(customer.resetPassword, repository.resetPassword),
  resendTavoOtpEpic: flow(customer.resendTavoOtp, repository.resendTavoOtp),
  requestTavoOtpEpic: flow(customer.requestTavoOtp, repository.requestTavoOtp),
  validateTavoOtpEpic: flow(customer.validateTavoOtp, repository.validateTavoOtp),
  requestForgotPasswordTavoOtpEpic: flow(customer.requestForgotPasswordOtp, repository.requestForgotPasswordTavoOtp),
  requestNewPasswordTavoOtpEpic: flow(customer.requestNewPasswordOtp, repository.requestNewPasswordTavoOtp),
  getOtpCountDownEpic: flow(customer.getOtpCountDown, repository.getOtpCountDownConfig),
  countryCodeEpic: flow(customer.countryCode, repository.countryCode, dropWhileBusy),

  orderListingEpic: listFlow(customer.getOrderListing, async ({ currentPage, pageSize, queryOrder }) => {
    const page = await repository.orderListing(currentPage, pageSize, queryOrder);
    return { ...page, items: page.items?.map(withVariants) };
  }),
  orderListingRefundsEpic: listFlow(customer.getOrderListingRefunds, ({ currentPage, pageSize }) =>
    repository.orderListingRefunds(currentPage, pageSize),
  ),
  getOrderByIdEpic: flow(customer.getOrderById, async ({ orderId, email }) =>
    withVariants(await repository.orderDetail(orderId, email)),
  ),
  trackOrderEpic: flow(customer.trackOrder, async ({ orderNumber, email }) => {
    const order = await repository.orderDetailWithIncrementId(orderNumber, email);
    return withVariants(verifyOrderOwner(order, orderNumber, email));
  }),
  getOrderGroupsStatusEpic: flow(customer.getOrderGroupsStatus, repository.getOrderGroupsStatus),
  orderReturnRefundEpic: flow(customer.putOrderReturnRefund, repository.orderReturnRefund, dropWhileBusy),
  addConfirmationPaymentEpic: flow(customer.addConfirmationPayment, confirmTransfer, { change: "once" }),
  deleteAccountEpic: flow(customer.deleteAccount, repository.deleteAccount, { change: "once" }),
  getLoyaltyPointEpic: flow(customer.getLoyaltyPoint, repository.getLoyaltyPoint),

  unLinkGoPayEpic: flow(customer.unLinkGoPay, repository.unLinkGoPay, {
    // The code that stood for the link counts no more.
    before: () => void new StorageGateway().clear(MEMORY_GATEWAY.GOPAY_AUTHCODE).catch(() => {}),
    change: "once",
    followUps: [getPayAccount],
  }),
  unLinkOvoEpic: flow(customer.unLinkOvo, repository.unLinkOvo, { change: "once", followUps: [getPayAccount] }),
};
