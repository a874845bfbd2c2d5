import { sendRequest } from "../../../data/sendRequest";
import { retryUntilAvailable } from "../../../data/unknownOutcome";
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

type VerifyOtpParams = RouteParamList["VerifyOTP"];
type OtpPurpose = VerifyOtpParams["typeVerify"];
type ParamsFor<Name extends OtpPurpose> = Extract<VerifyOtpParams, { typeVerify: Name }>;

type OtpFlow<Params> = {
  /** If true, the OTP screen requests the first code. Otherwise the previous screen has done so. */
  requestsCodeOnOpen?: boolean;
  requestCode: (params: Params) => Promise<unknown>;
  /** Rejects if the code is wrong. For new members, the same request activates the account. */
  verifyCode: (params: Params, code: string) => Promise<unknown>;
  proceed: (params: Params, code: string) => void;
};

const getPhoneNumber = ({ phoneCountryCode, phoneNumber }: VerifyOtpParams) => ({
  dialCode: phoneCountryCode,
  number: phoneNumber,
});

/** Contains the same objects that `RegisterTab` has sent. A copy of a member wouldn't be found. */
export const activatedMembers = new WeakSet<TavoCustomer>();

async function activateMember(member: TavoCustomer, activation_code: string, loginType: string) {
  const { mobile_country_code, mobile_number } = member;
  const { utm_source, utm_medium, utm_campaign, store } = MemoryGateway.get("utm_params") ?? {};
  await sendRequest(activateTavoCustomer, {
    activation_request: { activation_code, mobile_number, mobile_country_code },
    tavo_customer: member,
    utm_source,
    utm_medium,
    utm_campaign,
    store,
  });
  // If the following sign-in fails, the registration form opens the sign-in form instead of registering them again.
  activatedMembers.add(member);
  reportSignInEvent("verification_process");
  AppsflyerGateway.sendRegistrationEvent(loginType, member);
}

const otpFlows: { [Name in OtpPurpose]: OtpFlow<ParamsFor<Name>> } = {
  AuthenScreen: {
    requestCode: (params) => sendRequest(resendTavoOtp, createOtpRequest(getPhoneNumber(params))),
    async verifyCode({ newMember, loginType }, code) {
      const member = newMember();
      const { email_address: username, password = "" } = member;
      saveSignInAttempt("User", username);
      let activationError: unknown;
      await activateMember(member, code, loginType).catch((error) => {
        activationError = error;
      });
      // Try to sign in even after an error, because browsers may send the activation twice. The back end then rejects the
      // second one, although the member is active.
      const trySignIn = () => sendRequest(signIn, { username, password });
      const session = await retryUntilAvailable(trySignIn).catch(() => undefined);
      if (session) {
        reportSignInSuccess();
        DropDownHolder.showSuccessAlert(session.message);
      } else if (activationError) {
        throw activationError;
      }
      // If only the sign-in has failed, `proceed` opens the sign-in form.
    },
    proceed({ origin, newMember, openSignIn }) {
      if (CustomerHelper.isSignedIn()) navigateAfterSignIn(origin);
      else openSignIn(newMember());
    },
  },
  RegisterSocialScreen: {
    requestCode: (params) => sendRequest(resendTavoOtp, createOtpRequest(getPhoneNumber(params))),
    async verifyCode({ param, accessToken }, activation_code) {
      const login = { type: param.type, accessToken: accessToken() };
      const activation_request = { ...param.activation_request, activation_code };
      try {
        await sendRequest(activateSocial, { ...login, activation_request });
      } catch (activationError) {
        // The member may be active although the activation was rejected, so try to sign in.
        await sendRequest(loginSocial, login).catch(() => {
          throw activationError;
        });
      }
    },
    proceed({ onSignedIn }) {
      NavigationController.closeRoute(Routes.RegisterSocialProfile);
      onSignedIn();
    },
  },
  ForgotPasswordScreen: {
    requestCode: (params) =>
      sendRequest(requestForgotPasswordOtp, { identity: toSignInIdentity(getPhoneNumber(params)) }),
    // The back end checks the code later, together with the new password.
    verifyCode: async () => {},
    proceed: ({ phoneNumber, phoneCountryCode, typeVerify }, code) =>
      NavigationController.closeRoute(Routes.VerifyOTP, Routes.ResetPassword, {
        phoneNumber,
        phoneCountryCode,
        typeVerify,
        otpCode: () => code,
      }),
  },
  UpdateProfileScreen: {
    requestsCodeOnOpen: true,
    requestCode: (params) => sendRequest(requestTavoOtp, createOtpRequest(getPhoneToVerify(params))),
    verifyCode: (params, code) => sendRequest(validateTavoOtp, createOtpRequest(getPhoneToVerify(params), code)),
    proceed({ onVerified }) {
      // Save the profile before going back. Otherwise, the profile's screen would discard the changes.
      onVerified();
      NavigationController.goBack();
    },
  },
  ChangePassword: {
    requestsCodeOnOpen: true,
    requestCode: (params) => sendRequest(requestTavoOtp, createOtpRequest(getPhoneNumber(params))),
    verifyCode: (params, code) => sendRequest(validateTavoOtp, createOtpRequest(getPhoneNumber(params), code)),
    proceed: ({ phoneNumber, phoneCountryCode, typeVerify }) =>
      NavigationController.closeRoute(Routes.VerifyOTP, Routes.ResetPassword, {
        phoneNumber,
        phoneCountryCode,
        typeVerify,
      }),
  },
};

/** A member who changes the phone number must confirm this with the old number, if there is one. */
const getPhoneToVerify = (params: ParamsFor<"UpdateProfileScreen">) =>
  params.mobile_number_current
    ? { dialCode: params.dialCodeCurrent, number: params.mobile_number_current }
    : getPhoneNumber(params);

export const getOtpFlow = ({ typeVerify }: VerifyOtpParams) => otpFlows[typeVerify] as OtpFlow<VerifyOtpParams>;
