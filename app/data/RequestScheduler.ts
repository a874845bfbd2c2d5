import type { MiddlewareAPI } from "redux";
import type { APIError } from "../gateway/ResourceDescriptor";
import { toAPIError } from "../gateway/toAPIError";
import type { Action, ListParams } from "../state/ReducerHelper";
import type { Epic, EpicActions, EpicTask, WhileBusy } from "./createEpic";

/** A request is cancelled if a newer request replaces it, or if the member signs out. */
export type RequestOutcome<Result = unknown> =
  | { status: "success"; result: Result; params?: ListParams }
  | { status: "failure"; error: APIError }
  | { status: "cancelled" };

export type ScreenRequestOptions = {
  /**
   * Identifies the screen that sends the request. Requests of different screens don't affect each other, unless their
   * epic has a `queue`.
   */
  sender: object;
  /** If true, only the screen gets the response, and the Redux state isn't updated. */
  isReadOnly: boolean;
};

type EpicRun = {
  action: Action;
  epic: Epic;
  queue: RequestQueue;
  isFromScreen: boolean;
  isReadOnly: boolean;
  isCancelled: boolean;
  outcomeListeners: ((outcome: RequestOutcome) => void)[];
};

type RequestQueue = { running: Set<EpicRun>; waiting: EpicRun[] };

export class RequestScheduler {
  private readonly store: MiddlewareAPI;
  private readonly sharedSender = {};
  private readonly queuesBySender = new WeakMap<object, Map<unknown, RequestQueue>>();
  private readonly sessionDataRuns = new Set<EpicRun>();

  constructor(store: MiddlewareAPI) {
    this.store = store;
  }

  run(action: Action, epic: Epic, { sender, isReadOnly = false }: Partial<ScreenRequestOptions> = {}) {
    return new Promise<RequestOutcome>((resolve) => {
      this.schedule({
        action,
        epic,
        queue: this.getQueue(epic, sender),
        isFromScreen: sender !== undefined,
        isReadOnly,
        isCancelled: false,
        outcomeListeners: [resolve],
      });
    });
  }

  cancelSessionRequests(): void {
    const affectedQueues = new Set([...this.sessionDataRuns].map(({ queue }) => queue));
    for (const run of this.sessionDataRuns) {
      run.queue.waiting = run.queue.waiting.filter((waiting) => waiting !== run);
      this.cancel(run);
    }
    for (const queue of affectedQueues) this.startNext(queue);
  }

  async waitForPendingChanges(): Promise<void> {
    // Requests that don't come from a screen mostly load data, so don't wait for them.
    const changes = [...this.sessionDataRuns].filter(({ isFromScreen, isReadOnly }) => isFromScreen && !isReadOnly);
    if (changes.length === 0) return;
    await Promise.all(changes.map(({ outcomeListeners }) => new Promise((resolve) => outcomeListeners.push(resolve))));
    // A finished change can have triggered another one, so check again.
    return this.waitForPendingChanges();
  }

  private getQueue(epic: Epic, sender: object = this.sharedSender): RequestQueue {
    const isSharedByScreens = epic.queue !== undefined;
    const owner = isSharedByScreens ? this.sharedSender : sender;
    const queues = this.queuesBySender.get(owner) ?? new Map<unknown, RequestQueue>();
    this.queuesBySender.set(owner, queues);
    const key = epic.queue ?? epic;
    const queue = queues.get(key) ?? { running: new Set(), waiting: [] };
    queues.set(key, queue);
    return queue;
  }

  private schedule(run: EpicRun): void {
    const isBusy = run.queue.running.size > 0;
    switch (isBusy ? chooseConflictAction(run) : "start") {
      case "drop":
        notifyOutcomeListeners(run, { status: "cancelled" });
        break;
      case "wait":
        run.queue.waiting.push(run);
        this.trackIfSessionData(run);
        break;
      case "replace":
        for (const replaced of [...run.queue.running]) this.cancel(replaced);
        void this.start(run);
        break;
      case "start":
        void this.start(run);
    }
  }

  private async start(run: EpicRun): Promise<void> {
    const { action, epic, queue } = run;
    queue.running.add(run);
    this.trackIfSessionData(run);
    const actions = await epic
      .run(action, this.createTask(run))
      .catch((error: unknown): EpicActions => [epic.request.failure(toAPIError(error))]);
    const [outcome, ...followUps] = actions;
    const actionsToDispatch = run.isReadOnly ? followUps : actions;
    try {
      for (const next of actionsToDispatch) {
        if (run.isCancelled) return;
        this.store.dispatch(next);
      }
    } finally {
      this.remove(run);
      this.startNext(queue);
    }
    // A listener may send the same request again at once, so this request must have left its queue before.
    if (!run.isCancelled) notifyOutcomeListeners(run, toRequestOutcome(outcome));
  }

  private createTask(run: EpicRun): EpicTask {
    return {
      unlessCancelled: (call) => keepPendingIfCancelled(run, call),
      isNextPageRequest: run.action.type === run.epic.request.options.list?.loadMoreType,
      readState: (select) => select(this.store.getState()),
    };
  }

  private startNext({ running, waiting }: RequestQueue): void {
    const next = running.size === 0 && waiting.shift();
    if (next) void this.start(next);
  }

  private cancel(run: EpicRun): void {
    run.isCancelled = true;
    this.remove(run);
    notifyOutcomeListeners(run, { status: "cancelled" });
  }

  private remove(run: EpicRun): void {
    run.queue.running.delete(run);
    this.sessionDataRuns.delete(run);
  }

  private trackIfSessionData(run: EpicRun): void {
    if (run.epic.request.options.isSessionData) this.sessionDataRuns.add(run);
  }
}

function chooseConflictAction({ action, epic, isReadOnly }: EpicRun): WhileBusy {
  const mustWaitForChanges = epic.queue !== undefined;
  // If a screen loads its data again, it only needs the newest response.
  return isReadOnly && !mustWaitForChanges ? "replace" : epic.whileBusy(action);
}

function notifyOutcomeListeners({ outcomeListeners }: EpicRun, outcome: RequestOutcome): void {
  for (const listener of outcomeListeners) listener(outcome);
}

function toRequestOutcome(action: Action): RequestOutcome {
  if ("error" in action) return { status: "failure", error: action.error as APIError };
  return { status: "success", result: action.payload, params: action.params };
}

function keepPendingIfCancelled<Result>(run: EpicRun, call: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    call.then(
      (result) => {
        if (!run.isCancelled) resolve(result);
      },
      (error) => {
        if (!run.isCancelled) reject(error);
      },
    );
  });
}
