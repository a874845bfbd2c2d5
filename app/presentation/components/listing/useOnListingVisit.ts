import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { MemoryGateway } from "../../../gateway/MemoryGateway";

export const keepListingOnReturn = () => MemoryGateway.set(MEMORY_GATEWAY.BRAND_POPULAR_CLICK, false);
export const refreshListingOnReturn = () => MemoryGateway.set(MEMORY_GATEWAY.BRAND_POPULAR_CLICK, true);

/**
 * Calls `onOpen` when the screen opens, and `onReturn` when the shopper comes back from any screen except a product.
 */
export function useOnListingVisit(onOpen: () => void, onReturn: () => void) {
  const hasOpened = useRef(false);
  const handleFocus = useEffectEvent(() => {
    const keepsListing = MemoryGateway.get(MEMORY_GATEWAY.BRAND_POPULAR_CLICK) !== true;
    refreshListingOnReturn();
    if (!hasOpened.current) onOpen();
    else if (!keepsListing) onReturn();
    hasOpened.current = true;
  });
  useFocusEffect(useCallback(() => handleFocus(), []));
}
