import { recordCall } from "./recordCall";

/** Facebook's and Google's own sessions on this device, which end with the shop's. */
export const socialLogin = {
  facebookLogOut: async (): Promise<void> => recordCall("socialLogin", "facebookLogOut"),
  googleSignOut: async (): Promise<void> => recordCall("socialLogin", "googleSignOut"),
};
