import { useCallback, useEffect, useRef, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { sendScreenRequest } from "./epicMiddleware";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";
import { useRestorableState } from "./useRestorableState";
import { useRetryOnReconnect } from "./useRetryOnReconnect";
import { useSessionId } from "./useSessionId";

type LoadState<Result> = { key?: string; data?: Result; error?: APIError; isLoading: boolean };

type OptionalArgs<Args> = { [Place in keyof Args]: Args[Place] | undefined };

/**
 * What one screen reads for itself: it asks when it opens and whenever the arguments change, and shows no other
 * screen's answer. An undefined argument holds the request back. `reload` keeps what is shown until the answer comes,
 * and stays the same function, so that `useFocusEffect(reload)` asks once at the opening and once at each return. What a
 * lost connection has kept away comes once that is back.
 *
 *     const { data: order, error, isLoading, reload } = useLoad(getOrderById, orderId);
 */
export function useLoad<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: OptionalArgs<Args>
) {
  const dispatch = useAppDispatch();
  const [sender] = useState(() => ({}));
  const key = useRequestKey(request, args);
  const [loaded, setLoaded] = useRestorableState<LoadState<Result>>(`${request.type} ${key}`, { isLoading: false });
  const isRestored = useRef(loaded.key === key && loaded.data !== undefined && !loaded.isLoading);
  const latest = useLatest({ key, createRequest: () => request(...(args as Args)) });
  const justRequested = useRef<string>(undefined);

  const reload = useCallback(() => {
    const { key, createRequest } = latest.current;
    // Effects of one drawing that ask for the same mean one request.
    if (key === undefined || justRequested.current === key) return;
    justRequested.current = key;
    queueMicrotask(() => {
      justRequested.current = undefined;
    });
    setLoaded((current) => ({ key, data: current.key === key ? current.data : undefined, isLoading: true }));
    void sendScreenRequest<Result>(dispatch, { request: createRequest(), sender, isReadOnly: true }).then((outcome) => {
      // Who replaced it tells how things go on.
      if (outcome.status === "replaced") return;
      const update = outcome.status === "success" ? { data: outcome.result } : { error: outcome.error };
      setLoaded((current) => (current.key === key ? { ...current, ...update, isLoading: false } : current));
    });
  }, [dispatch, sender, latest, setLoaded]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other arguments are another question.
  useEffect(() => {
    if (!isRestored.current) reload();
    isRestored.current = false;
  }, [key]);

  useRetryOnReconnect(loaded.error, reload);

  const current: LoadState<Result> = loaded.key === key ? loaded : { isLoading: key !== undefined };
  return { data: current.data, error: current.error, isLoading: current.isLoading, reload };
}

/** Tells one question from another, a member's from the next one's. Without it, it is too early to ask. */
export function useRequestKey(
  { options: { isMemberData } }: { options: { isMemberData?: boolean } },
  args: readonly unknown[],
): string | undefined {
  const session = useSessionId();
  if (args.includes(undefined) || (isMemberData && session === undefined)) return undefined;
  return JSON.stringify([isMemberData && session, args]);
}
