import { GoogleSignin } from "@react-native-google-signin/google-signin";
import type { GoogleSignIn } from "./googleSignIn";

const configure = (webClientId: string) => GoogleSignin.configure({ webClientId, offlineAccess: true });

export const googleSignIn: GoogleSignIn = {
  isConnected: true,
  async signIn(webClientId) {
    configure(webClientId);
    await GoogleSignin.hasPlayServices();
    // Otherwise, Google would choose the last account again. If this fails, the shopper can still sign in.
    await GoogleSignin.signOut().catch(() => {});
    const { type, data } = await GoogleSignin.signIn();
    if (type === "cancelled") return undefined;
    const { accessToken } = await GoogleSignin.getTokens();
    return { accessToken, user: data.user };
  },
  async signOut(webClientId) {
    // Without a configuration, for example after a restart, Google would remember the account.
    configure(webClientId);
    await GoogleSignin.signOut();
  },
};
