import type { Dispatch, Middleware } from "redux";
import type { APIError } from "../gateway/ResourceDescriptor";
import { toAPIError } from "../gateway/toAPIError";
import { SIGNED_OUT } from "../state/feature";
import type { Action, ListParams } from "../state/ReducerHelper";
import type { ConcurrencyPolicy, Epic, EpicTask } from "./createEpic";

/** "replaced": a newer request took the place of this one, or the member has signed out. */
export type RequestOutcome<Result = unknown> =
  | { status: "success"; result: Result; params?: ListParams }
  | { status: "failure"; error: APIError }
  | { status: "replaced" };

/**
 * A request that is sent for a screen. Without a shared queue, it neither drops nor replaces requests of other screens.
 */
type ScreenRequest = {
  type: typeof SCREEN_REQUEST;
  request: Action;
  sender: object;
  /** The response goes only to the sender. Otherwise it also updates the state. */
  isReadOnly: boolean;
};

const SCREEN_REQUEST = "SCREEN_REQUEST";
const WAIT_FOR_MEMBER_CHANGES = "WAIT_FOR_MEMBER_CHANGES";

/** Sends a request and returns its outcome. Screens use `useLoad`, `usePages` or `useSend` instead. */
export function sendScreenRequest<Result>(
  dispatch: Dispatch<Action>,
  screenRequest: Omit<ScreenRequest, "type">,
): Promise<RequestOutcome<NoInfer<Result>>> {
  // The epic middleware returns the outcome instead of the action.
  return dispatch({ type: SCREEN_REQUEST, ...screenRequest }) as unknown as Promise<RequestOutcome<Result>>;
}

/** Waits until no change of member data is pending. */
export const waitForMemberChanges = (dispatch: Dispatch<Action>) =>
  dispatch({ type: WAIT_FOR_MEMBER_CHANGES }) as unknown as Promise<void>;

/** A request that is running or waiting in its queue. */
type EpicRun = {
  action: Action;
  epic: Epic;
  queue: RequestQueue;
  isReadOnly: boolean;
  /** The shopper has changed something on a screen. */
  isChange: boolean;
  isCancelled: boolean;
  outcomeListeners: ((outcome: RequestOutcome) => void)[];
};

/** Requests that the concurrency policy compares with each other. */
type RequestQueue = { running: Set<EpicRun>; waiting: EpicRun[] };

const createRequestQueue = (): RequestQueue => ({ running: new Set(), waiting: [] });

type ConflictAction = "start" | "join" | "drop" | "replace" | "wait";

const conflictActions: Record<ConcurrencyPolicy, (next: EpicRun, running: EpicRun) => ConflictAction> = {
  concurrent: () => "start",
  "drop-while-busy": (next, running) => (isSameRequest(next, running) ? "join" : "drop"),
  "latest-wins": () => "replace",
  queued: () => "wait",
};

const isSameRequest = ({ action: one }: EpicRun, { action: other }: EpicRun) =>
  one.type === other.type && JSON.stringify(one.payload) === JSON.stringify(other.payload);

const isNextPageRequest = ({ action, epic }: EpicRun) => action.type === epic.request.options.list?.loadMoreType;

