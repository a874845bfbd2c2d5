import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { DEFAUT_PREFIX } from "../../../config/memberConstants";
import { useSend } from "../../../data/useSend";
import { identityOf } from "../../../domain/member/phoneIdentity";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { requestForgotPasswordOtp } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FieldScroll } from "../../components/form/FieldScroll";
import { FormColumn } from "../../components/form/FormColumn";
import { PhoneField } from "../../components/form/PhoneField";
import { SendButton } from "../../components/form/SendButton";
import { useShopForm } from "../../components/form/useShopForm";

/** Sends a code to the phone of a member who has forgotten the password. */
export function ForgotPasswordScreen() {
  useEffect(() => GTMGateway.sendScreenViewEvent("ForgotPasswordScreen"), []);

  const { send, isBusy } = useSend(requestForgotPasswordOtp, {
    success(_answer, { identity }) {
      const { phone } = form.getValues();
      NavigationController.navigate(Routes.VerifyOTP, {
        typeVerify: "ForgotPasswordScreen",
        phoneNumber: phone.number,
        phoneCountryCode: phone.dialCode,
        message: `${getString("mansukkanKode")}${identity}`,
      });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const form = useShopForm({
    values: { phone: { dialCode: DEFAUT_PREFIX as string, number: "" } },
    checks: { phone: ({ number }) => (number.length > 5 ? undefined : getString("phoneError")) },
    send: ({ phone }) => send({ identity: identityOf(phone) }),
    isBusy,
  });

  return (
    <FieldScroll style={styles.screen} contentContainerStyle={styles.content}>
      <FormColumn>
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="300" style={styles.text}>
          {getString("mansukkanNomor")}
        </TextPrimary>
        <PhoneField form={form} name="phone" marginTop={24} />
        <SendButton form={form} title={getString("sendOTP").toUpperCase()} marginTop={32} />
      </FormColumn>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingVertical: 40 },
  text: { textAlign: "center" },
});
