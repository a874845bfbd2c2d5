import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
  AppleAuthenticationScope,
  signInAsync,
} from "expo-apple-authentication";
import { StyleSheet } from "react-native";
import type { AppleSignIn } from "./appleSignIn";

/** Reads the e-mail address from a JSON Web Token. Only the back end checks its signature. */
function getTokenEmail(token: string): string | undefined {
  const [, payload = ""] = token.split(".");
  const bytes = atob(payload.replaceAll("-", "+").replaceAll("_", "/"));
  const json = new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
  return JSON.parse(json).email;
}

export const appleSignIn: AppleSignIn = {
  Button: ({ onPress }) => (
    <AppleAuthenticationButton
      // Unlike "sign in" and "sign up", this title fits both forms.
      buttonType={AppleAuthenticationButtonType.CONTINUE}
      buttonStyle={AppleAuthenticationButtonStyle.BLACK}
      style={styles.button}
      onPress={onPress}
    />
  ),
  async signIn() {
    try {
      const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
      const credential = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
      const { identityToken, authorizationCode, email, fullName } = credential;
      if (!identityToken || !authorizationCode) return undefined;
      return { identityToken, authorizationCode, user: { email: email ?? getTokenEmail(identityToken), fullName } };
    } catch {
      // Treat every error as a cancelled sign-in. On a phone without an Apple account, iOS asks the shopper to add one. If
      // the shopper closes that message, iOS only reports an unknown error.
      return undefined;
    }
  },
};

const styles = StyleSheet.create({
  // Apple's button is invisible without a size. On tablets, it would be too wide for its text. In the checkout, it would
  // touch the text above without a margin.
  button: { height: 40, width: "100%", maxWidth: 375, alignSelf: "center", marginTop: 16 },
});
