import { useEffect, useState } from "react";
import type { Position } from "../../../platform/position";
import { LocationHelper } from "../../../routing/LocationHelper";

/** Where the shopper is, once the device has told. The page never waits for it. */
export function usePosition(isWanted: boolean): Position | undefined {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    let isLeft = false;
    if (isWanted) {
      void LocationHelper.requestPosition().then((found) => {
        if (!isLeft) setPosition(found);
      });
    }
    return () => {
      isLeft = true;
    };
  }, [isWanted]);
  return position;
}
