import { useEffect, useState } from "react";
import type { Position } from "../../../platform/position";
import { LocationHelper } from "../../../routing/LocationHelper";

/** Returns undefined until the position is known, or if the shopper doesn't share it. */
export function useShopperPosition(isEnabled = true): Position | undefined {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    let isUnmounted = false;
    if (isEnabled) {
      void LocationHelper.requestPosition().then((found) => {
        if (!isUnmounted) setPosition(found);
      });
    }
    return () => {
      isUnmounted = true;
    };
  }, [isEnabled]);
  return position;
}
