import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useLayoutEffect } from "react";
import { useSend } from "../../../data/useSend";
import { toMobileNumber } from "../../../domain/member/phoneNumberFormats";
import { getResponseMessage } from "../../../gateway/parseResponse";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../../../gateway/requestOutcome";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { changeTavoPassword, requestNewPasswordOtp } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { PasswordField } from "../../components/form/PasswordField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { useShopForm } from "../../components/form/useShopForm";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { getPasswordError } from "../../components/member/memberFieldErrors";
import { SignInStepLayout } from "./SignInStepLayout";

/** Who tries again without an answer would only hear that the code, or the old password, is wrong. */
const showError = (error: APIError) =>
  DropDownHolder.showErrorAlert(isOutcomeUnknown(error) ? getString("passwordOutcomeUnknown") : error.message);

/** Back to where the shopper was asked to sign in: that can be the page of an order. */
function leaveSignIn() {
  NavigationController.closeRoute(Routes.Authen);
  // The checkout has a form of its own, and a link leads here without any.
  NavigationController.closeRoute(Routes.ForgotPassword);
}

/** Takes a new password, from a member who knows the old one or has proved the phone number. */
export function ResetPasswordScreen({ route: { params }, navigation }: ScreenProps<"ResetPassword">) {
  const { typeVerify, phoneNumber, phoneCountryCode, otpCode = () => "" } = params;
  const isChange = typeVerify === "ChangePassword";
  useEffect(() => GTMGateway.sendScreenViewEvent("ResetPasswordScreen"), []);
  // The code below has done its work: the way back leads to where it was asked for.
  const goBack = useCallback(() => {
    NavigationController.navigate(isChange ? Routes.UpdateProfile : Routes.ForgotPassword);
    return true;
  }, [isChange]);
  useLayoutEffect(() => {
    navigation.setOptions({
      title: getString(isChange ? "changePasswordTitle" : "resetPassword"),
      headerLeft: () => <AppHeaderBackImage onPress={goBack} />,
    });
  }, [navigation, isChange, goBack]);
  useFocusEffect(useCallback(() => backButton.onPress(goBack), [goBack]));

  const finish = (response: unknown) => {
    DropDownHolder.showSuccessAlert(getResponseMessage(response) || getString("passwordChangeSuccessful"));
    if (isChange) NavigationController.popToTop();
    else leaveSignIn();
  };
  const change = useSend(changeTavoPassword, { success: finish, error: showError });
  const reset = useSend(requestNewPasswordOtp, {
    success: finish,
    error(error) {
      showError(error);
      // The code that was typed before counts no more, or never did: another one is asked for from the start.
      if (Number(error.code) === -1) leaveSignIn();
    },
  });

  const form = useShopForm({
    values: { old: "", next: "", repeated: "" },
    optional: isChange ? [] : ["old"],
    checks: {
      next: getPasswordError,
      repeated: (text, { next }) => (text === next ? undefined : getString("passwordNotMatch")),
    },
    send({ old, next }) {
      if (isChange) {
        change.send({ tavo_customer: { old_password: old, password: next, password_confirmation: next } });
        return;
      }
      const mobileNumber = toMobileNumber({ dialCode: phoneCountryCode, number: phoneNumber });
      reset.send({ newPassword: { mobileNumber, otpCode: otpCode(), password: next } });
    },
    isBusy: change.isBusy || reset.isBusy,
  });

  return (
    <SignInStepLayout instructions={isChange ? undefined : getString("enterYourNewPassword")}>
      {isChange && <PasswordField form={form} name="old" label={getString("oldPassword")} />}
      <PasswordField
        form={form}
        name="next"
        isNew
        label={getString(isChange ? "inputChangePassword" : "inputPassword")}
        marginTop={24}
      />
      <PasswordField
        form={form}
        name="repeated"
        isNew
        label={getString(isChange ? "inputChangePasswordConfirm" : "inputPasswordConfirm")}
        marginTop={24}
      />
      <SubmitButton form={form} title={getString(isChange ? "save" : "changePassword").toUpperCase()} marginTop={40} />
    </SignInStepLayout>
  );
}
