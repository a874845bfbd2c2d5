import type { Dispatch } from "redux";
import { dispatch } from "../gateway/dispatch";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { sendScreenRequest } from "./epicMiddleware";
import type { RequestOutcome } from "./RequestScheduler";

/** Thrown if the member has signed out or a newer request has replaced this one. The shopper needs no error message. */
export const REQUEST_REPLACED = Symbol("replaced");

/** Sends a change and returns its result. Throws the back end's error. */
export const sendRequest = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => sendOrThrow<Result>(request(...args), false);

/** Like `sendRequest`, but the response doesn't go into the state. */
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