/** Runs the epics of an action after the reducers have handled it. */
export function createEpicMiddleware(epics: readonly Epic[]): Middleware {
  return ({ dispatch, getState }) => {
    const epicsByType = new Map<string, Epic[]>();
    for (const epic of epics) {
      const { type, options } = epic.request;
      for (const name of options.list ? [type, options.list.loadMoreType] : [type]) {
        epicsByType.set(name, [...(epicsByType.get(name) ?? []), epic]);
      }
    }
    const sharedSender = {};
    const queues = new WeakMap<object, Map<unknown, RequestQueue>>();
    const memberRuns = new Set<EpicRun>();

    function getQueue(epic: Epic, sender: object): RequestQueue {
      const owner = epic.queue ? sharedSender : sender;
      const ownerQueues = queues.get(owner) ?? new Map<unknown, RequestQueue>();
      queues.set(owner, ownerQueues);
      const key = epic.queue ?? epic;
      const queue = ownerQueues.get(key) ?? createRequestQueue();
      ownerQueues.set(key, queue);
      return queue;
    }

    function schedule(run: EpicRun, policy: ConcurrencyPolicy, isScreenRequest: boolean) {
      const { queue } = run;
      const [other] = queue.running;
      const conflictAction = other ? conflictActions[policy](run, other) : "start";
      if (conflictAction === "join") other?.outcomeListeners.push(...run.outcomeListeners);
      // The screen's new request has other content than the running one, so dropping it would lose a change.
      else if (conflictAction === "wait" || (conflictAction === "drop" && isScreenRequest)) enqueue(run);
      else if (conflictAction === "drop") notifyListeners(run, { status: "replaced" });
      else {
        if (conflictAction === "replace") for (const running of [...queue.running]) cancel(running);
        void start(run);
      }
    }

    function enqueue(run: EpicRun) {
      run.queue.waiting.push(run);
      if (run.epic.request.options.isMemberData) memberRuns.add(run);
    }

    async function start(run: EpicRun) {
      const { action, epic, queue } = run;
      queue.running.add(run);
      if (epic.request.options.isMemberData) memberRuns.add(run);
      const task: EpicTask = {
        unlessCancelled: (call) => resolveUnlessCancelled(run, call),
        isNextPage: isNextPageRequest(run),
        readState: (select) => select(getState()),
      };
      const emitted = await epic.run(action, task).catch((error: unknown) => [epic.request.failure(toAPIError(error))]);
      const [outcome, ...followUps] = emitted;
      try {
        for (const next of run.isReadOnly ? followUps : emitted) {
          if (run.isCancelled) return;
          dispatch(next);
        }
      } finally {
        finish(run);
      }
      // The request has left its queue by now, so that a listener can send the same request again at once.
      if (!run.isCancelled) notifyListeners(run, toRequestOutcome(outcome));
    }

    function finish(run: EpicRun) {
      run.queue.running.delete(run);
      memberRuns.delete(run);
      startNext(run.queue);
    }

    function startNext({ running, waiting }: RequestQueue) {
      const next = running.size === 0 && waiting.shift();
      if (next) void start(next);
    }

    function cancel(run: EpicRun) {
      run.isCancelled = true;
      run.queue.running.delete(run);
      memberRuns.delete(run);
      notifyListeners(run, { status: "replaced" });
    }

    function cancelMemberRequests() {
      const affectedQueues = new Set([...memberRuns].map(({ queue }) => queue));
      for (const run of memberRuns) {
        run.queue.waiting = run.queue.waiting.filter((waiting) => waiting !== run);
        cancel(run);
      }
      for (const queue of affectedQueues) startNext(queue);
    }

    async function waitForChanges(): Promise<void> {
      const changes = [...memberRuns].filter(({ isChange }) => isChange);
      if (changes.length === 0) return;
      await Promise.all(
        changes.map(({ outcomeListeners }) => new Promise((resolve) => outcomeListeners.push(resolve))),
      );
      // The finished changes can have triggered new ones.
      return waitForChanges();
    }

    function runEpic(
      action: Action,
      epic: Epic,
      { sender, isReadOnly = false }: Partial<ScreenRequest>,
    ): Promise<RequestOutcome> {
      const isScreenRequest = sender !== undefined;
      return new Promise((resolve) => {
        const queue = getQueue(epic, sender ?? sharedSender);
        const isChange = isScreenRequest && !isReadOnly;
        const run: EpicRun = {
          action,
          epic,
          queue,
          isReadOnly,
          isChange,
          isCancelled: false,
          outcomeListeners: [resolve],
        };
        // For data that only one screen shows, the latest request counts. In a queue, reading waits for earlier
        // changes.
        schedule(run, isReadOnly && !epic.queue ? "latest-wins" : epic.policy(action), isScreenRequest);
      });
    }

    return (next) => (received) => {
      const action = received as Action;
      if (action.type === SCREEN_REQUEST) {
        const screenRequest = received as ScreenRequest;
        const { request, isReadOnly } = screenRequest;
        if (!isReadOnly) next(request);
        const [epic] = epicsByType.get(request.type) ?? [];
        if (!epic) throw new Error(`No epic handles ${request.type}.`);
        return runEpic(request, epic, screenRequest);
      }
      if (action.type === WAIT_FOR_MEMBER_CHANGES) return waitForChanges();
      // Cancel before the reducers run: requests that the sign-out triggers must not be cancelled too.
      if (action.type === SIGNED_OUT) cancelMemberRequests();
      const result = next(action);
      for (const epic of epicsByType.get(action.type) ?? []) void runEpic(action, epic, {});
      return result;
    };
  };
}

function notifyListeners({ outcomeListeners }: EpicRun, outcome: RequestOutcome): void {
  for (const listener of outcomeListeners) listener(outcome);
}

function toRequestOutcome(outcome: Action | undefined): RequestOutcome {
  if (outcome && "error" in outcome) return { status: "failure", error: outcome.error as APIError };
  return { status: "success", result: outcome?.payload, params: outcome?.params };
}

/** Never resolves after the request was cancelled, so that the code after the call doesn't run. */
function resolveUnlessCancelled<Result>(run: EpicRun, call: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    call.then(
      (answer) => run.isCancelled || resolve(answer),
      (error) => run.isCancelled || reject(error),
    );
  });
}
