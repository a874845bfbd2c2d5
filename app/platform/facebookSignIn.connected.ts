/*
 * Signs shoppers in through Facebook's SDK, which keeps the current access token. `fetchProfile`
 * relies on that token, so it needs an earlier `signIn`.
 */
import { AccessToken, GraphRequest, GraphRequestManager, LoginManager } from "react-native-fbsdk-next";
import type { FacebookProfile, FacebookSignIn } from "./facebookSignIn";

export const facebookSignIn: FacebookSignIn = {
  isConnected: true,
  async signIn(permissions) {
    // Otherwise, Facebook would sign in the last user again. If this fails, the shopper can still sign in.
    await facebookSignIn.signOut().catch(() => {});
    const { isCancelled } = await LoginManager.logInWithPermissions([...permissions]);
    if (isCancelled) return undefined;
    const token = await AccessToken.getCurrentAccessToken();
    return { accessToken: token?.accessToken ?? "" };
  },
  // Wraps the request's callback in a promise. A missing profile becomes an empty object.
  fetchProfile: (fields) =>
    new Promise<FacebookProfile>((resolve, reject) => {
      const request = new GraphRequest("/me", { parameters: { fields: { string: fields } } }, (error, profile) =>
        error ? reject(error) : resolve(profile ?? {}),
      );
      new GraphRequestManager().addRequest(request).start();
    }),
  // `async` turns an exception from `logOut` into a rejection, so the `catch` in `signIn` handles
  // it too.
  signOut: async () => LoginManager.logOut(),
};
