import { AccessibilityInfo } from "react-native";
import type { Focus } from "./focus";

const nothing = () => {};

export const focus: Focus = {
  isByTab: () => false,
  visitPage: () => nothing,
  leadTo: (news) => void (news && AccessibilityInfo.sendAccessibilityEvent(news, "focus")),
  enterLayer: nothing,
  keepPlace: () => nothing,
  coverPage: () => nothing,
  handOver: nothing,
  coverSiblings: () => nothing,
};
