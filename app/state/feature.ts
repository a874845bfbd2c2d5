// A feature is a table of requests. The definition of a request determines its actions, its slice and its selector.

import { combineReducers, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { type Action, type ListParams, ReducerHelper, type SliceState } from "./ReducerHelper";

export const SIGNED_OUT = "REFRESH_PROFILE";

export const PAGE_FIELDS = ["search_criteria", "total_count"] as const;

type Transition = "request" | "success" | "page" | "failure" | "reset";
type TransitionReducer = (state: SliceState, action: Action) => SliceState;

export type ListOptions = {
  loadMoreType: string;
  idField: string;
  /**
   * `data` combines the items of all loaded pages. These other fields come from the newest page only. The default is
   * `PAGE_FIELDS`.
   */
  pageFields?: readonly string[];
  /** Before the first response, `data` is an empty list instead of `undefined`. */
  startsEmpty?: boolean;
};

type RequestOptions = {
  /** For a request with the type `X`, the default is `X_FAILURE`. */
  failureType?: string;
  /** The type of the action that empties the slice. For a request with the type `X`, the default is `CLEAR_X`. */
  resetType?: string;
  /**
   * The data belongs to the session of a member or a guest:
   * - Signing out empties the slice and cancels pending requests. A member who taps the button for it signs out only after
   *   pending changes are saved.
   * - `useLoad` and `usePages` wait until the session is known, and load again after each sign-in and sign-out.
   */
  isSessionData?: boolean;
  /** A request with another payload empties the slice at once, because the old response doesn't belong to it. */
  clearOnNewPayload?: boolean;
  /** A response with status 404 empties the slice, because the record doesn't exist any more. */
  clearOnNotFound?: boolean;
  /** The payload contains a password or a code. The slice doesn't store it, and signing out deletes the response. */
  isSecret?: boolean;
  list?: ListOptions;
  /** The keys are action types. These transitions are added to the default ones, or replace them. */
  extraTransitions?: Readonly<Record<string, Transition>>;
};

/** Requests with the same `sliceKey` share a slice. */
type SliceDefinition = {
  readonly sliceKey?: string;
  readonly options: RequestOptions;
  readonly transitions: Readonly<Record<string, Transition>>;
};

/**
 * Creates the action that starts a request. `slice` is never set. It only declares the types of the payload and the
 * response.
 */
export type RequestCreator<Args extends unknown[], Payload, Result> = {
  (...args: Args): Action;
  readonly type: string;
  readonly slice?: SliceState<Result, Payload>;
};

/** Calling the definition creates the action that starts the request. Epics create the success and failure actions. */
export type RequestDefinition<Args extends unknown[], Payload, Result> = RequestCreator<Args, Payload, Result> &
  SliceDefinition & {
    readonly successType: string;
    success(result: Result, params?: ListParams): Action;
    failure(error: unknown): Action;
    reset(): Action;
    loadMore: LoadMore<Args, Payload, Result>;
    withArguments<NewArgs extends unknown[]>(
      getPayload: (...args: NewArgs) => Payload,
    ): RequestDefinition<NewArgs, Payload, Result>;
  };

type LoadMore<Args extends unknown[], Payload, Result> =
  Result extends ListData<unknown> ? RequestCreator<Args, Payload, Result> : never;

type PayloadArguments<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** If `sliceKey` is missing, the response isn't stored in the state. */
export function defineRequest<Payload, Result>(
  type: string,
  sliceKey?: string,
  options?: RequestOptions,
): RequestDefinition<PayloadArguments<Payload>, Payload, Result> {
  return createRequestDefinition(type, (...[payload]) => payload as Payload, { sliceKey, ...options });
}

/** For data that belongs to the session, see `isSessionData`. */
export function defineSessionRequest<Payload, Result>(type: string, sliceKey?: string, options: RequestOptions = {}) {
  return defineRequest<Payload, Result>(type, sliceKey, { ...options, isSessionData: true });
}

/** Defines state without a request, such as the selected tab. The slice stores the payload as its `data`. */
export function defineLocalState<Args extends unknown[], Data>(
  type: string,
  sliceKey: string,
  getPayload: (...args: Args) => Data,
  options: RequestOptions = {},
) {
  const actionCreator: RequestCreator<Args, void, Data> = createActionCreator(type, getPayload);
  const transitions: Record<string, Transition> = { [type]: "success", ...options.extraTransitions };
  return Object.assign(actionCreator, { sliceKey, options, transitions });
}

/**
 * Creates the reducer and the selectors of a feature:
 *
 *     const cart = defineFeatureState("cartReducers", { getCart: defineRequest("GET_CART", "getCartReducer") });
 *     cart.select.getCart(state); // returns state.cartReducers.getCartReducer
 */
export function defineFeatureState<const Path extends string, Requests extends Record<string, SliceDefinition>>(
  path: Path,
  requests: Requests,
) {
  const select: Record<string, (state: unknown) => unknown> = {};
  const reducers: Record<string, Reducer<SliceState, Action>> = {};
  for (const [name, { sliceKey }] of Object.entries(requests)) {
    // Without a `sliceKey`, the response isn't stored in the state.
    if (!sliceKey) continue;
    // The path can have two parts, such as "catalogReducers.productReducers".
    const keys = [...path.split("."), sliceKey];
    select[name] = (state) => getNestedValue(state, keys);
    // Requests can share a slice. For example, `getProfile` and `updateProfile` both store the profile.
    const requestsOfSlice = Object.values(requests).filter((request) => request.sliceKey === sliceKey);
    reducers[sliceKey] ??= createSliceReducer(requestsOfSlice);
  }
  return { creators: requests, select: select as Selectors<Path, Requests>, reducer: combineReducers(reducers) };
}

const getNestedValue = (state: unknown, keys: readonly string[]): unknown =>
  keys.reduce((value, key) => (value as Record<string, unknown>)[key], state);

type StateAt<Path extends string> = Path extends `${infer Top}.${infer Rest}`
  ? { [Key in Top]: StateAt<Rest> }
  : { [Key in Path]: Record<string, SliceState> };

type Selectors<Path extends string, Requests> = {
  [Name in keyof Requests]: (
    state: StateAt<Path>,
  ) => Requests[Name] extends { readonly slice?: infer Slice } ? NonNullable<Slice> : never;
};

function createActionCreator<Args extends unknown[]>(type: string, getPayload: (...args: Args) => unknown) {
  const createAction = (...args: Args): Action => {
    const payload = getPayload(...args);
    return payload === undefined ? { type } : { type, payload };
  };
  return Object.assign(createAction, { type });
}

/**
 * With the type "GET_CART", this function returns `getCart`:
 *
 *     getCart();             // creates the action { type: "GET_CART" }, which starts the request
 *     getCart.success(cart); // creates the action { type: "GET_CART_SUCCESS", payload: cart }
 *     getCart.transitions;   // how actions change the slice: { GET_CART: "request", GET_CART_SUCCESS: "success", … }
 */
function createRequestDefinition<Args extends unknown[], Payload, Result>(
  type: string,
  getPayload: (...args: Args) => Payload,
  options: RequestOptions & { sliceKey?: string },
): RequestDefinition<Args, Payload, Result> {
  const { sliceKey, list, failureType = `${type}_FAILURE`, resetType = `CLEAR_${type}`, extraTransitions } = options;
  const successType = `${type}_SUCCESS`;
  const transitions: Record<string, Transition> = {
    [type]: "request",
    ...(list && { [list.loadMoreType]: "request" }),
    [successType]: list ? "page" : "success",
    [failureType]: "failure",
    [resetType]: "reset",
    ...extraTransitions,
  };
  return Object.assign(createActionCreator(type, getPayload), {
    sliceKey,
    options,
    transitions,
    successType,
    success: (payload: Result, params?: ListParams) => ({ type: successType, payload, params }),
    failure: (error: unknown) => ({ type: failureType, error }),
    reset: () => ({ type: resetType }),
    loadMore: (list && createActionCreator(list.loadMoreType, getPayload)) as LoadMore<Args, Payload, Result>,
    // The same request, called with other arguments: `getOrder(7, email)` instead of `getOrder({ orderId: 7, email })`.
    withArguments: <NewArgs extends unknown[]>(getNewPayload: (...args: NewArgs) => Payload) =>
      createRequestDefinition<NewArgs, Payload, Result>(type, getNewPayload, options),
  });
}

/** The transitions of a request are, for example, `{ GET_CART: "request", GET_CART_SUCCESS: "success" }`. */
function createSliceReducer(requests: readonly SliceDefinition[]): Reducer<SliceState, Action> {
  const reducersByActionType: Record<string, TransitionReducer> = {};
  for (const { options, transitions } of requests) {
    const reducers = createTransitionReducers(options);
    for (const [type, transition] of Object.entries(transitions)) reducersByActionType[type] = reducers[transition];
    if (options.isSessionData || options.isSecret) reducersByActionType[SIGNED_OUT] = reducers.reset;
  }
  const initialState = createInitialState(requests[0]?.options);
  return (state = initialState, action) => reducersByActionType[action.type]?.(state, action) ?? state;
}

const createInitialState = (options?: RequestOptions) =>
  options?.list?.startsEmpty ? ReducerHelper.baseListReducer() : ReducerHelper.baseReducer();

/**
 * Returns the reducer of each transition. For example, "success" stores the response: with the action
 * `{ type: "GET_CART_SUCCESS", payload: cart }`, the slice becomes `{ data: cart, isFetching: false, … }`.
 */
function createTransitionReducers(options: RequestOptions): Record<Transition, TransitionReducer> {
  const { isSecret, clearOnNewPayload, clearOnNotFound, list } = options;
  return {
    request(state, action) {
      const next = ReducerHelper.baseProcessRequest(state, action);
      // `params` is the payload of the latest request. Don't store a password there.
      if (isSecret) return { ...next, params: undefined };
      // The payload is a text, such as the id of a content block.
      const isDataOutdated = clearOnNewPayload && action.payload !== state.params;
      return isDataOutdated ? { ...next, data: undefined } : next;
    },
    success: ReducerHelper.baseProcessSuccess,
    page(state, action) {
      const isAppend = action.params?.isAppend === true;
      const next = ReducerHelper.baseProcessForListSuccess(state, action, isAppend);
      const itemsOfAllPages = next.data as ListData<unknown>;
      // Fields that describe the whole list, such as `total_count`, come from the new page.
      const page = action.payload as Record<string, unknown> | undefined;
      const listFields = (list?.pageFields ?? PAGE_FIELDS).map((name) => [name, page?.[name]]);
      return { ...next, data: { ...itemsOfAllPages, ...Object.fromEntries(listFields) } };
    },
    failure(state, action) {
      const next = ReducerHelper.baseProcessFailed(state, action);
      const isRecordGone = clearOnNotFound && next.error?.status === 404;
      return isRecordGone ? { ...next, data: undefined } : next;
    },
    reset: () => createInitialState(options),
  };
}
