import { DeviceEventEmitter } from "react-native";

/**
 * Events for parts of the application that do not know each other. "toggleMenuFocus": the tab bar's home button was
 * pressed. "paymentCancelled": the shopper came back from a payment page without paying.
 */
export type AppEvent = "toggleMenuFocus" | "paymentCancelled";

export const appEvents = {
  emit: (name: AppEvent): void => DeviceEventEmitter.emit(name),
  on(name: AppEvent, report: () => void): () => void {
    const subscription = DeviceEventEmitter.addListener(name, report);
    return () => subscription.remove();
  },
};
