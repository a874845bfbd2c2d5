import { useEffect, useState } from "react";
import { Keyboard, Platform } from "react-native";

const isAndroid = Platform.OS === "android";

/**
 * Returns the height of Android's keyboard above the navigation bar, or 0 on other systems. Android doesn't shrink the
 * window for the keyboard, so elements at the lower edge must move up by this height.
 */
export function useAndroidKeyboardHeight(): number {
  const [height, setHeight] = useState(() => (isAndroid && Keyboard.metrics()?.height) || 0);
  useEffect(() => {
    if (!isAndroid) return;
    const subscriptions = [
      Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener("keyboardDidHide", () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return height;
}
