import type { ComponentType } from "react";

/** Apple only sends the name at the first sign-in. */
export type AppleUser = {
  email?: string;
  fullName?: { givenName?: string | null; familyName?: string | null } | null;
};

export type AppleSignIn = {
  /** Apple's own button. Only connected builds have it. */
  Button?: ComponentType<{ onPress: () => void }>;
  /** Returns `undefined` if the shopper cancels. */
  signIn(): Promise<{ identityToken: string; authorizationCode: string; user: AppleUser } | undefined>;
};

export const appleSignIn: AppleSignIn = { signIn: async () => undefined };
