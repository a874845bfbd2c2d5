import { recordUnsentCall } from "./recordedCalls";

/** The names are `null` if the account has none. */
export type GoogleUser = {
  id?: string;
  email?: string;
  givenName?: string | null;
  familyName?: string | null;
  name?: string | null;
};

export type GoogleSignIn = {
  isConnected: boolean;
  /** Returns `undefined` if the shopper cancels. */
  signIn(webClientId: string): Promise<{ accessToken: string; user: GoogleUser } | undefined>;
  signOut(webClientId: string): Promise<void>;
};

export const googleSignIn: GoogleSignIn = {
  isConnected: false,
  signIn: async () => undefined,
  signOut: async () => recordUnsentCall("googleSignIn", "signOut"),
};
