import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

/**
 * Calls `onRemoved` after navigation has removed this screen, but not if Android only recreates the window.
 * `wasInFront` is false if another screen covered this one.
 */
export function useOnScreenRemoved(onRemoved: (wasInFront: boolean) => void): void {
  const navigation = useNavigation();
  const callOnRemoved = useEffectEvent(onRemoved);
  useEffect(() => {
    let removal: { wasInFront: boolean } | undefined;
    const stopListening = navigation.addListener("beforeRemove", () => {
      removal = { wasInFront: navigation.isFocused() };
    });
    return () => {
      stopListening();
      if (removal) callOnRemoved(removal.wasInFront);
    };
  }, [navigation]);
}
