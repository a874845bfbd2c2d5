import { useEffect, useRef } from "react";
import type { HostInstance } from "react-native";
import { focus } from "../../../platform/focus";
import { Heading } from "../base/Heading";
import type { TextPrimaryProps } from "../base/TextPrimary";

/** For a result that the shopper has waited for, such as the outcome of an order. Screen readers read it at once. */
export function AutoFocusHeading(props: TextPrimaryProps) {
  const heading = useRef<HostInstance>(null);
  useEffect(() => focus.moveToMessage(heading.current), []);
  return <Heading accessibilityLiveRegion="polite" {...props} ref={heading} />;
}
