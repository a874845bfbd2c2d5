import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { MemoryGateway } from "../../../gateway/MemoryGateway";

const SHOULD_REFRESH = MEMORY_GATEWAY.BRAND_POPULAR_CLICK;

/**
 * Skips the next `onReturn`, for a shopper who opens a product or the filters and comes back to the same listing. There is
 * only one flag for all listings: if the shopper opens another listing first, that one resets the flag.
 */
export const keepListingOnNextReturn = () => MemoryGateway.set(SHOULD_REFRESH, false);
export const refreshListingOnReturn = () => MemoryGateway.set(SHOULD_REFRESH, true);

/**
 * Calls `onOpen` when the listing opens, and `onReturn` when the shopper comes back to it from another screen, unless
 * that screen has called `keepListingOnNextReturn`.
 */
export function useOnListingVisit(onOpen: () => void, onReturn: () => void) {
  const hasOpened = useRef(false);
  const handleFocus = useEffectEvent(() => {
    const shouldRefresh = MemoryGateway.get(SHOULD_REFRESH);
    // `keepListingOnNextReturn` skips only one `onReturn`, so allow the next one.
    refreshListingOnReturn();
    if (!hasOpened.current) onOpen();
    else if (shouldRefresh) onReturn();
    hasOpened.current = true;
  });
  useFocusEffect(useCallback(() => handleFocus(), []));
}
