import { useCallback, useEffect, useEffectEvent, useState } from "react";
import type { APIError } from "../gateway/ResourceDescriptor";
import type { Ask } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { onOutcome } from "./flowRunner";
import { useAppDispatch } from "./store";

type Handlers<Payload, Result> = {
  success?: (result: Result, payload: Payload) => void;
  error?: (error: APIError, payload: Payload) => void;
};

/**
 * Sends requests of one kind and tells how each of them ended. The slices are shared by the whole application: their
 * change may be the answer to another screen, and of two quick ones only the second is drawn. This hook hears of the
 * requests alone that go through the function it returns, and of every one of them.
 *
 *     const addToCart = useRequest(addItemToCart, {
 *       success: () => showToast(getString("added")),
 *       error: ({ message }) => showError(message),
 *     });
 *     <Button onPress={() => addToCart(item)} />
 */
export function useRequest<Args extends unknown[], Payload, Result>(
  ask: Ask<Args, Payload, Result>,
  handlers: Handlers<Payload, Result> = {},
): (...args: Args) => void {
  const dispatch = useAppDispatch();
  const [own] = useState(() => new WeakSet<Action>());
  useHandlers((request) => own.has(request), handlers);
  return useCallback(
    (...args) => {
      const request = ask(...args);
      own.add(request);
      dispatch(request);
    },
    [ask, dispatch, own],
  );
}

/** Tells how requests ended that something else sends, like the load of the profile that follows a sign-in. */
export function useOutcome<Args extends unknown[], Payload, Result>(
  { type }: Ask<Args, Payload, Result>,
  handlers: Handlers<Payload, Result>,
  matches: (payload: Payload) => boolean = () => true,
): void {
  useHandlers((request) => request.type === type && matches(request.payload as Payload), handlers);
}

function useHandlers<Payload, Result>(isMeant: (request: Action) => boolean, handlers: Handlers<Payload, Result>) {
  const tell = useEffectEvent((request: Action, result: Action, succeeded: boolean) => {
    if (!isMeant(request)) return;
    if (succeeded) handlers.success?.(result.payload as Result, request.payload as Payload);
    else handlers.error?.(result.error as APIError, request.payload as Payload);
  });
  useEffect(() => onOutcome(({ request, result, succeeded }) => tell(request, result, succeeded)), []);
}
