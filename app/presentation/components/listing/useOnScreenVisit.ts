import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { MemoryGateway } from "../../../gateway/MemoryGateway";

/** Calls the one when the screen opens, the other when the shopper comes back, unless it is from one of its products. */
export function useOnScreenVisit(onOpen: () => void, onReturn: () => void) {
  const isOpen = useRef(false);
  const focus = useEffectEvent(() => {
    // A product's card takes the mark away.
    const isFromProduct = MemoryGateway.get(MEMORY_GATEWAY.BRAND_POPULAR_CLICK) !== true;
    MemoryGateway.set(MEMORY_GATEWAY.BRAND_POPULAR_CLICK, true);
    if (!isOpen.current) onOpen();
    else if (!isFromProduct) onReturn();
    isOpen.current = true;
  });
  useFocusEffect(useCallback(() => focus(), []));
}
