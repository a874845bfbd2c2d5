import type { Dispatch, Middleware } from "redux";
import type { APIError } from "../gateway/ResourceDescriptor";
import { toAPIError } from "../gateway/toAPIError";
import { SIGNED_OUT } from "../state/feature";
import type { Action, ListParams } from "../state/ReducerHelper";
import type { Flow, Policy, Task } from "./flow";

/** How a request ended for the screen that sent it. Replaced: by a newer one of its own, or by the member's sign-out. */
export type End<Result = unknown> =
  { how: "success"; result: Result; params?: ListParams } | { how: "failure"; error: APIError } | { how: "replaced" };

/** What a screen sends is counted for itself: it neither drops nor replaces what another one has asked for. */
type Errand = {
  type: typeof ERRAND;
  request: Action;
  sender: object;
  /** A read brings its answer to the sender alone; a change moves the slices like any other request. */
  isRead: boolean;
};

const ERRAND = "ERRAND";
const CHANGES = "CHANGES_OF_MEMBER";

/** Sends a request for a screen, which is told once how it ended. Screens use `useLoad`, `usePages` and `useSend`. */
export function sendFor<Result>(
  dispatch: Dispatch<Action>,
  errand: Omit<Errand, "type">,
): Promise<End<NoInfer<Result>>> {
  // The flow runner answers with the end in place of the action.
  return dispatch({ type: ERRAND, ...errand }) as unknown as Promise<End<Result>>;
}

/** Waits until all has ended that a member has sent to be changed. */
export const changesOfMember = (dispatch: Dispatch<Action>) => dispatch({ type: CHANGES }) as unknown as Promise<void>;

/** A request that is running or waiting for its turn, with all who want to hear how it ends. */
type Run = {
  action: Action;
  flow: Flow;
  lane: Lane;
  isRead: boolean;
  /** A shopper has sent it to change something. */
  isChange: boolean;
  isAbandoned: boolean;
  told: ((end: End) => void)[];
};

/** Requests that have to do with each other. */
type Lane = { running: Set<Run>; waiting: Run[] };

const createLane = (): Lane => ({ running: new Set(), waiting: [] });

type Meeting = "beside" | "join" | "drop" | "replace" | "wait";

const meetings: Record<Policy, (next: Run, running: Run) => Meeting> = {
  concurrent: () => "beside",
  "drop-while-busy": (next, running) => (isSame(next, running) ? "join" : "drop"),
  "latest-wins": () => "replace",
  queued: () => "wait",
};

const isSame = ({ action: one }: Run, { action: other }: Run) =>
  one.type === other.type && JSON.stringify(one.payload) === JSON.stringify(other.payload);

const isMore = ({ action, flow }: Run) => action.type === flow.request.options.list?.loadMoreType;

