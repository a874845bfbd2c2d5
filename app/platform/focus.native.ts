import { AccessibilityInfo } from "react-native";
import type { Focus } from "./focus";

const doNothing = () => {};

export const focus: Focus = {
  isTabKeyInUse: () => false,
  moveToScreen: () => doNothing,
  moveToMessage(message) {
    // React Native creates a new view only after the current task.
    if (message) setTimeout(AccessibilityInfo.sendAccessibilityEvent, 0, message, "focus");
  },
  moveToLayer: doNothing,
  createRestorer: () => doNothing,
  trapInLayer: () => doNothing,
  moveToFirstButton: doNothing,
  skipCoveredElements: () => doNothing,
};
