import { useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { Keyboard, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../config/memberConstants";
import type { TavoCustomer } from "../../../domain/member/accountRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { reportSignInEvent } from "../../../integrations/signInReports";
import { NavigationController } from "../../../routing/NavigationController";
import { navigateAfterSignIn } from "../../../routing/navigateAfterSignIn";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ScreenReaderTitle } from "../../components/header/ScreenReaderTitle";
import { LoginTab } from "../../components/member/LoginTab";
import { useSignIn } from "../../components/member/useSignIn";
import { RegisterTab } from "./RegisterTab";

type FormType = (typeof AUTHEN_TYPE)[keyof typeof AUTHEN_TYPE];

const FORM_TABS = [
  { form: AUTHEN_TYPE.LOGIN, title: getString("signIn").toUpperCase() },
  { form: AUTHEN_TYPE.REGISTER, title: getString("register").toUpperCase() },
];

export function AuthenticationScreen({ navigation, route: { params = {} } }: ScreenProps<"Authen">) {
  const [activeForm, setActiveForm] = useState<FormType>(
    params.type === AUTHEN_TYPE.LOGIN ? AUTHEN_TYPE.LOGIN : AUTHEN_TYPE.REGISTER,
  );
  const signIn = useSignIn((greeting) => {
    navigateAfterSignIn(params);
    DropDownHolder.showSuccessAlert(greeting);
  });

  // The tabs already show which form is open, so only screen readers need a title.
  const title = getString(activeForm === AUTHEN_TYPE.LOGIN ? "signIn" : "register");
  useLayoutEffect(() => navigation.setOptions({ title, headerTitle: ScreenReaderTitle }), [navigation, title]);

  const reportOpened = useEffectEvent(() => {
    InsiderGateway.isUserRegistering(true);
    // Send "LoginScreen" only when the screen opens, not when the shopper selects the sign-in form.
    if (activeForm === AUTHEN_TYPE.LOGIN) GTMGateway.sendV2ScreenViewEvent("LoginScreen");
    reportFormOpened(activeForm);
  });
  useEffect(() => reportOpened(), []);

  const showForm = (form: FormType) => {
    Keyboard.dismiss();
    setActiveForm(form);
    reportFormOpened(form);
  };

  const [newMember, setNewMember] = useState<TavoCustomer>();
  const openSignInForm = (member: TavoCustomer) => {
    NavigationController.returnTo(Routes.Authen, {});
    setNewMember(member);
    showForm(AUTHEN_TYPE.LOGIN);
    DropDownHolder.showSuccessAlert(getString("signInToNewAccount"));
  };

  return (
    <KeyboardAvoidingView
      style={styles.screen}
      behavior={Platform.OS === "ios" ? "padding" : undefined}
      keyboardVerticalOffset={100}
    >
      <View accessibilityRole="tablist" style={styles.tabs}>
        {FORM_TABS.map(({ form, title }) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={form === activeForm}
            style={[styles.tab, form === activeForm && styles.activeTab]}
            onPress={() => showForm(form)}
          >
            <TextPrimary
              fontSize={appDimension.Font.Medium}
              fontWeight="600"
              color={form === activeForm ? appColor.Black : appColor.Hex.Hex717272}
            >
              {title}
            </TextPrimary>
          </Touchable>
        ))}
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {/* Both forms stay mounted, so that they keep their values when the shopper switches tabs. */}
        <View style={activeForm !== AUTHEN_TYPE.LOGIN && styles.hidden}>
          <LoginTab key={newMember?.email_address} member={newMember} isBusy={signIn.isBusy} onPress={signIn.start} />
        </View>
        <View style={activeForm === AUTHEN_TYPE.LOGIN && styles.hidden}>
          <RegisterTab origin={params} onSocialSignIn={signIn.start} openSignInForm={openSignInForm} />
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

function reportFormOpened(form: FormType) {
  if (form === AUTHEN_TYPE.REGISTER) GTMGateway.sendV2ScreenViewEvent("RegisterScreen");
  reportSignInEvent(form === AUTHEN_TYPE.LOGIN ? "login_page" : "registration_page");
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  tabs: { flexDirection: "row", minHeight: 36 },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", borderBottomWidth: 2, borderColor: appColor.White },
  activeTab: { borderColor: appColor.Black },
  content: { paddingTop: 24, paddingBottom: 64 },
  hidden: { display: "none" },
});
