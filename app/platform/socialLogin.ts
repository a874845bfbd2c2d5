import { recordCall } from "./recordCall";

export type FacebookProfile = { email?: string; name?: string };
export type GoogleUser = { id?: string; email?: string; givenName?: string; familyName?: string; name?: string };

/** What a network's own sign-in gives. Nothing when the shopper has cancelled it, or when it can't be had here. */
export type SocialSignIn<User = unknown> = { accessToken: string; user?: User } | undefined;

/**
 * Facebook's and Google's own sign-in on this device. Their packages need the shop's keys: without them every sign-in
 * counts as cancelled.
 */
export const socialLogin = {
  facebook: async (permissions: readonly string[]): Promise<SocialSignIn> => {
    recordCall("socialLogin", "facebook", permissions);
    return undefined;
  },
  facebookProfile: async (fields: string): Promise<FacebookProfile> => {
    recordCall("socialLogin", "facebookProfile", fields);
    return {};
  },
  google: async (webClientId: string): Promise<SocialSignIn<GoogleUser>> => {
    recordCall("socialLogin", "google", webClientId);
    return undefined;
  },
  facebookLogOut: async (): Promise<void> => recordCall("socialLogin", "facebookLogOut"),
  googleSignOut: async (): Promise<void> => recordCall("socialLogin", "googleSignOut"),
};
