/*
 * Offers two options, of which one is open: signing in, with a link to the registration, or giving
 * an e-mail address as a guest. Signing in replaces this screen with the checkout. The guest form
 * saves the address in the checkout choices first and then navigates, because the checkout
 * requires it from guests.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { reportSignInEvent } from "../../../integrations/signInReports";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useFormWidth, useWindowWidth } from "../../components/base/windowSize";
import { FormColumn } from "../../components/form/FormColumn";
import { FormScrollView } from "../../components/form/FormScrollView";
import { RadioMark } from "../../components/form/RadioMark";
import { SubmitButton } from "../../components/form/SubmitButton";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { LoginTab } from "../../components/member/LoginTab";
import { getEmailError } from "../../components/member/memberFieldErrors";
import { useSignIn } from "../../components/member/useSignIn";
import { useCheckoutChoices } from "./useCheckoutChoices";

/** Before the checkout, guests choose between signing in and ordering without an account. */
export function MidCheckoutScreen() {
  // The choices are undefined until they have been read. The two defaults turn this, and choices
  // without an address, into an empty text.
  const { email: savedEmail = "" } = useCheckoutChoices() ?? {};
  // A guest who has given an address before finds the guest option open. useState takes this value
  // from the first render only, so later changes of the saved address don't switch the option.
  const [isGuestOpen, setGuestOpen] = useState(savedEmail !== "");
  // Receives the function that opens the checkout, which the registration gets as well.
  const signIn = useSignIn(continueToCheckout);
  const form = useShopForm({
    values: { email: savedEmail },
    checks: { email: getEmailError },
    send({ email }) {
      reportSignInEvent("guest_login");
      updateCheckoutChoices({ email: email.toLowerCase() });
      NavigationController.navigate(Routes.Checkout);
    },
  });
  /** One option is always open. A tap on the open one closes it and opens the other. */
  const switchOption = () => {
    // Here, isGuestOpen still has the value from before the tap. The event is therefore reported
    // when the guest option opens, and not when it closes.
    if (!isGuestOpen) reportSignInEvent("guest_login_page");
    setGuestOpen(!isGuestOpen);
  };
  useEffect(() => GTMGateway.sendV2ScreenViewEvent("CheckoutLoginScreen"), []);
  // On narrow phones, the free width is shared by four margins: on both sides of the screen and of the forms in it.
  const freeWidth = useWindowWidth() - useFormWidth();
  // With a window of 360 and a form of 320, for example, 40 are free and each margin gets 10. With
  // a window of 420, a quarter would be 25, so the limit of 16 applies.
  const margin = Math.min(MAX_MARGIN, freeWidth / 4);
  return (
    <FormScrollView style={styles.screen} contentContainerStyle={[styles.content, { paddingHorizontal: margin }]}>
      <Heading>{getString("methodCheckout")}</Heading>
      <CheckoutOption
        title={getString("signIn")}
        note={getString("shopFaster")}
        isOpen={!isGuestOpen}
        onPress={switchOption}
      >
        <LoginTab isBusy={signIn.isBusy} containerStyle={styles.login} onPress={signIn.start} />
        <RegistrationLink />
      </CheckoutOption>
      <CheckoutOption
        title={getString("checkoutAsGuest")}
        note={getString("makeAccountLater")}
        isOpen={isGuestOpen}
        onPress={switchOption}
      >
        <FormColumn style={styles.guest}>
          <TextField form={form} name="email" kind="email" label={getString("email")} maxLength={320} />
          <TextPrimary color={appColor.Hex.Hex717272}>{getString("textGuide")}</TextPrimary>
          <SubmitButton form={form} title={getString("continueGuest").toUpperCase()} marginTop={16} />
        </FormColumn>
      </CheckoutOption>
    </FormScrollView>
  );
}

/**
 * The limit takes effect as soon as the free width is 64 or more, which is four times this value.
 */
const MAX_MARGIN = 16;

/**
 * Replaces the current screen, so going back from the checkout doesn't lead to the sign-in again.
 * The guest form uses navigate instead, which keeps this screen in the history.
 */
const continueToCheckout = () => NavigationController.replace(Routes.Checkout);
/**
 * The registration gets the next step as a callback, so it can go on to the checkout in the same
 * way as the sign-in.
 */
const openRegistrationScreen = () =>
  NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER, goToConfirmation: continueToCheckout });

/**
 * The link is a text nested in another text, so both flow and wrap as one sentence, while only the
 * inner part reacts to a tap.
 */
function RegistrationLink() {
  // The space at the end separates the question from the link, because JSX drops the line break
  // between them.
  const question = `${getString("dontHaveAccount")} `;
  return (
    <TextPrimary style={styles.register}>
      {question}
      <TextPrimary
        accessibilityRole="link"
        fontWeight="700"
        textDecorationLine="underline"
        onPress={openRegistrationScreen}
      >
        {getString("registerHere")}
      </TextPrimary>
    </TextPrimary>
  );
}

type CheckoutOptionProps = { title: string; note: string; isOpen: boolean; onPress: () => void; children: ReactNode };

/**
 * The children of a closed option stay mounted and are only hidden with display "none". What the
 * shopper has typed into a form is therefore still there after switching to the other option and
 * back.
 */
const CheckoutOption = ({ title, note, isOpen, onPress, children }: CheckoutOptionProps) => (
  <View style={[styles.option, isOpen && styles.open]}>
    <Touchable accessibilityRole="radio" aria-checked={isOpen} style={styles.head} onPress={onPress}>
      <RadioMark isChosen={isOpen} />
      <View style={styles.texts}>
        <TextPrimary fontWeight="600">{title}</TextPrimary>
        <TextPrimary color={appColor.Hex.Hex717272}>{note}</TextPrimary>
      </View>
    </Touchable>
    <View style={isOpen ? styles.form : styles.closed}>{children}</View>
  </View>
);

/**
 * In the content style, paddingBottom overrides paddingVertical at the bottom, so 64 are left
 * below the last option and 16 above the heading. An open option differs only in its border
 * colour, which leaves the size of the frame unchanged.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingVertical: 16, gap: 16, paddingBottom: 64 },
  option: { borderWidth: 1, borderColor: appColor.Hex.HexD4D5D9, borderRadius: 12 },
  open: { borderColor: appColor.Black },
  head: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  texts: { flexShrink: 1 },
  form: { alignItems: "center", gap: 8, paddingBottom: 24 },
  guest: { gap: 8 },
  // Move the form up, so that the guest option below it stays visible.
  login: { marginTop: -appDimension.Spacing.Large },
  register: { textAlign: "center", marginTop: appDimension.Spacing.Large },
  closed: { display: "none" },
});
