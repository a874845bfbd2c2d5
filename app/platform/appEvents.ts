import { DeviceEventEmitter } from "react-native";

/** Events for parts of the screen that do not know each other. "toggleMenuFocus": the tab bar's home button was pressed. */
export type AppEvent = "toggleMenuFocus";

export const appEvents = {
  emit: (name: AppEvent): void => DeviceEventEmitter.emit(name),
  on(name: AppEvent, report: () => void): () => void {
    const subscription = DeviceEventEmitter.addListener(name, report);
    return () => subscription.remove();
  },
};
