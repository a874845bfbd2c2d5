// Epics handle the requests that `app/state` declares: they call the back end, and dispatch the outcome and follow-up
// requests.

import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import { toAPIError } from "../gateway/toAPIError";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { waitForPendingOrder } from "./checkout/waitForPendingOrder";
import { explainUnknownOutcome, retryIdempotent } from "./unknownOutcome";

/**
 * What happens to a new request while another request of its queue is running. For requests from `useLoad`, it
 * only matters if the epic has a `queue`. Otherwise, they always replace their earlier request.
 * - start: both run at the same time.
 * - drop: the new request is dropped.
 * - replace: the new request replaces the running one.
 * - wait: the new request waits until the running one is done.
 */
export type WhileBusy = "start" | "drop" | "replace" | "wait";

export type EpicTask = {
  /**
   * Waits for a back-end call. If the request is cancelled meanwhile, the promise never settles, so that the code after
   * the call doesn't run with outdated data.
   */
  unlessCancelled<Result>(call: Promise<Result>): Promise<Result>;
  isNextPageRequest: boolean;
  readState<State, Value>(select: (state: State) => Value): Value;
};

/**
 * Requests that affect each other have the same queue, even if different screens send them. For example, "cart"
 * contains all requests that change the cart, calculate its total or order it.
 */
type QueueName = "cart" | "delivery" | "profile" | "returns" | "wishlist";

type AnyRequest = Pick<RequestDefinition<[], unknown, unknown>, "type" | "failure" | "options">;

export type EpicActions = readonly [outcome: Action, ...followUps: Action[]];

export type Epic = {
  request: AnyRequest;
  whileBusy: (action: Action) => WhileBusy;
  queue?: QueueName;
  run: (action: Action, task: EpicTask) => Promise<EpicActions>;
};

type ConcurrencyOptions<Payload> = {
  whileBusy?: WhileBusy | ((payload: Payload) => WhileBusy);
  /** Without a `queue`, only requests of the same type from the same screen affect each other. */
  queue?: QueueName;
};

type EpicOptions<Payload, Result> = ConcurrencyOptions<Payload> & {
  /** What to do if a change gets no response, so its outcome is unknown. "retry" is only for idempotent changes. */
  unknownOutcome?: "explain" | "retry";
  /**
   * Runs before the success action is dispatched, so that follow-up requests can use the data that it saves. If it throws
   * an error, the request fails with this error, although the back end has accepted the change.
   */
  beforeSuccess?: (result: Result, payload: Payload) => void;
  /** Requests that reload the changed data. */
  followUps?: readonly (() => Action)[];
};

/**
 * Creates an epic that calls the back end and dispatches the outcome. This one retries after a connection error:
 *
 *     createEpic(updateCartItem, repository.updateCartItem, { queue: "cart", unknownOutcome: "retry" })
 */
export function createEpic<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  call: (payload: Payload, task: EpicTask) => Promise<NoInfer<Result>>,
  { unknownOutcome, beforeSuccess, followUps = [], ...options }: EpicOptions<NoInfer<Payload>, NoInfer<Result>> = {},
): Epic {
  const run = async (payload: Payload, task: EpicTask): Promise<EpicActions> => {
    const response = callBackEnd(() => call(payload, task), unknownOutcome);
    const outcome = await task.unlessCancelled(response).then(
      (result) => {
        beforeSuccess?.(result, payload);
        return request.success(result);
      },
      (error) => request.failure(toAPIError(error)),
    );
    // Also reload the data after a failure, because outdated data may have caused it.
    return [outcome, ...followUps.map((createRequest) => createRequest())];
  };
  return createMultiStepEpic(request, run, options);
}

function callBackEnd<Result>(send: () => Promise<Result>, unknownOutcome?: "explain" | "retry"): Promise<Result> {
  if (unknownOutcome === "retry") return retryIdempotent(send);
  if (unknownOutcome === "explain") return explainUnknownOutcome(send());
  return send();
}

export type ItemOf<List> = List extends ListData<infer Item> ? Item : never;
type PageOf<List> = { items?: readonly ItemOf<List>[] } & Omit<List, "byId" | "ids" | "items">;

type PageRequest = { currentPage?: number; pageSize?: number };

type ListEpicOptions<Payload, Page> = ConcurrencyOptions<Payload> & {
  canLoadMore?: (page: Page, payload: Payload) => boolean;
};

/** Converts a fetched `Page`, `{ items: [{ id: 7 }] }`, to a `List`, `{ ids: [7], byId: { 7: { id: 7 } } }`. */
export function createListEpic<
  Args extends unknown[],
  Payload extends PageRequest,
  List extends ListData<unknown>,
  Page extends PageOf<List>,
>(
  request: RequestDefinition<Args, Payload, List>,
  call: (payload: Payload) => Promise<Page>,
  { canLoadMore = hasNextPage, ...options }: ListEpicOptions<Payload, Page> = {},
): Epic {
  const idField = request.options.list?.idField ?? "id";
  const run = async (payload: Payload, { unlessCancelled, isNextPageRequest }: EpicTask): Promise<EpicActions> => {
    const page = await unlessCancelled(call(payload));
    const { ids, byId } = DataListTransformation.transformListData(page.items ?? [], idField);
    const list = { ...page, ids, byId } as unknown as List;
    return [request.success(list, { isAppend: isNextPageRequest, canLoadMore: canLoadMore(page, payload) })];
  };
  return createMultiStepEpic(request, run, options);
}

/**
 * Some back ends count only the items of the page as `total_count`, or leave it out. Then a full page means that another
 * one may follow. Otherwise, the number of items doesn't matter, because a page in the middle of a list can be short.
 */
export function hasNextPage(
  { items = [], total_count = 0 }: { items?: readonly unknown[]; total_count?: number },
  { currentPage = 1, pageSize = Number.POSITIVE_INFINITY }: PageRequest,
): boolean {
  const countsOtherPages = total_count > items.length;
  return countsOtherPages ? currentPage * pageSize < total_count : items.length >= pageSize;
}

type MultiStepEpicOptions<Payload> = ConcurrencyOptions<Payload> & {
  /** All other requests of the "cart" queue wait for a pending order. */
  placesOrder?: boolean;
};

/**
 * `run` returns the actions to dispatch: first the outcome of the request, then further requests. If it throws an error,
 * the request fails with this error.
 */
export function createMultiStepEpic<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  run: (payload: Payload, task: EpicTask) => Promise<EpicActions>,
  options: MultiStepEpicOptions<NoInfer<Payload>> = {},
): Epic {
  const { queue, placesOrder = false } = options;
  // Requests of a queue run one after the other by default, and all other requests at the same time.
  const whileBusy = options.whileBusy ?? (queue ? "wait" : "start");
  // The back end closes the cart while it creates an order, so other requests of the cart must wait.
  const mustWaitForOrder = queue === "cart" && !placesOrder;
  return {
    request,
    queue,
    whileBusy: (action) => (typeof whileBusy === "string" ? whileBusy : whileBusy(action.payload as Payload)),
    async run(action, task) {
      if (mustWaitForOrder) await task.unlessCancelled(waitForPendingOrder());
      return run(action.payload as Payload, task);
    },
  };
}
