import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { focus, type SavedFocus } from "../platform/focus";
import { getInertProps } from "../presentation/components/base/getInertProps";
import { IsScreenInFrontContext } from "../presentation/components/base/IsScreenInFrontContext";

type Props = Pick<ViewProps, "role" | "style"> & { children: ReactNode };

/** A part of a screen that the keyboard and screen readers can't reach while another screen or tab is in front. */
export function FocusAwareView({ children, ...view }: Props) {
  const isInFront = useIsFocused();
  return (
    <View {...getInertProps(!isInFront)} {...view}>
      <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>
    </View>
  );
}

/**
 * Moves the keyboard focus to a screen that opens. If the shopper returns to the screen, the element that had the focus
 * gets it back.
 */
export function useRestoreFocus(): void {
  const isInFront = useIsFocused();
  const savedFocus = useRef<SavedFocus>({});
  useEffect(() => (isInFront ? focus.moveToScreen(savedFocus.current) : undefined), [isInFront]);
}
