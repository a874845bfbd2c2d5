import { DeviceEventEmitter } from "react-native";

/**
 * Events for parts of the application that do not know each other. "toggleMenuFocus": the tab bar's home button was
 * pressed. "walletLinked": the member is back from linking a wallet. "failure": the shopper must hear the reason, though
 * no screen waits for it. "retry": the shopper has sent something, and is done with the last failure. "reconnection":
 * the device had lost its connection, and has one again.
 */
export type AppEvent = "toggleMenuFocus" | "walletLinked" | "failure" | "retry" | "reconnection";

export const appEvents = {
  emit: (name: AppEvent, reason?: string): void => DeviceEventEmitter.emit(name, reason),
  on(name: AppEvent, listener: (reason?: string) => void): () => void {
    const subscription = DeviceEventEmitter.addListener(name, listener);
    return () => subscription.remove();
  },
};
