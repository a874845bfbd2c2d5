import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/** Hears that the shopper has left the page. A phone that builds its window anew takes all pages away, and nobody leaves. */
export function useLeaving(leave: () => void): void {
  const navigation = useNavigation();
  const isLeft = useRef(false);
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        isLeft.current = true;
      }),
    [navigation],
  );
  const follow = useEffectEvent(leave);
  useEffect(
    () => () => {
      if (isLeft.current) follow();
    },
    [],
  );
}
