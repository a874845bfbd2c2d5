// Epics handle the requests that `app/state` declares: they call the back end, and dispatch the outcome and follow-up
// requests.

import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";
import { toAPIError } from "../gateway/toAPIError";
import type { RequestDefinition } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { waitForPendingOrder } from "./checkout/waitForPendingOrder";
import { explainUnknownOutcome, retryIdempotent } from "./unknownOutcome";

/**
 * What happens to a new request while another request of its queue is running:
 * - concurrent: both run at the same time.
 * - drop-while-busy: the new request is dropped. A screen's request with other content waits instead.
 * - latest-wins: the new request replaces the other.
 * - queued: the new request waits.
 */
export type ConcurrencyPolicy = "concurrent" | "drop-while-busy" | "latest-wins" | "queued";

export type EpicTask = {
  /**
   * Waits for a back-end call. Never resolves if the request was replaced or the member has signed out meanwhile, so
   * that the code after it never uses an outdated response.
   */
  unlessCancelled<Result>(call: Promise<Result>): Promise<Result>;
  isNextPage: boolean;
  /** Reads the current state, which can have changed while the request was waiting. */
  readState<State, Value>(select: (state: State) => Value): Value;
};

/**
 * Requests that change the same data share a queue, even if they come from different screens:
 * - cart: whatever changes the cart, calculates its total or orders it.
 * - delivery: the delivery that the checkout prepares. Only the latest one counts.
 * - returns: a return request can repeat an earlier one, and needs to know the outcome of that.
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
  /** Returns the actions to dispatch, the outcome first. If it throws, the request has failed. */
  run: (action: Action, task: EpicTask) => Promise<readonly Action[]>;
};

/**
 * Without a queue, the policy compares requests of the same kind and sender, which run at the same time by default. In
 * a queue, it compares all requests of the queue, which run one after the other by default.
 */
type ConcurrencyOptions<Payload> = {
  policy?: ConcurrencyPolicy | ((payload: Payload) => ConcurrencyPolicy);
  queue?: QueueName;
};

type EpicOptions<Payload, Result> = ConcurrencyOptions<Payload> & {
  /**
   * What happens to a change that gets no response and may have been made or not. "retry" sends it again, and is only
   * for idempotent changes. "explain" shows the shopper that the outcome is unknown.
   */
  unknownOutcome?: "explain" | "retry";
  /** Runs before the success is dispatched, so that follow-up requests can use what it saves. */
  beforeSuccess?: (result: Result, payload: Payload) => void;
  /**
   * Requests that reload the data that a change affects. A failed change sends them too, because the failure can mean
   * that the shopper sees outdated data.
   */
  followUps?: readonly (() => Action)[];
};

export function createEpic<Args extends unknown[], Payload, Result>(
  request: RequestDefinition<Args, Payload, Result>,
  call: (payload: Payload, task: EpicTask) => Promise<NoInfer<Result>>,
  { unknownOutcome, beforeSuccess, followUps = [], ...options }: EpicOptions<NoInfer<Payload>, NoInfer<Result>> = {},
): Epic {
  return createCustomEpic(
    request,
    async (payload, task) => {
      const response = handleMissingResponse(() => call(payload, task), unknownOutcome);
      const outcome = await task.unlessCancelled(response).then(
        (result) => {
          beforeSuccess?.(result, payload);
          return request.success(result);
        },
        (error) => request.failure(toAPIError(error)),
      );
      return [outcome, ...followUps.map((createRequest) => createRequest())];
    },
    options,
  );
}

function handleMissingResponse<Result>(
  send: () => Promise<Result>,
  unknownOutcome?: "explain" | "retry",
): Promise<Result> {
  if (unknownOutcome === "retry") return retryIdempotent(send);
  return unknownOutcome === "explain" ? explainUnknownOutcome(send()) : send();
}

type ItemOf<List> = List extends ListData<infer Item> ? Item : never;
type PageOf<List> = { items?: readonly ItemOf<List>[] } & Omit<List, "byId" | "ids" | "items">;

type ListEpicOptions<Payload, Page> = ConcurrencyOptions<Payload> & {
  /** Whether another page may follow. By default, a full page means so. */
  canLoadMore?: (page: Page, payload: Payload) => boolean;
};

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
  const idField = request.options.list?.idField ?? "id";
  return createCustomEpic(
    request,
    async (payload, { unlessCancelled, isNextPage }) => {
      const page = await unlessCancelled(call(payload));
      const records = [...(page.items ?? [])] as Record<string, unknown>[];
      const listData = DataListTransformation.transformListData(records, idField);
      // The reducer only keeps the page's fields that the request names in `pageFields`.
      const list = { ...page, ...listData } as unknown as List;
      return [request.success(list, { isAppend: isNextPage, canLoadMore: canLoadMore(page, payload) })];
    },
    options,
  );
}

const isFullPage = (
  page: { items?: readonly unknown[] },
  { pageSize = Number.POSITIVE_INFINITY }: { pageSize?: number },
) => (page.items?.length ?? 0) >= pageSize;

/** The request that places an order looks up earlier orders itself, so it doesn't wait for them. */
type CustomEpicOptions<Payload> = ConcurrencyOptions<Payload> & { placesOrder?: boolean };

/** Handles a request that takes several steps. `run` returns the outcome first, then the follow-up requests. */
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
