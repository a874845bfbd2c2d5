import { recordUnsentCall } from "./recordedCalls";

export type FacebookProfile = { email?: string; name?: string };
export type GoogleUser = { id?: string; email?: string; givenName?: string; familyName?: string; name?: string };

export type SocialLoginResult<User = unknown> = { accessToken: string; user?: User } | undefined;

/** Every sign-in counts as cancelled until the packages of Facebook and Google are installed with the shop's keys. */
export const socialLogin = {
  logInWithFacebook: async (permissions: readonly string[]): Promise<SocialLoginResult> => {
    recordUnsentCall("socialLogin", "facebook", permissions);
    return undefined;
  },
  fetchFacebookProfile: async (fields: string): Promise<FacebookProfile> => {
    recordUnsentCall("socialLogin", "facebookProfile", fields);
    return {};
  },
  logInWithGoogle: async (webClientId: string): Promise<SocialLoginResult<GoogleUser>> => {
    recordUnsentCall("socialLogin", "google", webClientId);
    return undefined;
  },
  logOutOfFacebook: async (): Promise<void> => recordUnsentCall("socialLogin", "facebookLogOut"),
  logOutOfGoogle: async (): Promise<void> => recordUnsentCall("socialLogin", "googleSignOut"),
};
