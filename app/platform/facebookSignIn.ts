import { recordUnsentCall } from "./recordedCalls";

export type FacebookProfile = { email?: string; name?: string };

export type FacebookSignIn = {
  isConnected: boolean;
  /** Returns `undefined` if the shopper cancels. */
  signIn(permissions: readonly string[]): Promise<{ accessToken: string } | undefined>;
  /** `fields` is a list such as "email, name". */
  fetchProfile(fields: string): Promise<FacebookProfile>;
  signOut(): Promise<void>;
};

export const facebookSignIn: FacebookSignIn = {
  isConnected: false,
  signIn: async () => undefined,
  fetchProfile: async () => ({}),
  signOut: async () => recordUnsentCall("facebookSignIn", "signOut"),
};
