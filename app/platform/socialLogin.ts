import { recordServiceCall } from "./recordServiceCall";

export type FacebookProfile = { email?: string; name?: string };
export type GoogleUser = { id?: string; email?: string; givenName?: string; familyName?: string; name?: string };

export type SocialLoginResult<User = unknown> = { accessToken: string; user?: User } | undefined;

/** Every sign-in counts as cancelled until the packages of Facebook and Google are installed with the shop's keys. */
export const socialLogin = {
  logInWithFacebook: async (permissions: readonly string[]): Promise<SocialLoginResult> => {
    recordServiceCall("socialLogin", "facebook", permissions);
    return undefined;
  },
  fetchFacebookProfile: async (fields: string): Promise<FacebookProfile> => {
    recordServiceCall("socialLogin", "facebookProfile", fields);
    return {};
  },
  logInWithGoogle: async (webClientId: string): Promise<SocialLoginResult<GoogleUser>> => {
    recordServiceCall("socialLogin", "google", webClientId);
    return undefined;
  },
  logOutOfFacebook: async (): Promise<void> => recordServiceCall("socialLogin", "facebookLogOut"),
  logOutOfGoogle: async (): Promise<void> => recordServiceCall("socialLogin", "googleSignOut"),
};
