import type { Dispatch } from "redux";
import { dispatch } from "../gateway/dispatch";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { sendScreenRequest } from "./epicMiddleware";

/** Thrown if the request was cancelled, for example by a newer one. Don't show an error message for it. */
export const REQUEST_CANCELLED = Symbol("cancelled");

/** Sends a request, updates the Redux state with the response and returns it. Throws the back end's error. */
export const sendRequest = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => sendOrThrow<Result>(request(...args), { isReadOnly: false });

/** Like `sendRequest`, but doesn't update the Redux state. */
export const sendReadOnlyRequest = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => sendOrThrow<Result>(request(...args), { isReadOnly: true });

async function sendOrThrow<Result>(request: Action, { isReadOnly }: { isReadOnly: boolean }): Promise<Result> {
  // Requests with the same `sender` can replace each other, so create a new sender for each request.
  const sender = {};
  const outcome = await sendScreenRequest<Result>(dispatch as Dispatch<Action>, { request, sender, isReadOnly });
  if (outcome.status === "success") return outcome.result;
  throw outcome.status === "failure" ? outcome.error : REQUEST_CANCELLED;
}
