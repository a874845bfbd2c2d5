import { type Ref, useId } from "react";
import {
  type HostInstance,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { getStrayTapGuardProps } from "./strayTaps";

export type TouchableProps = Omit<PressableProps, "style"> & {
  ref?: Ref<HostInstance>;
  style?: StyleProp<ViewStyle>;
  pressedOpacity?: number;
  /**
   * Ignores a tap shortly after another element was tapped on the same spot. Set this for buttons that order, pay, spend
   * points, add, remove or return products, choose an address, change the profile, or sign the member out.
   */
  ignoresStrayTaps?: boolean;
};

export function Touchable(props: TouchableProps) {
  const { style, pressedOpacity = 0.6, accessibilityRole = "button", ignoresStrayTaps, onPress, ...rest } = props;
  const id = useId();
  const isWeb = Platform.OS === "web";
  const hitAreaStyle = isWeb && rest.hitSlop ? createHitAreaStyle(rest.hitSlop) : undefined;
  // In browsers, the space bar only activates buttons. On switches, radio buttons and tabs, it would scroll the page.
  const onKeyDown = isWeb && accessibilityRole !== "button" ? clickOnSpace : undefined;
  // On phones, `Pressable` also calls `onPress` if the button was disabled while the finger was down.
  const enabledOnPress = rest.disabled ? undefined : onPress;
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      onKeyDown={onKeyDown}
      {...rest}
      onPress={enabledOnPress}
      {...(ignoresStrayTaps && getStrayTapGuardProps(id, enabledOnPress))}
      // In browsers, a tap on a disabled button counts for the view below it, unless `pointerEvents` is set.
      style={({ pressed }) => [
        style,
        hitAreaStyle,
        pressed && { opacity: pressedOpacity },
        ignoresStrayTaps && { pointerEvents: "auto" },
      ]}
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
