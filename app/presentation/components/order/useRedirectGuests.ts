import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useSessionId } from "../../../data/useSessionId";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../base/useSignedIn";

/** Guests see an order by its number and e-mail address alone: a page that can't show them one leads there. */
export function useRedirectGuests(isMembersOnly = true) {
  const isKnown = useSessionId() !== undefined;
  const isSignedIn = useSignedIn();
  const isGuest = isKnown && !isSignedIn;
  useFocusEffect(
    useCallback(() => {
      if (isGuest && isMembersOnly) NavigationController.replace(Routes.TrackOrders);
    }, [isGuest, isMembersOnly]),
  );
}
