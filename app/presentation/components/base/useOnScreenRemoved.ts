import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/**
 * Calls `onRemoved` after navigation has removed this screen, but not if Android only recreates the window.
 * `wasInFront` is false if another screen covered this one.
 */
export function useOnScreenRemoved(onRemoved: (wasInFront: boolean) => void): void {
  const navigation = useNavigation();
  const removal = useRef<{ wasInFront: boolean }>(undefined);
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        removal.current = { wasInFront: navigation.isFocused() };
      }),
    [navigation],
  );
  const callOnRemoved = useEffectEvent(onRemoved);
  useEffect(
    () => () => {
      if (removal.current) callOnRemoved(removal.current.wasInFront);
    },
    [],
  );
}
