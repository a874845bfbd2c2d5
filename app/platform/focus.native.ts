import { AccessibilityInfo } from "react-native";
import type { Focus } from "./focus";

const doNothing = () => {};

export const focus: Focus = {
  isTabKeyInUse: () => false,
  moveToScreen: () => doNothing,
  moveToMessage(message) {
    if (message) AccessibilityInfo.sendAccessibilityEvent(message, "focus");
  },
  moveToLayer: doNothing,
  createRestorer: () => doNothing,
  trapInLayer: () => doNothing,
  moveToFirstButton: doNothing,
  skipCoveredElements: () => doNothing,
};
