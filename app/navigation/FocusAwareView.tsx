import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { focus, type SavedFocus } from "../platform/focus";
import { getInertProps } from "../presentation/components/base/getInertProps";
import { IsScreenInFrontContext } from "../presentation/components/base/IsScreenInFrontContext";

type Props = Pick<ViewProps, "role" | "style"> & { children: ReactNode };

/** A part of a page, which neither keyboard nor screen reader reach while another page or tab is in front of it. */
export function FocusAwareView({ children, ...view }: Props) {
  const isInFront = useIsFocused();
  return (
    <View {...getInertProps(!isInFront)} {...view}>
      <IsScreenInFrontContext value={isInFront}>{children}</IsScreenInFrontContext>
    </View>
  );
}

/** The focus follows the page that comes to the front, and finds its place when the shopper comes back. */
export function useRestoreFocus(): void {
  const isInFront = useIsFocused();
  const place = useRef<SavedFocus>({});
  useEffect(() => (isInFront ? focus.moveToScreen(place.current) : undefined), [isInFront]);
}
