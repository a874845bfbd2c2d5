import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/**
 * Calls `onRemoved` after navigation has removed this screen. `wasInFront` is false if another screen covered it.
 * `onRemoved` isn't called if the screen is only unmounted, for example because Android recreates the application's
 * window.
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
