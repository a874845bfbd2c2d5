import { DeviceEventEmitter } from "react-native";

export type AppEvent =
  /** The shopper has tapped the home button of the tab bar. */
  | "homeTabTap"
  /** The member has linked a wallet and is back in the application. */
  | "walletLinked"
  /** A request has failed, and no open screen shows the error message. */
  | "failure"
  /** The shopper has sent a new request, so the last error message can disappear. */
  | "retry"
  | "reconnection"
  /** The name of an option, such as a colour, was looked up by its id, but not found. */
  | "unknownOption";

export const appEvents = {
  emit: (name: AppEvent, message?: string): void => DeviceEventEmitter.emit(name, message),
  on(name: AppEvent, listener: (message?: string) => void): () => void {
    const subscription = DeviceEventEmitter.addListener(name, listener);
    return () => subscription.remove();
  },
};
