// What a request does, one row each: the back-end call, what it leaves in memory, and the requests that follow.

import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import { toAPIError } from "../gateway/toAPIError";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { waitForPendingOrder } from "./checkout/waitForPendingOrder";
import { inDoubt, onceMore } from "./inDoubt";

/**
 * What becomes of a request while another one of its flow is running:
 * - concurrent: it runs beside it;
 * - drop-while-busy: it is dropped;
 * - latest-wins: it takes the other's place;
 * - queued: it waits for its turn.
 */
export type Policy = "concurrent" | "drop-while-busy" | "latest-wins" | "queued";

export type Task = {
  /**
   * Waits for a back-end call. What stands behind it never runs when the task has been replaced meanwhile or the
   * member has signed out, so that nothing of an old answer is kept.
   */
  wait<Answer>(call: Promise<Answer>): Promise<Answer>;
  /** The request is for the next page of a list. */
  isMore: boolean;
  /** The state of this moment, such as the record that a change has waited for. */
  read<State, Value>(select: (state: State) => Value): Value;
};

/**
 * What all screens share has one queue, in which every kind of change to it waits for the one before. "cart" holds all
 * that changes or sums the cart, to the order that ends it. Of what is wanted for the "delivery" only the newest counts.
 * "returns" are sent one after the other: the next can be the same.
 */
export type Queue = "cart" | "delivery" | "profile" | "returns" | "wishlist";

type AnyRequest = Pick<
  RequestDefinition<[], unknown, unknown>,
  "type" | "successType" | "failureType" | "failure" | "options"
>;

export type Flow = {
  request: AnyRequest;
  policy: (action: Action) => Policy;
  queue?: Queue;
  /** Answers with the actions to dispatch, the outcome first. When it fails, the request has failed. */
  run: (action: Action, task: Task) => Promise<readonly Action[]>;
};

/**
 * Without a queue the policy is one among the sender's own requests of this kind. In a queue it is one among all that
 * stands there, and each waits for its turn unless another policy is named.
 */
type PolicyOption<Payload> = { policy?: Policy | ((payload: Payload) => Policy); queue?: Queue };

type FlowOptions<Payload, Result> = PolicyOption<Payload> & {
  /**
   * It changes something, and may have done so when nobody answers. What names its end, such as a quantity, is sent "again"
   * then. Anything else is sent "once", and its failure tells of the doubt.
   */
  change?: "once" | "again";
  /** Runs on the answer before anyone is told of it, so that the requests that follow see what it keeps. */
  before?: (result: Result, payload: Payload) => void;
  /**
   * Requests that reload what a change affects, however it has ended: also one that is refused, or that nobody has answered,
   * can mean that the shopper sees something old.
   */
  followUps?: readonly (() => Action)[];
};

/** A request that is one call: its answer is the outcome. */
export function flow<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  call: (payload: Payload, task: Task) => Promise<NoInfer<Result>>,
  { change, before, followUps = [], ...options }: FlowOptions<NoInfer<Payload>, NoInfer<Result>> = {},
): Flow {
  return specialFlow(
    request,
    async (payload, task) => {
      const send = () => call(payload, task);
      const ending = change === "again" ? onceMore(send) : send();
      const outcome = await task.wait(change === "once" ? inDoubt(ending) : ending).then(
        (result) => {
          before?.(result, payload);
          return request.success(result);
        },
        (error) => request.failure(toAPIError(error)),
      );
      return [outcome, ...followUps.map((next) => next())];
    },
    options,
  );
}

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;
type PageOf<List> = { items?: readonly ItemOf<List>[] } & Omit<List, "byId" | "ids" | "items">;

type ListOptions<Payload, Page> = PolicyOption<Payload> & {
  /** Whether another page may follow, where that is not told by a full page. */
  canLoadMore?: (page: Page, payload: Payload) => boolean;
};

/** A request for a page of a list, the first or the next. */
export function listFlow<
  Args extends unknown[],
  Payload extends { pageSize?: number },
  List extends ListData<unknown>,
  Page extends PageOf<NoInfer<List>>,
>(
  request: RequestDefinition<Args, Payload, List>,
  call: (payload: Payload) => Promise<Page>,
  { canLoadMore = isFullPage, ...options }: ListOptions<NoInfer<Payload>, NoInfer<Page>> = {},
): Flow {
  const key = request.options.list?.idField ?? "id";
  return specialFlow(
    request,
    async (payload, { wait, isMore }) => {
      const page = await wait(call(payload));
      const records = DataListTransformation.transformListData(
        [...(page.items ?? [])] as Record<string, unknown>[],
        key,
      );
      // The slice keeps those of the page's other members that its row names.
      const list = { ...page, ...records } as unknown as List;
      return [request.success(list, { isAppend: isMore, canLoadMore: canLoadMore(page, payload) })];
    },
    options,
  );
}

const isFullPage = (
  page: { items?: readonly unknown[] },
  { pageSize = Number.POSITIVE_INFINITY }: { pageSize?: number },
) => (page.items?.length ?? 0) >= pageSize;

/** An order finds out itself what has become of the one before it. */
type SpecialOptions<Payload> = PolicyOption<Payload> & { isOrder?: boolean };

/** A request of several steps, written out: it answers with its outcome and the requests that follow. */
export function specialFlow<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  run: (payload: Payload, task: Task) => Promise<readonly Action[]>,
  { queue, isOrder = false, policy = queue ? "queued" : "concurrent" }: SpecialOptions<NoInfer<Payload>> = {},
): Flow {
  return {
    request,
    queue,
    policy: (action) => (typeof policy === "string" ? policy : policy(action.payload as Payload)),
    async run(action, task) {
      if (queue === "cart" && !isOrder) await task.wait(waitForPendingOrder());
      return run(action.payload as Payload, task);
    },
  };
}
