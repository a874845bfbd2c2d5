import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/**
 * Calls `onRemoved` after navigation has removed this screen. `wasInFront` is false if another screen covered it. A
 * phone that recreates its window removes all screens too, but without calling `onRemoved`.
 */
export function useOnScreenRemoved(onRemoved: (wasInFront: boolean) => void): void {
  const navigation = useNavigation();
  const removed = useRef<{ wasInFront: boolean }>(undefined);
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        removed.current = { wasInFront: navigation.isFocused() };
      }),
    [navigation],
  );
  const follow = useEffectEvent(onRemoved);
  useEffect(
    () => () => {
      if (removed.current) follow(removed.current.wasInFront);
    },
    [],
  );
}
