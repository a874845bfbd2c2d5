import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

/** Calls `onRemoved` after navigation has removed this screen. `wasInFront` is false if another screen covered it. */
export function useOnScreenRemoved(onRemoved: (wasInFront: boolean) => void): void {
  const navigation = useNavigation();
  const callOnRemoved = useEffectEvent(onRemoved);
  useEffect(() => {
    // Stays undefined if Android only recreates the window.
    let wasInFront: boolean | undefined;
    const stopListening = navigation.addListener("beforeRemove", () => {
      wasInFront = navigation.isFocused();
    });
    return () => {
      stopListening();
      if (wasInFront !== undefined) callOnRemoved(wasInFront);
    };
  }, [navigation]);
}
