import { useCallback, useRef, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";
import type { RequestDefinition } from "../state/feature";
import { sendScreenRequest } from "./epicMiddleware";
import type { RequestOutcome } from "./RequestScheduler";
import { REQUEST_CANCELLED } from "./sendRequest";
import { useAppDispatch } from "./store";
import { useLatestRef } from "./useLatestRef";
import { useUnmountedRef } from "./useUnmountedRef";

type SendOptions<Args extends unknown[], Result> = {
  /** Not called after the shopper has left the screen, so this callback may navigate. */
  success?: (result: Result, ...args: Args) => void;
  /**
   * Also called after the shopper has left the screen, so that a failed change doesn't go unnoticed. Must not navigate.
   */
  error?: (error: APIError, ...args: Args) => void;
  /** Set this if the request changes nothing. Then `error` isn't called after the shopper has left the screen. */
  isReadOnly?: boolean;
  /**
   * Set this if the screen sends the request without a tap. Then `send` also works while the same request is pending,
   * and earlier error messages stay visible.
   */
  isAutomatic?: boolean;
};

type SendState<Args extends unknown[]> = {
  /** The same function in every render. Ignores calls while a request with the same arguments is pending. */
  send: (...args: Args) => void;
  isBusy: boolean;
};

/**
 * Sends a change, and passes the outcome to `success` or `error`. `operation` is a request, or an async function that
 * takes several steps. Such a function never runs twice at the same time.
 *
 *     const { send, isBusy } = useSend(changePassword, { success: leave, error: showError });
 *     <BlackButton title={getString("save")} disabled={isBusy} onPress={() => send(passwords)} />
 */
export function useSend<Args extends unknown[], Payload, Result>(
  operation: RequestDefinition<Args, Payload, Result>,
  options?: SendOptions<Args, NoInfer<Result>>,
): SendState<Args>;
export function useSend<Args extends unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  options?: SendOptions<Args, NoInfer<Result>>,
): SendState<Args>;
export function useSend<Args extends unknown[], Result>(
  operation: RequestDefinition<Args, unknown, Result> | ((...args: Args) => Promise<Result>),
  options: SendOptions<Args, Result> = {},
): SendState<Args> {
  const dispatch = useAppDispatch();
  // Identifies this component in `RequestScheduler`.
  const [sender] = useState(() => ({}));
  const [pendingCount, setPendingCount] = useState(0);
  const pendingKeys = useRef(new Set<string>());
  const latest = useLatestRef({ operation, options });
  const isUnmounted = useUnmountedRef();

  const send = useCallback(
    async (...args: Args) => {
      const { operation, options } = latest.current;
      const { isReadOnly = false, isAutomatic } = options;
      const isRequest = "success" in operation;
      const key = isRequest ? JSON.stringify(args) : "";
      if (!isAutomatic && pendingKeys.current.has(key)) return;
      pendingKeys.current.add(key);
      // Hide the last error message. Otherwise it would still be visible after this attempt succeeds.
      if (options.error && !isAutomatic) appEvents.emit("retry");
      setPendingCount((count) => count + 1);
      const outcome = await (isRequest
        ? sendScreenRequest<Result>(dispatch, { request: operation(...args), sender, isReadOnly })
        : waitForOutcome(operation(...args)));
      pendingKeys.current.delete(key);
      const { success, error } = latest.current.options;
      const isMounted = !isUnmounted.current;
      if (isMounted) setPendingCount((count) => count - 1);
      if (outcome.status === "success" && isMounted) success?.(outcome.result, ...args);
      if (outcome.status === "failure" && (isMounted || !isReadOnly)) error?.(outcome.error, ...args);
    },
    [dispatch, sender, latest, isUnmounted],
  );
  return { send, isBusy: pendingCount > 0 };
}

async function waitForOutcome<Result>(operation: Promise<Result>): Promise<RequestOutcome<Result>> {
  try {
    return { status: "success", result: await operation };
  } catch (error) {
    return error === REQUEST_CANCELLED ? { status: "cancelled" } : { status: "failure", error: toAPIError(error) };
  }
}
