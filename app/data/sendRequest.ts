import type { Dispatch } from "redux";
import { dispatch } from "../gateway/dispatch";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { type RequestOutcome, sendScreenRequest } from "./epicMiddleware";

/** The member has signed out meanwhile: nobody waits for the steps that follow. */
export const REQUEST_REPLACED = Symbol("replaced");

/** Sends a change from a function of several steps: gives the answer, or rejects with the back end's error. */
export const sendRequest = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => sendOrThrow<Result>(request(...args), false);

/** The same for what is only read: the answer comes to the caller alone, not to the slices. */
export const fetchDirectly = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => sendOrThrow<Result>(request(...args), true);

async function sendOrThrow<Result>(request: Action, isReadOnly: boolean): Promise<Result> {
  const outcome: RequestOutcome<Result> = await sendScreenRequest<Result>(dispatch as Dispatch<Action>, {
    request,
    sender: {},
    isReadOnly,
  });
  if (outcome.status === "success") return outcome.result;
  throw outcome.status === "failure" ? outcome.error : REQUEST_REPLACED;
}
