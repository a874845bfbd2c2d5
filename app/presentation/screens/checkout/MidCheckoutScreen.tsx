import { type ReactNode, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { NavigationController } from "../../../gateway/NavigationController";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { SendButton } from "../../components/form/SendButton";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { LoginTab } from "../../components/member/LoginTab";
import { emailProblem } from "../../components/member/signInChecks";
import { useSignIn } from "../../components/member/useSignIn";

/** Lets a guest sign in on the way to the checkout, or go on without. */
export function MidCheckoutScreen() {
  const [isGuest, setGuest] = useState(false);
  const signIn = useSignIn(() => NavigationController.replace(Routes.Checkout));
  const form = useShopForm({
    values: { email: "" },
    checks: { email: emailProblem },
    send: ({ email }) => NavigationController.navigate(Routes.Checkout, { guestEmail: email.toLowerCase() }),
  });
  useEffect(() => GTMGateway.sendV2ScreenViewEvent("CheckoutLoginScreen"), []);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.screen} contentContainerStyle={styles.content}>
      <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Large} fontWeight="600">
        {getString("methodCheckout")}
      </TextPrimary>
      <Choice
        title={getString("signIn")}
        note={getString("shopFaster")}
        isOpen={!isGuest}
        onOpen={() => setGuest(false)}
      >
        <LoginTab isBusy={signIn.isBusy} onPress={signIn.start} />
      </Choice>
      <Choice
        title={getString("checkoutAsGuest")}
        note={getString("makeAccountLater")}
        isOpen={isGuest}
        onOpen={() => setGuest(true)}
      >
        <TextField form={form} name="email" kind="email" label={getString("email")} maxLength={320} />
        <TextPrimary color={appColor.Hex.Hex777777}>{getString("textGuide")}</TextPrimary>
        <SendButton form={form} title={getString("continueGuest").toUpperCase()} marginTop={16} />
      </Choice>
    </ScrollView>
  );
}

type ChoiceProps = { title: string; note: string; isOpen: boolean; onOpen: () => void; children: ReactNode };

const Choice = ({ title, note, isOpen, onOpen, children }: ChoiceProps) => (
  <View style={[styles.choice, isOpen && styles.open]}>
    <Touchable accessibilityRole="radio" aria-checked={isOpen} style={styles.head} onPress={onOpen}>
      <View style={[styles.circle, isOpen && styles.open]}>{isOpen && <View style={styles.dot} />}</View>
      <View>
        <TextPrimary fontWeight="600">{title}</TextPrimary>
        <TextPrimary color={appColor.Hex.Hex777777}>{note}</TextPrimary>
      </View>
    </Touchable>
    <View style={isOpen ? styles.form : styles.closed}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { padding: 16, gap: 16, paddingBottom: 64 },
  choice: { borderWidth: 1, borderColor: appColor.Hex.HexD4D5D9, borderRadius: 12 },
  open: { borderColor: appColor.Black },
  head: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    alignItems: "center",
    justifyContent: "center",
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: appColor.Black },
  form: { alignItems: "center", gap: 8, paddingBottom: 24 },
  closed: { display: "none" },
});