/** Hands every action to the flows that listen to it, after the slices have seen it. */
export function createFlowRunner(flows: readonly Flow[]): Middleware {
  return ({ dispatch, getState }) => {
    const flowsOf = new Map<string, Flow[]>();
    for (const flow of flows) {
      const { type, options } = flow.request;
      for (const name of options.list ? [type, options.list.loadMoreType] : [type]) {
        flowsOf.set(name, [...(flowsOf.get(name) ?? []), flow]);
      }
    }
    const everybody = {};
    const lanes = new WeakMap<object, Map<unknown, Lane>>();
    const members = new Set<Run>();

    function laneOf(flow: Flow, sender: object): Lane {
      const owner = flow.queue ? everybody : sender;
      const ofOwner = lanes.get(owner) ?? new Map<unknown, Lane>();
      lanes.set(owner, ofOwner);
      const key = flow.queue ?? flow;
      const lane = ofOwner.get(key) ?? createLane();
      ofOwner.set(key, lane);
      return lane;
    }

    function take(run: Run, policy: Policy, isErrand: boolean) {
      const { lane } = run;
      const [other] = lane.running;
      const then = other ? meetings[policy](run, other) : "beside";
      if (then === "join") other?.told.push(...run.told);
      // A screen's second change differs from its first, and must not be lost.
      else if (then === "wait" || (then === "drop" && isErrand)) wait(run);
      else if (then === "drop") tell(run, { how: "replaced" });
      else {
        if (then === "replace") for (const running of [...lane.running]) abandon(running);
        void start(run);
      }
    }

    function wait(run: Run) {
      run.lane.waiting.push(run);
      if (run.flow.request.options.isMemberData) members.add(run);
    }

    async function start(run: Run) {
      const { action, flow, lane } = run;
      lane.running.add(run);
      if (flow.request.options.isMemberData) members.add(run);
      const task: Task = {
        wait: (call) => whileKept(run, call),
        isMore: isMore(run),
        read: (select) => select(getState()),
      };
      const emitted = await flow.run(action, task).catch((error: unknown) => [flow.request.failure(toAPIError(error))]);
      const [outcome, ...followUps] = emitted;
      try {
        for (const next of run.isRead ? followUps : emitted) {
          if (run.isAbandoned) return;
          dispatch(next);
        }
      } finally {
        leave(run);
      }
      // Last, so that a screen may ask again at once without meeting its own request.
      if (!run.isAbandoned) tell(run, endOf(outcome));
    }

    function leave(run: Run) {
      run.lane.running.delete(run);
      members.delete(run);
      startNext(run.lane);
    }

    function startNext({ running, waiting }: Lane) {
      const next = running.size === 0 && waiting.shift();
      if (next) void start(next);
    }

    function abandon(run: Run) {
      run.isAbandoned = true;
      run.lane.running.delete(run);
      members.delete(run);
      tell(run, { how: "replaced" });
    }

    /** What the member has asked for ends with the session, also what still waits for its turn. */
    function endSession() {
      const left = new Set([...members].map(({ lane }) => lane));
      for (const run of members) {
        run.lane.waiting = run.lane.waiting.filter((waiting) => waiting !== run);
        abandon(run);
      }
      for (const lane of left) startNext(lane);
    }

    async function endOfChanges(): Promise<void> {
      const changes = [...members].filter(({ isChange }) => isChange);
      if (changes.length === 0) return;
      await Promise.all(changes.map(({ told }) => new Promise((hear) => told.push(hear))));
      // What they have led to can be changes, too.
      return endOfChanges();
    }

    function ask(action: Action, flow: Flow, { sender, isRead = false }: Partial<Errand>): Promise<End> {
      const isErrand = sender !== undefined;
      return new Promise((told) => {
        const lane = laneOf(flow, sender ?? everybody);
        const isChange = isErrand && !isRead;
        const run: Run = { action, flow, lane, isRead, isChange, isAbandoned: false, told: [told] };
        // Of what a screen reads for itself the newest counts; what is read in a queue waits for the changes before it.
        take(run, isRead && !flow.queue ? "latest-wins" : flow.policy(action), isErrand);
      });
    }

    return (next) => (received) => {
      const action = received as Action;
      if (action.type === ERRAND) {
        const errand = received as Errand;
        const { request, isRead } = errand;
        if (!isRead) next(request);
        const [flow] = flowsOf.get(request.type) ?? [];
        if (!flow) throw new Error(`No flow carries out ${request.type}.`);
        return ask(request, flow, errand);
      }
      if (action.type === CHANGES) return endOfChanges();
      // Before the slices change, so that what is asked for in answer to the sign-out is not abandoned with the rest.
      if (action.type === SIGNED_OUT) endSession();
      const result = next(action);
      for (const flow of flowsOf.get(action.type) ?? []) void ask(action, flow, {});
      return result;
    };
  };
}

function tell({ told }: Run, end: End): void {
  for (const hear of told) hear(end);
}

function endOf(outcome: Action | undefined): End {
  if (outcome && "error" in outcome) return { how: "failure", error: outcome.error as APIError };
  return { how: "success", result: outcome?.payload, params: outcome?.params };
}

/** Passes the end of a call on, unless the run that waits for it has been abandoned: then it waits for ever. */
function whileKept<Answer>(run: Run, call: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    call.then(
      (answer) => run.isAbandoned || resolve(answer),
      (error) => run.isAbandoned || reject(error),
    );
  });
}
