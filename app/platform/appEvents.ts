import { DeviceEventEmitter } from "react-native";

/**
 * Events for parts of the application that do not know each other. "toggleMenuFocus": the tab bar's home button was
 * pressed. "paymentFailed": an order could not be paid or a wallet not be linked, for the reason that is told.
 * "linkFailed": nobody could tell where a link leads. "chatFailed": customer service can't be reached. "mergeFailed":
 * what a guest had chosen didn't get into the member's cart. "sessionExpired": the back end has signed the member out.
 * "walletLinked": the member is back from linking a wallet.
 */
export type AppEvent =
  "toggleMenuFocus" | "walletLinked" | "paymentFailed" | "linkFailed" | "chatFailed" | "mergeFailed" | "sessionExpired";

export const appEvents = {
  emit: (name: AppEvent, reason?: string): void => DeviceEventEmitter.emit(name, reason),
  on(name: AppEvent, report: (reason?: string) => void): () => void {
    const subscription = DeviceEventEmitter.addListener(name, report);
    return () => subscription.remove();
  },
};
