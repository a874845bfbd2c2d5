import { MEMORY_GATEWAY, TokenType } from "../../config/storageKeys";
import type { Order } from "../../domain/order/orderRecords";
import { verifyOrderOwner } from "../../domain/order/verifyOrderOwner";
import { dispatch } from "../../gateway/dispatch";
import { createMissingDataError } from "../../gateway/parseResponse";
import { StorageGateway } from "../../gateway/StorageGateway";
import { getPayAccount } from "../../state/checkout";
import * as customer from "../../state/customer";
import { createEpic, createListEpic } from "../createEpic";
import { CustomerRepository } from "./CustomerRepository";
import { confirmTransfer } from "./confirmTransfer";
import { getProfileEpic } from "./getProfileEpic";
import { switchToMember } from "./switchToMember";
import { updateProfileEpic, updateTavoProfileEpic } from "./updateProfileEpic";

const repository = CustomerRepository.create();

function startSession(token: unknown): void {
  if (typeof token !== "string" || !token) throw createMissingDataError(token);
  switchToMember();
  // Don't wait until the token is saved. `StorageGateway` caches it, so the profile request can already use it.
  void new StorageGateway().saveString(TokenType.Customer, token);
  dispatch(customer.getProfile());
}

const signInOptions = { beforeSuccess: startSession };
const dropIfBusy = { whileBusy: "drop" } as const;
/** Otherwise, the unlinked wallet could still be chosen until the new balances arrive. */
const deleteKnownBalances = () => dispatch(getPayAccount.reset());

/** For each ordered variant, the back end also sends its parent product, which shoppers must not see. */
const removeParentProducts = (order: Order): Order => ({
  ...order,
  items: order.items?.filter(({ product_type }) => product_type === "simple"),
});

export const customerEpics = {
  signInEpic: createEpic(customer.signIn, repository.signIn, { beforeSuccess: ({ token }) => startSession(token) }),
  loginSocialEpic: createEpic(
    customer.loginSocial,
    async (login) => (await repository.loginSocial(login)).token,
    signInOptions,
  ),
  activateSocialEpic: createEpic(customer.activateSocial, repository.activateSocial, signInOptions),
  signInSocialEpic: createEpic(customer.signInSocial, repository.signInSocial, { ...signInOptions, ...dropIfBusy }),
  mapSocialEpic: createEpic(customer.mapSocial, repository.mapSocial, signInOptions),

  getProfileEpic,
  updateProfileEpic,
  updateTavoProfileEpic,
  changeTavoPasswordEpic: createEpic(customer.changeTavoPassword, repository.changeTavoPassword),

  registerTavoCustomerEpic: createEpic(customer.registerTavoCustomer, repository.registerTavoCustomer),
  activateTavoCustomerEpic: createEpic(customer.activateTavoCustomer, repository.activateTavoCustomer),
  registerSocialEpic: createEpic(customer.registerSocial, repository.registerSocialCustomer),
  createCustomerEpic: createEpic(
    customer.createCustomer,
    ({ customer: record, password }) => repository.createCustomer(record, password),
    dropIfBusy,
  ),

  sendOTPEpic: createEpic(customer.sendOTP, repository.sendOTP),
  validateOTPEpic: createEpic(customer.validateOTP, repository.validateOTP),
  resetPasswordEpic: createEpic(customer.resetPassword, repository.resetPassword),
  resendTavoOtpEpic: createEpic(customer.resendTavoOtp, repository.resendTavoOtp),
  requestTavoOtpEpic: createEpic(customer.requestTavoOtp, repository.requestTavoOtp),
  validateTavoOtpEpic: createEpic(customer.validateTavoOtp, repository.validateTavoOtp),
  requestForgotPasswordTavoOtpEpic: createEpic(
    customer.requestForgotPasswordOtp,
    repository.requestForgotPasswordTavoOtp,
  ),
  requestNewPasswordTavoOtpEpic: createEpic(customer.requestNewPasswordOtp, repository.requestNewPasswordTavoOtp),
  getOtpCountDownEpic: createEpic(customer.getOtpCountDown, repository.getOtpCountDownConfig),
  countryCodeEpic: createEpic(customer.countryCode, repository.countryCode, dropIfBusy),

  orderListingEpic: createListEpic(customer.getOrderListing, async ({ currentPage, pageSize, queryOrder }) => {
    const page = await repository.orderListing(currentPage, pageSize, queryOrder);
    return { ...page, items: page.items?.map(removeParentProducts) };
  }),
  orderListingRefundsEpic: createListEpic(customer.getOrderListingRefunds, ({ currentPage, pageSize }) =>
    repository.orderListingRefunds(currentPage, pageSize),
  ),
  getOrderByIdEpic: createEpic(customer.getOrderById, async ({ orderId, email }) =>
    removeParentProducts(await repository.orderDetail(orderId, email)),
  ),
  trackOrderEpic: createEpic(customer.trackOrder, async ({ orderNumber, email }) => {
    const order = await repository.orderDetailWithIncrementId(orderNumber, email);
    return removeParentProducts(verifyOrderOwner(order, orderNumber, email));
  }),
  getOrderGroupsStatusEpic: createEpic(customer.getOrderGroupsStatus, repository.getOrderGroupsStatus),
  orderReturnRefundEpic: createEpic(customer.putOrderReturnRefund, repository.orderReturnRefund, dropIfBusy),
  addConfirmationPaymentEpic: createEpic(customer.addConfirmationPayment, confirmTransfer, {
    unknownOutcome: "explain",
  }),
  deleteAccountEpic: createEpic(customer.deleteAccount, repository.deleteAccount, { unknownOutcome: "explain" }),
  getLoyaltyPointEpic: createEpic(customer.getLoyaltyPoint, repository.getLoyaltyPoint),

  unLinkGoPayEpic: createEpic(customer.unLinkGoPay, repository.unLinkGoPay, {
    beforeSuccess() {
      void new StorageGateway().clear(MEMORY_GATEWAY.GOPAY_AUTHCODE);
      deleteKnownBalances();
    },
    unknownOutcome: "explain",
    followUps: [getPayAccount],
  }),
  unLinkOvoEpic: createEpic(customer.unLinkOvo, repository.unLinkOvo, {
    beforeSuccess: deleteKnownBalances,
    unknownOutcome: "explain",
    followUps: [getPayAccount],
  }),
};
