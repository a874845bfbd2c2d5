import { useEffect } from "react";
import { useSend } from "../../../data/useSend";
import { EMPTY_PHONE } from "../../../domain/member/phoneNumber";
import { toSignInIdentity } from "../../../domain/member/phoneNumberFormats";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { requestForgotPasswordOtp } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { PhoneField } from "../../components/form/PhoneField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { useShopForm } from "../../components/form/useShopForm";
import { SignInStepLayout } from "./SignInStepLayout";

const MIN_PHONE_DIGITS = 6;

export function ForgotPasswordScreen() {
  useEffect(() => GTMGateway.sendScreenViewEvent("ForgotPasswordScreen"), []);

  const { send, isBusy } = useSend(requestForgotPasswordOtp, {
    success() {
      const { phone } = form.getValues();
      NavigationController.navigate(Routes.VerifyOTP, {
        typeVerify: "ForgotPasswordScreen",
        phoneNumber: phone.number,
        phoneCountryCode: phone.dialCode,
        message: getString("mansukkanKode") + toSignInIdentity(phone),
      });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const form = useShopForm({
    values: { phone: EMPTY_PHONE },
    checks: { phone: ({ number }) => (number.length >= MIN_PHONE_DIGITS ? undefined : getString("phoneError")) },
    send: ({ phone }) => send({ identity: toSignInIdentity(phone) }),
    isBusy,
  });

  return (
    <SignInStepLayout instructions={getString("mansukkanNomor")}>
      <PhoneField form={form} name="phone" marginTop={24} />
      <SubmitButton form={form} title={getString("sendOTP").toUpperCase()} marginTop={32} />
    </SignInStepLayout>
  );
}
