import { useEffect, useState } from "react";
import type { Position } from "../../../platform/position";
import { LocationHelper } from "../../../routing/LocationHelper";

/** Undefined until the device has returned the position, or if the shopper doesn't allow it. */
export function useShopperPosition(isEnabled: boolean): Position | undefined {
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
