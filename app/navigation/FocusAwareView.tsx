import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { focus, type SavedFocus } from "../platform/focus";
import { getInertProps } from "../presentation/components/base/getInertProps";
import { IsScreenInFrontContext } from "../presentation/components/base/IsScreenInFrontContext";

type Props = Pick<ViewProps, "role" | "style"> & { children: ReactNode };

/** The keyboard and screen readers can't reach this part of a screen while another screen or tab is in front. */
export function FocusAwareView({ children, ...view }: Props) {
  const isInFront = useIsFocused();
  return (
    <View {...getInertProps(!isInFront)} {...view}>
      <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>
    </View>
  );
}

/**
 * Moves the keyboard focus to a screen that comes to the front. A shopper who returns finds the focus at its old
 * position.
 */
export function useRestoreFocus(): void {
  const isInFront = useIsFocused();
  const savedFocus = useRef<SavedFocus>({});
  useEffect(() => (isInFront ? focus.moveToScreen(savedFocus.current) : undefined), [isInFront]);
}
