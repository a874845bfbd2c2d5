// What a request does, one row each: the back-end call, what it leaves in memory, and the requests that follow.

import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import { toAPIError } from "../gateway/toAPIError";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { waitForPendingOrder } from "./checkout/waitForPendingOrder";
import { explainUnknownOutcome, retryIdempotent } from "./unknownOutcome";

/**
 * What becomes of a request while another one of its flow is running:
 * - concurrent: it runs beside it;
 * - drop-while-busy: it is dropped;
 * - latest-wins: it takes the other's place;
 * - queued: it waits for its turn.
 */
export type ConcurrencyPolicy = "concurrent" | "drop-while-busy" | "latest-wins" | "queued";

export type EpicTask = {
  /**
   * Waits for a back-end call. What stands behind it never runs when the task has been replaced meanwhile or the
   * member has signed out, so that nothing of an old answer is kept.
   */
  unlessCancelled<Result>(call: Promise<Result>): Promise<Result>;
  /** The request is for the next page of a list. */
  isNextPage: boolean;
  /** The state of this moment, such as the record that a change has waited for. */
  readState<State, Value>(select: (state: State) => Value): Value;
};

/**
 * What all screens share has one queue, in which every kind of change to it waits for the one before. "cart" holds all
 * that changes or sums the cart, to the order that ends it. Of what is wanted for the "delivery" only the newest counts.
 * "returns" are sent one after the other: the next can be the same.
 */
export type QueueName = "cart" | "delivery" | "profile" | "returns" | "wishlist";

type AnyRequest = Pick<
  RequestDefinition<[], unknown, unknown>,
  "type" | "successType" | "failureType" | "failure" | "options"
>;

export type Epic = {
  request: AnyRequest;
  policy: (action: Action) => ConcurrencyPolicy;
  queue?: QueueName;
  /** Answers with the actions to dispatch, the outcome first. When it fails, the request has failed. */
  run: (action: Action, task: EpicTask) => Promise<readonly Action[]>;
};

/**
 * Without a queue the policy is one among the sender's own requests of this kind. In a queue it is one among all that
 * stands there, and each waits for its turn unless another policy is named.
 */
type ConcurrencyOptions<Payload> = {
  policy?: ConcurrencyPolicy | ((payload: Payload) => ConcurrencyPolicy);
  queue?: QueueName;
};

type EpicOptions<Payload, Result> = ConcurrencyOptions<Payload> & {
  /**
   * It changes something, and may have done so when nobody answers. What names its end, such as a quantity, is sent again ("retry")
   * then. Anything else is sent once ("explain"), and its failure tells of the doubt.
   */
  unknownOutcome?: "explain" | "retry";
  /** Runs on the answer before anyone is told of it, so that the requests that follow see what it keeps. */
  beforeSuccess?: (result: Result, payload: Payload) => void;
  /**
   * Requests that reload what a change affects, however it has ended: also one that is refused, or that nobody has answered,
   * can mean that the shopper sees something old.
   */
  followUps?: readonly (() => Action)[];
};

/** A request that is one call: its answer is the outcome. */
export function createEpic<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  call: (payload: Payload, task: EpicTask) => Promise<NoInfer<Result>>,
  { unknownOutcome, beforeSuccess, followUps = [], ...options }: EpicOptions<NoInfer<Payload>, NoInfer<Result>> = {},
): Epic {
  return createCustomEpic(
    request,
    async (payload, task) => {
      const send = () => call(payload, task);
      const ending = unknownOutcome === "retry" ? retryIdempotent(send) : send();
      const outcome = await task
        .unlessCancelled(unknownOutcome === "explain" ? explainUnknownOutcome(ending) : ending)
        .then(
          (result) => {
            beforeSuccess?.(result, payload);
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

type ListEpicOptions<Payload, Page> = ConcurrencyOptions<Payload> & {
  /** Whether another page may follow, where that is not told by a full page. */
  canLoadMore?: (page: Page, payload: Payload) => boolean;
};

/** A request for a page of a list, the first or the next. */
export function createListEpic<
  Args extends unknown[],
  Payload extends { pageSize?: number },
  List extends ListData<unknown>,
  Page extends PageOf<NoInfer<List>>,
>(
  request: RequestDefinition<Args, Payload, List>,
  call: (payload: Payload) => Promise<Page>,
  { canLoadMore = isFullPage, ...options }: ListEpicOptions<NoInfer<Payload>, NoInfer<Page>> = {},
): Epic {
  const key = request.options.list?.idField ?? "id";
  return createCustomEpic(
    request,
    async (payload, { unlessCancelled, isNextPage }) => {
      const page = await unlessCancelled(call(payload));
      const records = DataListTransformation.transformListData(
        [...(page.items ?? [])] as Record<string, unknown>[],
        key,
      );
      // The slice keeps those of the page's other members that its row names.
      const list = { ...page, ...records } as unknown as List;
      return [request.success(list, { isAppend: isNextPage, canLoadMore: canLoadMore(page, payload) })];
    },
    options,
  );
}

const isFullPage = (
  page: { items?: readonly unknown[] },
  { pageSize = Number.POSITIVE_INFINITY }: { pageSize?: number },
) => (page.items?.length ?? 0) >= pageSize;

/** An order finds out itself what has become of the one before it. */
type CustomEpicOptions<Payload> = ConcurrencyOptions<Payload> & { placesOrder?: boolean };

/** A request of several steps, written out: it answers with its outcome and the requests that follow. */
export function createCustomEpic<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  run: (payload: Payload, task: EpicTask) => Promise<readonly Action[]>,
  { queue, placesOrder = false, policy = queue ? "queued" : "concurrent" }: CustomEpicOptions<NoInfer<Payload>> = {},
): Epic {
  return {
    request,
    queue,
    policy: (action) => (typeof policy === "string" ? policy : policy(action.payload as Payload)),
    async run(action, task) {
      if (queue === "cart" && !placesOrder) await task.unlessCancelled(waitForPendingOrder());
      return run(action.payload as Payload, task);
    },
  };
}
