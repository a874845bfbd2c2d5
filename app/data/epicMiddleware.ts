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

/** Starts the epics of each dispatched request. If a screen has sent the request, `dispatch` returns its outcome. */
export function createEpicMiddleware(epics: readonly Epic[]): Middleware {
  const epicsByType = groupEpicsByActionType(epics);
  return (store) => {
    const scheduler = new RequestScheduler(store);
    return (updateState) => (received) => {
      const action = received as Action;
      if (action.type === WAIT_FOR_PENDING_CHANGES) return scheduler.waitForPendingChanges();
      if (action.type === SCREEN_REQUEST) {
        const { request, ...options } = received as ScreenRequest;
        if (!options.isReadOnly) updateState(request);
        // Each request that screens send has exactly one epic.
        const [epic] = epicsByType.get(request.type) ?? [];
        if (!epic) throw new Error(`No epic handles ${request.type}.`);
        return scheduler.run(request, epic, options);
      }
      // Cancel the member's requests first. Later, this would also cancel requests that the sign-out has triggered.
      if (action.type === SIGNED_OUT) scheduler.cancelMemberRequests();
      const result = updateState(action);
      for (const epic of epicsByType.get(action.type) ?? []) void scheduler.run(action, epic);
      return result;
    };
  };
}

function groupEpicsByActionType(epics: readonly Epic[]): Map<string, Epic[]> {
  const epicsByType = new Map<string, Epic[]>();
  for (const epic of epics) {
    const { type, options } = epic.request;
    const actionTypes = options.list ? [type, options.list.loadMoreType] : [type];
    for (const actionType of actionTypes) {
      epicsByType.set(actionType, [...(epicsByType.get(actionType) ?? []), epic]);
    }
  }
  return epicsByType;
}
