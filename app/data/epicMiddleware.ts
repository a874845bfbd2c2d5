import type { Dispatch, Middleware } from "redux";
import { SIGNED_OUT } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import type { Epic } from "./createEpic";
import { type RequestOutcome, RequestScheduler, type ScreenRequestOptions } from "./RequestScheduler";

const SCREEN_REQUEST = "SCREEN_REQUEST";
const WAIT_FOR_PENDING_CHANGES = "WAIT_FOR_PENDING_CHANGES";

type ScreenRequest = ScreenRequestOptions & { request: Action };

/** Screens should use `useLoad`, `usePages` or `useSend` instead. */
export function sendScreenRequest<Result>(
  dispatch: Dispatch<Action>,
  screenRequest: ScreenRequest,
): Promise<RequestOutcome<NoInfer<Result>>> {
  // The epic middleware returns the outcome instead of the action.
  return dispatch({ type: SCREEN_REQUEST, ...screenRequest }) as unknown as Promise<RequestOutcome<Result>>;
}

export const waitForPendingChanges = (dispatch: Dispatch<Action>) =>
  dispatch({ type: WAIT_FOR_PENDING_CHANGES }) as unknown as Promise<void>;

/** Starts the epics of each dispatched request. */
export function createEpicMiddleware(epics: readonly Epic[]): Middleware {
  const findEpics = (actionType: string) =>
    epics.filter(({ request }) => actionType === request.type || actionType === request.options.list?.loadMoreType);
  return (store) => {
    const scheduler = new RequestScheduler(store);
    return (updateState) => (received) => {
      const action = received as Action;
      if (action.type === WAIT_FOR_PENDING_CHANGES) return scheduler.waitForPendingChanges();
      // `sendScreenRequest` has dispatched this action, and returns the outcome of the request's only epic.
      if (action.type === SCREEN_REQUEST) {
        const { request, ...options } = received as ScreenRequest;
        // Marks the request as loading. The scheduler later dispatches the outcome, unless the request is read-only.
        if (!options.isReadOnly) updateState(request);
        const [epic] = findEpics(request.type);
        if (!epic) throw new Error(`No epic handles ${request.type}.`);
        return scheduler.run(request, epic, options);
      }
      // Cancel the session's requests first. Later, this would also cancel requests that the sign-out has triggered.
      if (action.type === SIGNED_OUT) scheduler.cancelSessionRequests();
      const result = updateState(action);
      for (const epic of findEpics(action.type)) void scheduler.run(action, epic);
      return result;
    };
  };
}
