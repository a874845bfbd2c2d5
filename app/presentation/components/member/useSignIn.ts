import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { LOGIN_TYPE, SOCIAL_LOGIN_FB } from "../../../config/memberConstants";
import { useSend } from "../../../data/useSend";
import type { SocialCredentials } from "../../../domain/member/accountRecords";
import { getAppConfig } from "../../../gateway/AppConfig";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { reportSignInEvent, reportSignInSuccess, saveSignInAttempt } from "../../../integrations/signInReports";
import { type AppleUser, appleSignIn } from "../../../platform/appleSignIn";
import { facebookSignIn } from "../../../platform/facebookSignIn";
import { type GoogleUser, googleSignIn } from "../../../platform/googleSignIn";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { loginSocial, signIn } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";

export type SignInKind = (typeof LOGIN_TYPE)[keyof typeof LOGIN_TYPE];

/** `start` signs in with a password, Facebook, Google or Apple. `onSignedIn` receives the message to show. */
export function useSignIn(onSignedIn: (greeting: string) => void) {
  const navigation = useNavigation();
  const googleUser = useRef<GoogleUser>(undefined);
  const appleUser = useRef<AppleUser>(undefined);

  const completeSignIn = (greeting: string) => {
    reportSignInSuccess();
    onSignedIn(greeting);
  };
  const passwordSignIn = useSend(signIn, {
    success: ({ message }) => completeSignIn(message ?? ""),
    error: ({ message }) => {
      reportSignInEvent("failed_login");
      DropDownHolder.showErrorAlert(message);
    },
  });
  const completeSocialSignIn = (socialNetwork: string) =>
    completeSignIn(`${getString("signInSocialSuccess")} ${socialNetwork.toUpperCase()}.`);
  const socialSignIn = useSend(loginSocial, {
    success: (_token, { type }) => completeSocialSignIn(type),
    error: ({ message, reasons, status }, login) => {
      reportSignInEvent("failed_login");
      const isNewMember = reasons?.includes("unknownAccount") || status === 401;
      if (!isNewMember) DropDownHolder.showErrorAlert(message);
      else if (navigation.isFocused()) openRegistration(login);
    },
  });

  const openRegistration = ({ type, accessToken }: SocialCredentials) => {
    const user = type === "google" ? googleUser.current : undefined;
    NavigationController.navigate(Routes.RegisterSocialProfile, {
      typeSocial: type,
      // A function, so that the navigation state doesn't contain the token.
      accessToken: () => accessToken,
      googleUserInfo: user && { user },
      appleInfo: type === "apple" ? appleUser.current : undefined,
      onSignedIn: () => completeSocialSignIn(type),
    });
  };

  const showUnavailable = (network: string) =>
    DropDownHolder.showErrorAlert(getString("signInSocialUnavailable", { network }));
  const signInWithFacebook = async () => {
    if (!facebookSignIn.isConnected) return showUnavailable("Facebook");
    const { PERMISSIONS_PUBLIC_PROFILE, PERMISSIONS_EMAIL } = SOCIAL_LOGIN_FB;
    const result = await facebookSignIn.signIn([PERMISSIONS_PUBLIC_PROFILE, PERMISSIONS_EMAIL]);
    if (!result) return;
    saveSignInAttempt("Facebook");
    socialSignIn.send({ accessToken: result.accessToken, type: "facebook" });
  };
  const signInWithGoogle = async () => {
    if (!googleSignIn.isConnected) return showUnavailable("Google");
    const result = await googleSignIn.signIn(getAppConfig().googleClientId);
    if (!result) return;
    googleUser.current = result.user;
    saveSignInAttempt("Google");
    socialSignIn.send({ accessToken: result.accessToken, type: "google" });
  };

  // After a double tap, `useSend` ignores the second tap. Otherwise, iOS could show Apple's sheet twice.
  const appleSheet = useSend(appleSignIn.signIn, {
    success(result) {
      if (!result) return;
      const { identityToken, authorizationCode, user } = result;
      appleUser.current = user;
      saveSignInAttempt("Apple");
      socialSignIn.send({ accessToken: identityToken, type: "apple", authorizationCode });
    },
  });

  const isBusy = passwordSignIn.isBusy || socialSignIn.isBusy;
  return {
    isBusy,
    start(kind: SignInKind, username = "", password = "") {
      if (kind === LOGIN_TYPE.SOCIAL_LOGIN_FB) {
        signInWithFacebook().catch((error: APIError) => DropDownHolder.showErrorAlert(error.message));
      } else if (kind === LOGIN_TYPE.SOCIAL_LOGIN_GG) {
        // Ignore the error. The shopper has cancelled the sign-in, or Google isn't available on this device.
        signInWithGoogle().catch(() => {});
      } else if (kind === LOGIN_TYPE.SOCIAL_LOGIN_APPLE) {
        if (!isBusy) appleSheet.send();
      } else {
        saveSignInAttempt("User", username);
        passwordSignIn.send({ username, password });
      }
    },
  };
}
