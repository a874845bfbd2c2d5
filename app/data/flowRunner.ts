import type { Middleware } from "redux";
import { SIGNED_OUT } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import type { Flow, Policy } from "./flow";

/** The end of a request: the action that asked, and the success or failure that answers it. */
export type Outcome = { request: Action; result: Action; succeeded: boolean };

const listeners = new Set<(outcome: Outcome) => void>();

/** Tells of the end of every request, until the returned function is called. */
export function onOutcome(listener: (outcome: Outcome) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** A request under way, with those that were dropped because they ask for the same. */
type Running = { action: Action; sameAs: Action[]; isAbandoned: boolean };

const isSame = (one: Action, other: Action) =>
  one.type === other.type && JSON.stringify(one.payload) === JSON.stringify(other.payload);

const meeting: Record<Policy, (next: Action, running: Action, flow: Flow) => "beside" | "drop" | "replace" | "wait"> = {
  concurrent: () => "beside",
  "drop-while-busy": () => "drop",
  "latest-wins": () => "replace",
  queued: () => "wait",
  "latest-choice": (next, running, flow) => (isMore(next, flow) || isSame(next, running) ? "drop" : "replace"),
};

const isMore = (action: Action, { request }: Flow) => action.type === request.options.list?.more;

/** Hands every action to the flows that listen to it, after the slices have seen it. */
export function createFlowRunner(flows: readonly Flow[]): Middleware {
  return ({ dispatch }) => {
    const lanes = flows.map((flow) => createLane(flow, dispatch));
    const lanesOf = new Map<string, Lane[]>();
    for (const lane of lanes) {
      for (const type of lane.types) lanesOf.set(type, [...(lanesOf.get(type) ?? []), lane]);
    }
    return (next) => (action) => {
      const { type } = action as Action;
      // Before the slices change, so that what is asked for in answer to the sign-out is not abandoned with the rest.
      if (type === SIGNED_OUT) for (const lane of lanes) lane.signOut();
      const result = next(action);
      for (const lane of lanesOf.get(type) ?? []) lane.take(action as Action);
      return result;
    };
  };
}

type Lane = ReturnType<typeof createLane>;

/** The requests of one flow that are running or waiting. */
function createLane(flow: Flow, dispatch: (action: Action) => unknown) {
  const { type, successType, failureType, failure, options } = flow.request;
  const running = new Set<Running>();
  const waiting: Action[] = [];

  function abandon() {
    for (const task of running) task.isAbandoned = true;
    running.clear();
  }

  function take(action: Action) {
    const [other] = running;
    const then = other ? meeting[flow.policy(action)](action, other.action, flow) : "beside";
    if (then === "wait") waiting.push(action);
    if (then === "drop" && other && isSame(action, other.action)) other.sameAs.push(action);
    if (then === "replace") abandon();
    if (then === "beside" || then === "replace") void start(action);
  }

  async function start(action: Action) {
    const task: Running = { action, sameAs: [], isAbandoned: false };
    running.add(task);
    const context = { wait: <Answer>(call: Promise<Answer>) => whileKept(task, call), isMore: isMore(action, flow) };
    const emitted = await flow.run(action, context).catch((error: unknown) => [failure(error)]);
    try {
      for (const next of emitted) {
        if (task.isAbandoned) return;
        dispatch(next);
      }
    } finally {
      running.delete(task);
      const next = running.size === 0 && waiting.shift();
      if (next) void start(next);
    }
    // Last, so that a screen may ask again at once without being dropped.
    const result = emitted.find((next) => next.type === successType || next.type === failureType);
    if (result) report(task, result);
  }

  function report({ action, sameAs }: Running, result: Action) {
    for (const request of [action, ...sameAs]) {
      for (const listener of [...listeners]) listener({ request, result, succeeded: result.type === successType });
    }
  }

  return {
    types: options.list ? [type, options.list.more] : [type],
    take,
    signOut() {
      if (!options.ofMember) return;
      abandon();
      waiting.length = 0;
    },
  };
}

/** Passes the end of a call on, unless the task that waits for it has been abandoned: then it waits for ever. */
function whileKept<Answer>(task: Running, call: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    call.then(
      (answer) => task.isAbandoned || resolve(answer),
      (error) => task.isAbandoned || reject(error),
    );
  });
}
