import type { Dispatch } from "redux";
import { dispatch } from "../gateway/dispatch";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { type End, sendFor } from "./flowRunner";

/** The member has signed out meanwhile: nobody waits for the steps that follow. */
export const REPLACED = Symbol("replaced");

/** Sends a change from a function of several steps: gives the answer, or rejects with the back end's error. */
export const ask = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => answerTo<Result>(request(...args), false);

/** The same for what is only read: the answer comes to the caller alone, not to the slices. */
export const read = <Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  ...args: Args
): Promise<Result> => answerTo<Result>(request(...args), true);

async function answerTo<Result>(request: Action, isRead: boolean): Promise<Result> {
  const end: End<Result> = await sendFor<Result>(dispatch as Dispatch<Action>, { request, sender: {}, isRead });
  if (end.how === "success") return end.result;
  throw end.how === "failure" ? end.error : REPLACED;
}
