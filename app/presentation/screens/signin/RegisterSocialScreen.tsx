import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import { useSend } from "../../../data/useSend";
import { EMPTY_PHONE } from "../../../domain/member/phoneNumber";
import { createNewTavoCustomer } from "../../../domain/member/profileFormValues";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { facebookSignIn } from "../../../platform/facebookSignIn";
import { getRandomBytes } from "../../../platform/getRandomBytes";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { registerTavoCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FormColumn } from "../../components/form/FormColumn";
import { FormScrollView } from "../../components/form/FormScrollView";
import { GenderField } from "../../components/form/GenderField";
import { ModalDatePicker } from "../../components/form/ModalDatePicker";
import { PhoneField } from "../../components/form/PhoneField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { ConsentField } from "../../components/member/ConsentField";
import {
  getConsentError,
  getEmailError,
  getNameLengthError,
  getPhoneError,
} from "../../components/member/memberFieldErrors";

const PROFILE_FIELDS = "email, name, hometown, birthday, gender, first_name, last_name";

const PASSWORD_CHARACTERS = "abcdefghijklmnopqrstuvwxyz0123456789";

/** The back end requires a password even from members who sign in with a social network. */
function generatePassword(): string {
  const characters = Array.from(getRandomBytes(8), (value) => PASSWORD_CHARACTERS[value % PASSWORD_CHARACTERS.length]);
  // The suffix guarantees a digit and a capital letter.
  return `${characters.join("")}1A`;
}

/** Registers a shopper after the first sign-in with a social network. */
export function RegisterSocialScreen({ route: { params } }: ScreenProps<"RegisterSocialProfile">) {
  const { typeSocial, accessToken, googleUserInfo, appleInfo, onSignedIn } = params;
  const googleUser = googleUserInfo?.user;
  const { givenName, familyName } = appleInfo?.fullName ?? {};

  const registration = useSend(registerTavoCustomer, {
    success(_response, { tavo_customer: { mobile_number, mobile_country_code } }) {
      NavigationController.navigate(Routes.VerifyOTP, {
        typeVerify: "RegisterSocialScreen",
        accessToken,
        param: { activation_request: { mobile_number, mobile_country_code }, type: typeSocial },
        onSignedIn,
        phoneNumber: mobile_number,
        phoneCountryCode: mobile_country_code,
      });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });

  const form = useShopForm({
    values: {
      email: googleUser?.email ?? appleInfo?.email ?? "",
      name: googleUser?.name ?? [givenName, familyName].filter(Boolean).join(" "),
      phone: EMPTY_PHONE,
      birthDate: "",
      gender: undefined as number | undefined,
      consent: false,
    },
    checks: { email: getEmailError, name: getNameLengthError, phone: getPhoneError, consent: getConsentError },
    optional: ["birthDate", "gender"],
    send(values) {
      const { store, code_value, ref_value } = MemoryGateway.get("utm_params") ?? {};
      registration.send({
        tavo_customer: {
          ...createNewTavoCustomer(values, generatePassword()),
          store_value: store,
          code_value,
          ref_value,
        },
      });
    },
    isBusy: registration.isBusy,
  });

  const prefillProfile = useEffectEvent(async () => {
    GTMGateway.sendScreenViewEvent("RegisterSocialScreen");
    if (typeSocial !== "facebook") return;
    const { email = "", name = "" } = await facebookSignIn.fetchProfile(PROFILE_FIELDS);
    const typed = form.getValues();
    if (!typed.email) form.setValue("email", email);
    if (!typed.name) form.setValue("name", name);
  });
  useEffect(() => {
    // If the profile can't be loaded, the shopper types the e-mail address and the name.
    prefillProfile().catch(() => {});
  }, []);

  return (
    <FormScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <FormColumn>
        <TextField form={form} name="email" kind="email" label={getString("email")} />
        <TextField form={form} name="name" kind="name" label={getString("name")} maxLength={40} marginTop={16} />
        <PhoneField form={form} name="phone" marginTop={16} />
        <ModalDatePicker form={form} name="birthDate" marginTop={16} />
        <GenderField form={form} name="gender" marginTop={20} />
        <ConsentField form={form} name="consent" />
        <SubmitButton form={form} title={getString("register").toUpperCase()} marginTop={28} />
      </FormColumn>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingTop: 24, paddingBottom: 100 },
});
