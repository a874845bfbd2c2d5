import { useCallback, useEffect, useRef, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import { toAPIError } from "../gateway/toAPIError";
import { appEvents } from "../platform/appEvents";
import type { RequestDefinition } from "../state/feature";
import { REPLACED } from "./ask";
import { type End, sendFor } from "./flowRunner";
import { useAppDispatch } from "./store";
import { useLatest } from "./useLatest";

type Handlers<Args extends unknown[], Result> = {
  /** Only for a shopper who is still there, since it may lead on. */
  success?: (result: Result, ...args: Args) => void;
  /** Runs also when the shopper has left meanwhile, and would believe that it was done. It tells, and leads nowhere. */
  error?: (error: APIError, ...args: Args) => void;
  /** It changes nothing: who has left need not hear that it failed. */
  isRead?: boolean;
  /** The page sends it by itself: that is no second press, and nobody has read yet what went wrong before. */
  isByItself?: boolean;
};

type Sending<Args extends unknown[]> = {
  /** Always the same function. A second press with the same content does nothing while the first is under way. */
  send: (...args: Args) => void;
  isBusy: boolean;
};

/**
 * Sends what a shopper changes, and tells the screen once how each change ended. It takes a request or, for several
 * steps that belong together, a function, which runs once at a time.
 *
 *     const { send, isBusy } = useSend(changePassword, { success: leave, error: showError });
 *     <BlackButton title={getString("save")} isLoading={isBusy} onPress={() => send(passwords)} />
 */
export function useSend<Args extends unknown[], Payload, Result>(
  what: RequestDefinition<Args, Payload, Result>,
  handlers?: Handlers<Args, NoInfer<Result>>,
): Sending<Args>;
export function useSend<Args extends unknown[], Result>(
  what: (...args: Args) => Promise<Result>,
  handlers?: Handlers<Args, NoInfer<Result>>,
): Sending<Args>;
export function useSend<Args extends unknown[], Result>(
  what: RequestDefinition<Args, unknown, Result> | ((...args: Args) => Promise<Result>),
  handlers: Handlers<Args, Result> = {},
): Sending<Args> {
  const dispatch = useAppDispatch();
  const [sender] = useState(() => ({}));
  const [count, setCount] = useState(0);
  const underWay = useRef(new Set<string>());
  const latest = useLatest({ what, handlers });
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  const send = useCallback(
    async (...args: Args) => {
      const { what, handlers } = latest.current;
      const { isRead = false, isByItself } = handlers;
      const isRequest = "success" in what;
      const content = isRequest ? JSON.stringify(args) : "";
      if (!isByItself && underWay.current.has(content)) return;
      underWay.current.add(content);
      // Who tries again has read what went wrong: it must not stand over the success.
      if (handlers.error && !isByItself) appEvents.emit("retry");
      setCount((running) => running + 1);
      const end = await (isRequest
        ? sendFor<Result>(dispatch, { request: what(...args), sender, isRead })
        : endOf(what(...args)));
      underWay.current.delete(content);
      const { success, error } = latest.current.handlers;
      if (!isLeft.current) setCount((running) => running - 1);
      else if (end.how === "success" || isRead) return;
      if (end.how === "success") success?.(end.result, ...args);
      else if (end.how === "failure") error?.(end.error, ...args);
    },
    [dispatch, sender, latest],
  );
  return { send, isBusy: count > 0 };
}

const endOf = <Result>(steps: Promise<Result>): Promise<End<Result>> =>
  steps.then(
    (result) => ({ how: "success", result }),
    (error: unknown) => (error === REPLACED ? { how: "replaced" } : { how: "failure", error: toAPIError(error) }),
  );
