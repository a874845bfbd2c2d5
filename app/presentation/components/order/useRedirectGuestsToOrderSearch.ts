import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useSessionId } from "../../../data/useSessionId";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../base/useSignedIn";

export function useRedirectGuestsToOrderSearch(isRedirectNeeded = true) {
  const isSessionKnown = useSessionId() !== undefined;
  const isSignedIn = useSignedIn();
  const isGuest = isSessionKnown && !isSignedIn;
  useFocusEffect(
    useCallback(() => {
      if (isGuest && isRedirectNeeded) NavigationController.replace(Routes.TrackOrders);
    }, [isGuest, isRedirectNeeded]),
  );
}
