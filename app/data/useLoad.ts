import { useCallback, useEffect, useRef, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { sendScreenRequest } from "./epicMiddleware";
import { useAppDispatch } from "./store";
import { useLatestRef } from "./useLatestRef";
import { useRestorableState } from "./useRestorableState";
import { useRetryOnReconnect } from "./useRetryOnReconnect";
import { useSessionId } from "./useSessionId";
import { useUnmountedRef } from "./useUnmountedRef";

type LoadState<Result> = { key?: string; data?: Result; error?: APIError; isLoading: boolean };

type OptionalArgs<Args> = { [Index in keyof Args]: Args[Index] | undefined };

/**
 * Loads data when the screen opens and whenever the arguments change. Sends no request while the request or
 * an argument is undefined.
 *
 *     const { data: order, error, isLoading, reload } = useLoad(getOrderById, orderId);
 *     const { data: savedCards } = useLoad(isMember ? getCardStore : undefined);
 */
export function useLoad<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result> | undefined,
  ...args: OptionalArgs<Args>
) {
  const dispatch = useAppDispatch();
  // Identifies this component, so that a new request replaces only the component's own earlier one.
  const [sender] = useState(() => ({}));
  const key = useRequestKey(request, args);
  const [loaded, setLoaded] = useRestorableState<LoadState<Result>>(`${request?.type} ${key}`, { isLoading: false });
  const hasRestoredData = useRef(loaded.key === key && loaded.data !== undefined && !loaded.isLoading);
  const latest = useLatestRef({ key, request, args });
  const justRequestedKey = useRef<string>(undefined);
  const isUnmounted = useUnmountedRef();

  const reload = useCallback(() => {
    // A request from a closed screen could cancel the same request of an open screen, which would then stay busy.
    if (isUnmounted.current) return;
    const { key, request, args } = latest.current;
    // When a screen opens, the effect below and `useFocusEffect(reload)` both call this function. Only send one
    // request.
    if (!request || key === undefined || justRequestedKey.current === key) return;
    justRequestedKey.current = key;
    queueMicrotask(() => {
      justRequestedKey.current = undefined;
    });
    setLoaded((current) => ({ key, data: current.key === key ? current.data : undefined, isLoading: true }));
    const action = request(...(args as Args));
    void sendScreenRequest<Result>(dispatch, { request: action, sender, isReadOnly: true }).then((outcome) => {
      if (outcome.status === "cancelled") return;
      const update = outcome.status === "success" ? { data: outcome.result } : { error: outcome.error };
      setLoaded((current) => (current.key === key ? { ...current, ...update, isLoading: false } : current));
    });
  }, [dispatch, sender, latest, isUnmounted, setLoaded]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key changes whenever the arguments do.
  useEffect(() => {
    if (!hasRestoredData.current) reload();
    // The restored data belongs to the first key. After a change of the key, load the new data.
    hasRestoredData.current = false;
  }, [key]);

  useRetryOnReconnect(loaded.error, reload);

  const current: LoadState<Result> = loaded.key === key ? loaded : { isLoading: key !== undefined };
  return { data: current.data, error: current.error, isLoading: current.isLoading, reload };
}

/**
 * Returns a key that changes with the arguments and, for session data, with the session. Returns undefined if the
 * request, an argument or the session isn't known yet.
 */
export function useRequestKey(
  request: { options: { isSessionData?: boolean } } | undefined,
  args: readonly unknown[],
): string | undefined {
  const session = useSessionId();
  if (!request) return undefined;
  const { isSessionData } = request.options;
  if (args.includes(undefined) || (isSessionData && session === undefined)) return undefined;
  return JSON.stringify([isSessionData && session, args]);
}
