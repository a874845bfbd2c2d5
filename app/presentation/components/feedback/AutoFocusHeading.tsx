import { useEffect, useRef } from "react";
import type { HostInstance } from "react-native";
import { focus } from "../../../platform/focus";
import { Heading } from "../base/Heading";
import type { TextPrimaryProps } from "../base/TextPrimary";

/** A heading that screen readers announce at once, for example the outcome of an order. */
export function AutoFocusHeading(props: TextPrimaryProps) {
  const heading = useRef<HostInstance>(null);
  useEffect(() => focus.moveToMessage(heading.current), []);
  return <Heading accessibilityLiveRegion="polite" {...props} ref={heading} />;
}
