import { useEffect, useEffectEvent } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { appEvents } from "../platform/appEvents";

/** Asks again, once a lost connection is back, for what that has kept away. */
export function useReconnection(error: APIError | undefined, askAgain: () => void): void {
  const follow = useEffectEvent(() => {
    if (error && isOutcomeUnknown(error)) askAgain();
  });
  useEffect(() => appEvents.on("reconnection", () => follow()), []);
}
