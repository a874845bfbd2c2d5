import { useEffect, useLayoutEffect } from "react";
import { useSend } from "../../../data/useSend";
import { toMobileNumber } from "../../../domain/member/phoneNumberFormats";
import { getResponseMessage } from "../../../gateway/parseResponse";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../../../gateway/requestOutcome";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { changeTavoPassword, requestNewPasswordOtp } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { PasswordField } from "../../components/form/PasswordField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { useShopForm } from "../../components/form/useShopForm";
import { getPasswordError } from "../../components/member/memberFieldErrors";
import { SignInStepLayout } from "./SignInStepLayout";

/** The back end's error code for a one-time password that is wrong or has expired. */
const INVALID_OTP_CODE = -1;

const showPasswordError = (error: APIError) =>
  DropDownHolder.showErrorAlert(isOutcomeUnknown(error) ? getString("passwordOutcomeUnknown") : error.message);

/** Returns to the screen that required the sign-in, for example an order. */
function closeSignInScreens() {
  NavigationController.closeRoute(Routes.Authen);
  // The checkout and links open this route without the sign-in screen, so close it separately.
  NavigationController.closeRoute(Routes.ForgotPassword);
}

/** Changes the password of a signed-in member, or replaces a forgotten one. */
export function ResetPasswordScreen({ route: { params }, navigation }: ScreenProps<"ResetPassword">) {
  const { typeVerify, phoneNumber, phoneCountryCode, otpCode = () => "" } = params;
  const isPasswordChange = typeVerify === "ChangePassword";
  useEffect(() => GTMGateway.sendScreenViewEvent("ResetPasswordScreen"), []);
  useLayoutEffect(() => {
    navigation.setOptions({ title: getString(isPasswordChange ? "changePasswordTitle" : "resetPassword") });
  }, [navigation, isPasswordChange]);

  const finish = (response: unknown) => {
    DropDownHolder.showSuccessAlert(getResponseMessage(response) || getString("passwordChangeSuccessful"));
    if (isPasswordChange) NavigationController.popToTop();
    else closeSignInScreens();
  };
  const passwordChange = useSend(changeTavoPassword, { success: finish, error: showPasswordError });
  const passwordReset = useSend(requestNewPasswordOtp, {
    success: finish,
    error(error) {
      showPasswordError(error);
      // Close the form, because the shopper has to request another one-time password.
      if (Number(error.code) === INVALID_OTP_CODE) closeSignInScreens();
    },
  });

  const form = useShopForm({
    values: { oldPassword: "", newPassword: "", repeatedPassword: "" },
    optional: isPasswordChange ? [] : ["oldPassword"],
    checks: {
      newPassword: getPasswordError,
      repeatedPassword: (text, { newPassword }) => (text === newPassword ? undefined : getString("passwordNotMatch")),
    },
    send({ oldPassword, newPassword }) {
      if (isPasswordChange) {
        passwordChange.send({
          tavo_customer: { old_password: oldPassword, password: newPassword, password_confirmation: newPassword },
        });
        return;
      }
      const mobileNumber = toMobileNumber({ dialCode: phoneCountryCode, number: phoneNumber });
      passwordReset.send({ newPassword: { mobileNumber, otpCode: otpCode(), password: newPassword } });
    },
    isBusy: passwordChange.isBusy || passwordReset.isBusy,
  });

  return (
    <SignInStepLayout instructions={isPasswordChange ? undefined : getString("enterYourNewPassword")}>
      {isPasswordChange && <PasswordField form={form} name="oldPassword" label={getString("oldPassword")} />}
      <PasswordField
        form={form}
        name="newPassword"
        isNew
        label={getString(isPasswordChange ? "inputChangePassword" : "inputPassword")}
        marginTop={24}
      />
      <PasswordField
        form={form}
        name="repeatedPassword"
        isNew
        label={getString(isPasswordChange ? "inputChangePasswordConfirm" : "inputPasswordConfirm")}
        marginTop={24}
      />
      <SubmitButton
        form={form}
        title={getString(isPasswordChange ? "save" : "changePassword").toUpperCase()}
        marginTop={40}
      />
    </SignInStepLayout>
  );
}
