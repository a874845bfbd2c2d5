import { recordCall } from "./recordCall";

export type FacebookProfile = { email?: string; name?: string };
export type GoogleUser = { id?: string; email?: string; givenName?: string; familyName?: string; name?: string };

/** What a network's own sign-in gives. Nothing when the shopper has cancelled it, or when it can't be had here. */
export type SocialLoginResult<User = unknown> = { accessToken: string; user?: User } | undefined;

/**
 * Facebook's and Google's own sign-in on this device. Their packages need the shop's keys: without them every sign-in
 * counts as cancelled.
 */
export const socialLogin = {
  logInWithFacebook: async (permissions: readonly string[]): Promise<SocialLoginResult> => {
    recordCall("socialLogin", "facebook", permissions);
    return undefined;
  },
  fetchFacebookProfile: async (fields: string): Promise<FacebookProfile> => {
    recordCall("socialLogin", "facebookProfile", fields);
    return {};
  },
  logInWithGoogle: async (webClientId: string): Promise<SocialLoginResult<GoogleUser>> => {
    recordCall("socialLogin", "google", webClientId);
    return undefined;
  },
  logOutOfFacebook: async (): Promise<void> => recordCall("socialLogin", "facebookLogOut"),
  logOutOfGoogle: async (): Promise<void> => recordCall("socialLogin", "googleSignOut"),
};
