import { useEffect, useState } from "react";
import { Keyboard, Platform } from "react-native";

const isAndroid = Platform.OS === "android";

/**
 * How much of the window Android's keyboard covers above the system's own keys. The shop is drawn behind both, and its
 * window keeps its size: what stands at the lower edge has to make room itself. iOS and browsers have means of their own.
 */
export function useKeyboardHeight(): number {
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
