import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/**
 * Calls `leave` after navigation has removed this screen. `wasInFront` is false if it was below another screen, so that the
 * shopper didn't close it. A phone that recreates its window removes all screens too, but without calling `leave`.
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
