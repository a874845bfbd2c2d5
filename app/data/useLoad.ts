import { useCallback, useEffect, useRef, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { RequestDefinition } from "../state/feature";
import { sendFor } from "./flowRunner";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";
import { useReconnection } from "./useReconnection";
import { useRemembered } from "./useRemembered";
import { useSession } from "./useSession";

type Loaded<Result> = { key?: string; data?: Result; error?: APIError; isLoading: boolean };

type Maybe<Args> = { [Place in keyof Args]: Args[Place] | undefined };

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
  ...args: Maybe<Args>
) {
  const dispatch = useAppDispatch();
  const [sender] = useState(() => ({}));
  const key = useRequestKey(request, args);
  const [loaded, setLoaded] = useRemembered<Loaded<Result>>(`${request.type} ${key}`, { isLoading: false });
  const isRemembered = useRef(loaded.key === key && loaded.data !== undefined && !loaded.isLoading);
  const latest = useLatest({ key, ask: () => request(...(args as Args)) });
  const justAsked = useRef<string>(undefined);

  const reload = useCallback(() => {
    const { key, ask } = latest.current;
    // Effects of one drawing that ask for the same mean one request.
    if (key === undefined || justAsked.current === key) return;
    justAsked.current = key;
    queueMicrotask(() => {
      justAsked.current = undefined;
    });
    setLoaded((current) => ({ key, data: current.key === key ? current.data : undefined, isLoading: true }));
    void sendFor<Result>(dispatch, { request: ask(), sender, isRead: true }).then((end) => {
      // Who replaced it tells how things go on.
      if (end.how === "replaced") return;
      const outcome = end.how === "success" ? { data: end.result } : { error: end.error };
      setLoaded((current) => (current.key === key ? { ...current, ...outcome, isLoading: false } : current));
    });
  }, [dispatch, sender, latest, setLoaded]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other arguments are another question.
  useEffect(() => {
    if (!isRemembered.current) reload();
    isRemembered.current = false;
  }, [key]);

  useReconnection(loaded.error, reload);

  const current: Loaded<Result> = loaded.key === key ? loaded : { isLoading: key !== undefined };
  return { data: current.data, error: current.error, isLoading: current.isLoading, reload };
}

/** Tells one question from another, a member's from the next one's. Without it, it is too early to ask. */
export function useRequestKey(
  { options: { isMemberData } }: { options: { isMemberData?: boolean } },
  args: readonly unknown[],
): string | undefined {
  const session = useSession();
  if (args.includes(undefined) || (isMemberData && session === undefined)) return undefined;
  return JSON.stringify([isMemberData && session, args]);
}
