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

export function Touchable({ style, pressedOpacity = 0.6, accessibilityRole = "button", ...rest }: TouchableProps) {
  const isWeb = Platform.OS === "web";
  const hitAreaStyle = isWeb && rest.hitSlop ? createHitAreaStyle(rest.hitSlop) : undefined;
  // In browsers, the space bar only activates buttons. On switches, radio buttons and tabs, it would scroll the page.
  const onKeyDown = isWeb && accessibilityRole !== "button" ? clickOnSpace : undefined;
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      onKeyDown={onKeyDown}
      {...rest}
      style={({ pressed }) => [style, hitAreaStyle, pressed && { opacity: pressedOpacity }]}
    />
  );
}

/**
 * Browsers don't support `hitSlop`. Instead, `public/index.html` enlarges the touchable area by the values in
 * `--reach`.
 */
function createHitAreaStyle(hitSlop: NonNullable<PressableProps["hitSlop"]>) {
  const { top = 0, right = 0, bottom = 0, left = 0 } = typeof hitSlop === "number" ? toInsets(hitSlop) : hitSlop;
  return { "--reach": `${-top}px ${-right}px ${-bottom}px ${-left}px` } as ViewStyle;
}

const toInsets = (size: number) => ({ top: size, right: size, bottom: size, left: size });

const clickOnSpace: PressableProps["onKeyDown"] = (event) => {
  if (event.nativeEvent.key !== " ") return;
  event.preventDefault();
  (event.currentTarget as unknown as HTMLElement).click();
};
