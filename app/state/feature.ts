// A feature is a table of requests. Each row defines the action types, the action creators, the slice and the selector
// of one request.

import { combineReducers, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { type Action, type ListParams, ReducerHelper, type SliceState } from "./ReducerHelper";

export const SIGNED_OUT = "REFRESH_PROFILE";

export const PAGE_FIELDS = ["search_criteria", "total_count"] as const;

type Transition = "request" | "success" | "page" | "failure" | "reset";
type TransitionHandler = (state: SliceState, action: Action) => SliceState;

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
  /** Signing out empties the slice and cancels pending requests. */
  isMemberData?: boolean;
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
    loadMore: Result extends ListData<unknown> ? RequestCreator<Args, Payload, Result> : never;
    withArguments<NewArgs extends unknown[]>(
      getPayload: (...args: NewArgs) => Payload,
    ): RequestDefinition<NewArgs, Payload, Result>;
  };

type PayloadArguments<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** If `sliceKey` is missing, the response isn't stored in the state. */
export function defineRequest<Payload, Result>(type: string, sliceKey?: string, options: RequestOptions = {}) {
  return createRequestDefinition<PayloadArguments<Payload>, Payload, Result>(
    type,
    sliceKey,
    options,
    (...args) => args[0] as Payload,
  );
}

export function defineMemberRequest<Payload, Result>(type: string, sliceKey?: string, options: RequestOptions = {}) {
  return defineRequest<Payload, Result>(type, sliceKey, { ...options, isMemberData: true });
}

/** Defines state that doesn't come from a request. The action's payload becomes the slice's `data`. */
export function defineLocalState<Args extends unknown[], Data>(
  type: string,
  sliceKey: string,
  getPayload: (...args: Args) => Data,
  { transition = "success", ...options }: RequestOptions & { transition?: Transition } = {},
) {
  const actionCreator: RequestCreator<Args, void, Data> = createActionCreator(type, getPayload);
  return Object.assign(actionCreator, { sliceKey, options, transitions: { [type]: transition } });
}

/** `path` is the path of the feature's slices in the state, such as "catalogReducers.productReducers". */
export function defineFeatureState<const Path extends string, Rows extends Record<string, SliceDefinition>>(
  path: Path,
  rows: Rows,
) {
  const rowsBySlice: Record<string, SliceDefinition[]> = {};
  const select: Record<string, (state: unknown) => unknown> = {};
  for (const [name, row] of Object.entries(rows)) {
    const { sliceKey } = row;
    if (!sliceKey) continue;
    rowsBySlice[sliceKey] = [...(rowsBySlice[sliceKey] ?? []), row];
    const keys = [...path.split("."), sliceKey];
    select[name] = (state) => getNestedValue(state, keys);
  }
  const reducers = Object.fromEntries(
    Object.entries(rowsBySlice).map(([sliceKey, sliceRows]) => [sliceKey, createSliceReducer(sliceRows)]),
  );
  return { creators: rows, select: select as Selectors<Path, Rows>, reducer: combineReducers(reducers) };
}

const getNestedValue = (state: unknown, keys: readonly string[]): unknown =>
  keys.reduce((value, key) => (value as Record<string, unknown>)[key], state);

type StateAt<Path extends string> = Path extends `${infer Top}.${infer Rest}`
  ? { [Key in Top]: StateAt<Rest> }
  : { [Key in Path]: Record<string, SliceState> };

type Selectors<Path extends string, Rows> = {
  [Name in keyof Rows]: (
    state: StateAt<Path>,
  ) => Rows[Name] extends { readonly slice?: infer Slice } ? NonNullable<Slice> : never;
};

function createActionCreator<Args extends unknown[]>(type: string, getPayload: (...args: Args) => unknown) {
  const createAction = (...args: Args): Action => {
    const payload = getPayload(...args);
    return payload === undefined ? { type } : { type, payload };
  };
  return Object.assign(createAction, { type });
}

function createRequestDefinition<Args extends unknown[], Payload, Result>(
  type: string,
  sliceKey: string | undefined,
  options: RequestOptions,
  getPayload: (...args: Args) => Payload,
): RequestDefinition<Args, Payload, Result> {
  const { list, failureType = `${type}_FAILURE`, resetType = `CLEAR_${type}` } = options;
  const successType = `${type}_SUCCESS`;
  const transitions: Record<string, Transition> = {
    [type]: "request",
    ...(list && { [list.loadMoreType]: "request" }),
    [successType]: list ? "page" : "success",
    [failureType]: "failure",
    [resetType]: "reset",
    ...options.extraTransitions,
  };
  return Object.assign(createActionCreator(type, getPayload), {
    successType,
    success: (payload: Result, params?: ListParams) => ({ type: successType, payload, ...(params && { params }) }),
    failure: (error: unknown) => ({ type: failureType, error }),
    reset: () => ({ type: resetType }),
    loadMore: (list && createActionCreator(list.loadMoreType, getPayload)) as RequestDefinition<
      Args,
      Payload,
      Result
    >["loadMore"],
    withArguments: <NewArgs extends unknown[]>(getNewPayload: (...args: NewArgs) => Payload) =>
      createRequestDefinition<NewArgs, Payload, Result>(type, sliceKey, options, getNewPayload),
    sliceKey,
    options,
    transitions,
  });
}

function createSliceReducer(rows: readonly SliceDefinition[]): Reducer<SliceState, Action> {
  const handlers: Record<string, TransitionHandler> = {};
  for (const { options, transitions } of rows) {
    const rowHandlers = createStateTransitionHandlers(options);
    for (const [type, transition] of Object.entries(transitions)) handlers[type] = rowHandlers[transition];
    if (options.isMemberData || options.isSecret) handlers[SIGNED_OUT] = rowHandlers.reset;
  }
  const initialState = createInitialState(rows[0]?.options);
  return (state = initialState, action) => handlers[action.type]?.(state, action) ?? state;
}

const createInitialState = (options?: RequestOptions) =>
  options?.list?.startsEmpty ? ReducerHelper.baseListReducer() : ReducerHelper.baseReducer();

function createStateTransitionHandlers(options: RequestOptions): Record<Transition, TransitionHandler> {
  return {
    request: (state, action) => {
      const next = ReducerHelper.baseProcessRequest(state, action);
      if (options.isSecret) return { ...next, params: undefined };
      const isDataOutdated = options.clearOnNewPayload && action.payload !== state.params;
      return isDataOutdated ? { ...next, data: undefined } : next;
    },
    success: ReducerHelper.baseProcessSuccess,
    page: (state, action) => {
      const next = ReducerHelper.baseProcessForListSuccess(state, action, action.params?.isAppend === true);
      const page = action.payload as Record<string, unknown> | undefined;
      const pageFields = options.list?.pageFields ?? PAGE_FIELDS;
      const fields = Object.fromEntries(pageFields.map((field) => [field, page?.[field]]));
      return { ...next, data: { ...(next.data as object), ...fields } };
    },
    failure: (state, action) => {
      const next = ReducerHelper.baseProcessFailed(state, action);
      const isRecordGone = options.clearOnNotFound && next.error?.status === 404;
      return isRecordGone ? { ...next, data: undefined } : next;
    },
    reset: () => createInitialState(options),
  };
}
