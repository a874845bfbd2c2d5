import { useEffect, useEffectEvent } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { appEvents } from "../platform/appEvents";

/** Doesn't retry a request that the back end has rejected, because the second attempt would fail, too. */
export function useRetryOnReconnect(error: APIError | undefined, retry: () => void): void {
  const retryIfConnectionFailed = useEffectEvent(() => {
    if (error && isOutcomeUnknown(error)) retry();
  });
  useEffect(() => appEvents.on("reconnection", () => retryIfConnectionFailed()), []);
}
