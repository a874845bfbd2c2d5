import { useEffect, useEffectEvent } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { appEvents } from "../platform/appEvents";

/** Only retries a request that got no response. If the back end has rejected the request, it would do so again. */
export function useRetryOnReconnect(error: APIError | undefined, retry: () => void): void {
  const retryIfConnectionFailed = useEffectEvent(() => {
    if (error && isOutcomeUnknown(error)) retry();
  });
  useEffect(() => appEvents.on("reconnection", () => retryIfConnectionFailed()), []);
}
