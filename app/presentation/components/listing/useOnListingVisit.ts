import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { MemoryGateway } from "../../../gateway/MemoryGateway";

const SHOULD_REFRESH = MEMORY_GATEWAY.BRAND_POPULAR_CLICK;

/** For a shopper who opens a product or the filters, and then comes back to the same listing. */
export const keepListingOnReturn = () => MemoryGateway.set(SHOULD_REFRESH, false);
export const refreshListingOnReturn = () => MemoryGateway.set(SHOULD_REFRESH, true);

/** Calls `onOpen` when the screen opens, and `onReturn` after other screens, unless `keepListingOnReturn` was called. */
export function useOnListingVisit(onOpen: () => void, onReturn: () => void) {
  const hasOpened = useRef(false);
  const handleFocus = useEffectEvent(() => {
    if (!hasOpened.current) onOpen();
    else if (MemoryGateway.get(SHOULD_REFRESH)) onReturn();
    hasOpened.current = true;
    // `keepListingOnReturn` is only valid for one return.
    refreshListingOnReturn();
  });
  useFocusEffect(useCallback(() => handleFocus(), []));
}
