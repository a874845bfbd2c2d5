// What a one-time password is asked for: how its message is sent, what proves it, and where it leads.

import { sendRequest } from "../../../data/sendRequest";
import type { TavoCustomer } from "../../../domain/member/accountRecords";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { createOtpRequest, toSignInIdentity } from "../../../domain/member/phoneNumberFormats";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { reportSignInEvent, reportSignInSuccess, saveSignInAttempt } from "../../../integrations/signInReports";
import { NavigationController } from "../../../routing/NavigationController";
import { navigateAfterSignIn } from "../../../routing/navigateAfterSignIn";
import { type RouteParamList, Routes } from "../../../routing/Routes";
import {
  activateSocial,
  activateTavoCustomer,
  loginSocial,
  requestForgotPasswordOtp,
  requestTavoOtp,
  resendTavoOtp,
  signIn,
  validateTavoOtp,
} from "../../../state/customer";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

type CodeRequest = RouteParamList["VerifyOTP"];
type Purpose = CodeRequest["typeVerify"];
type For<Name extends Purpose> = Extract<CodeRequest, { typeVerify: Name }>;

type CodeFlow<Params> = {
  /** The first message is sent by this screen, not by the one that opened it. */
  beginsHere?: boolean;
  /** Asks for a message, the first as well as any further one: all go to the same number. */
  sendCode: (params: Params) => Promise<unknown>;
  /** Rejects a wrong code, and does what the right one allows. */
  check: (params: Params, code: string) => Promise<unknown>;
  goOn: (params: Params, code: string) => void;
};

const phoneOf = ({ phoneCountryCode, phoneNumber }: CodeRequest) => ({
  dialCode: phoneCountryCode,
  number: phoneNumber,
});

/** A code that has done its work isn't asked for again, and whoever registers once more would hear of a taken address. */
export const activated = new WeakSet<TavoCustomer>();

async function activate(tavoCustomer: TavoCustomer, activation_code: string, loginType = "") {
  if (activated.has(tavoCustomer)) return;
  const { mobile_country_code, mobile_number, email_address } = tavoCustomer;
  const { utm_source, utm_medium, utm_campaign, store } = MemoryGateway.get("utm_params") ?? {};
  await sendRequest(activateTavoCustomer, {
    activation_request: { activation_code, mobile_number, mobile_country_code },
    tavo_customer: tavoCustomer,
    utm_source,
    utm_medium,
    utm_campaign,
    store,
  });
  activated.add(tavoCustomer);
  reportSignInEvent("verification_process");
  AppsflyerGateway.sendRegistrationEvent(loginType, email_address, mobile_number, mobile_country_code);
}

const flows: { [Name in Purpose]: CodeFlow<For<Name>> } = {
  AuthenScreen: {
    sendCode: (params) => sendRequest(resendTavoOtp, createOtpRequest(phoneOf(params))),
    async check({ newMember, loginType }, code) {
      const tavoCustomer = newMember();
      const { email_address: username, password = "" } = tavoCustomer;
      saveSignInAttempt("User", username);
      const activation = activate(tavoCustomer, code, loginType);
      await activation.catch(() => {});
      // Who can sign in is a member: the browser may have sent the code twice, and heard only the second one refused.
      const session = await sendRequest(signIn, { username, password }).catch(() => activation);
      if (!session) return;
      reportSignInSuccess();
      DropDownHolder.showSuccessAlert(session.message);
    },
    goOn({ origin, newMember, openSignIn }) {
      if (CustomerHelper.isSignedIn()) navigateAfterSignIn(origin);
      else openSignIn(newMember());
    },
  },
  RegisterSocialScreen: {
    sendCode: ({ param: { activation_request: phone } }) =>
      sendRequest(resendTavoOtp, {
        otp_request: { mobile_country_code: phone.mobile_country_code, mobile_number: phone.mobile_number },
      }),
    async check({ param, accessToken }, activation_code) {
      const login = { type: param.type, accessToken: accessToken() };
      const activation_request = { ...param.activation_request, activation_code };
      await sendRequest(activateSocial, { ...param, ...login, activation_request }).catch((error) =>
        sendRequest(loginSocial, login).catch(() => Promise.reject(error)),
      );
    },
    goOn({ onSignedIn }) {
      NavigationController.closeRoute(Routes.RegisterSocialProfile);
      onSignedIn();
    },
  },
  ForgotPasswordScreen: {
    sendCode: (params) => sendRequest(requestForgotPasswordOtp, { identity: toSignInIdentity(phoneOf(params)) }),
    // The back end judges the code together with the new password.
    check: async () => {},
    goOn: ({ phoneNumber, phoneCountryCode, typeVerify }, code) =>
      NavigationController.navigate(Routes.ResetPassword, {
        phoneNumber,
        phoneCountryCode,
        typeVerify,
        otpCode: () => code,
      }),
  },
  UpdateProfileScreen: {
    beginsHere: true,
    sendCode: (params) => sendRequest(requestTavoOtp, createOtpRequest(phoneOnFile(params))),
    check: (params, code) => sendRequest(validateTavoOtp, createOtpRequest(phoneOnFile(params), code)),
    goOn({ onVerified }) {
      NavigationController.goBack();
      onVerified();
    },
  },
  ChangePassword: {
    beginsHere: true,
    sendCode: (params) => sendRequest(requestTavoOtp, createOtpRequest(phoneOf(params))),
    check: (params, code) => sendRequest(validateTavoOtp, createOtpRequest(phoneOf(params), code)),
    goOn: ({ phoneNumber, phoneCountryCode, typeVerify }) =>
      NavigationController.navigate(Routes.ResetPassword, { phoneNumber, phoneCountryCode, typeVerify }),
  },
};

/** A member without a number on file proves the new one. */
const phoneOnFile = (params: For<"UpdateProfileScreen">) =>
  params.mobile_number_current
    ? { dialCode: params.dialCodeCurrent, number: params.mobile_number_current }
    : phoneOf(params);

/** The flow for which a code was asked. */
export const codeFlowOf = ({ typeVerify }: CodeRequest) => flows[typeVerify] as CodeFlow<CodeRequest>;
