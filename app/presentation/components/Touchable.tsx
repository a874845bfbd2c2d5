import type { Ref } from "react";
import {
  type HostInstance,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";

export type TouchableProps = Omit<PressableProps, "style"> & {
  ref?: Ref<HostInstance>;
  style?: StyleProp<ViewStyle>;
  pressedOpacity?: number;
};

/** Whatever can be pressed: a button for screen reader and keyboard, which dims while it is touched. */
export function Touchable({ style, pressedOpacity = 0.6, accessibilityRole = "button", ...rest }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      onKeyDown={Platform.OS === "web" && accessibilityRole !== "button" ? pressBySpace : undefined}
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    />
  );
}

/** By itself the space bar presses buttons only: at a switch, a choice or a tab it would scroll the page. */
const pressBySpace: PressableProps["onKeyDown"] = (event) => {
  if (event.nativeEvent.key !== " ") return;
  event.preventDefault();
  (event.currentTarget as unknown as HTMLElement).click();
};
