import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useSessionId } from "../../../data/useSessionId";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { StringKey } from "../../../theme/appString";
import { useSignedIn } from "../base/useSignedIn";

/** The search shows the text `notice` above its fields. */
export function useRedirectGuestsToOrderSearch(isRedirectNeeded = true, notice?: StringKey) {
  const isSessionKnown = useSessionId() !== undefined;
  const isSignedIn = useSignedIn();
  const isGuest = isSessionKnown && !isSignedIn;
  useFocusEffect(
    useCallback(() => {
      if (isGuest && isRedirectNeeded) NavigationController.replace(Routes.TrackOrders, { notice });
    }, [isGuest, isRedirectNeeded, notice]),
  );
}
