import type { Ref } from "react";
import { type HostInstance, Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";

export type TouchableProps = Omit<PressableProps, "style"> & {
  ref?: Ref<HostInstance>;
  style?: StyleProp<ViewStyle>;
  pressedOpacity?: number;
};

/** Whatever can be pressed: a button for screen reader and keyboard, which dims while it is touched. */
export function Touchable({ style, pressedOpacity = 0.6, ...rest }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    />
  );
}
