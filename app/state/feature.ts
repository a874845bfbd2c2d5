// A feature is a table of requests: the action types, creators, slice and selector of each follow from its row.

import { combineReducers, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { type Action, type ListParams, ReducerHelper, type SliceState } from "./ReducerHelper";

/** Type of the action that ends a member's session. */
export const SIGNED_OUT = "REFRESH_PROFILE";

export const PAGE_FIELDS = ["search_criteria", "total_count"] as const;

type Transition = "request" | "success" | "page" | "failure" | "reset";
type TransitionHandler = (state: SliceState, action: Action) => SliceState;

export type ListOptions = {
  /** Type that asks for the next page. */
  loadMoreType: string;
  /** Member of a record that tells it from the others. */
  idField: string;
  /** Members of the newest page that the list keeps beside its records; `PAGE_FIELDS` unless others are named. */
  pageFields?: readonly string[];
  /** The slice begins with an empty list instead of none. */
  startsEmpty?: boolean;
};

type RequestOptions = {
  /** Failure type, where it is not X_FAILURE. */
  failureType?: string;
  /** Type that empties the slice, where it is not CLEAR_X. */
  resetType?: string;
  /** The slice holds a member's data: sign-out empties it, and drops the answers still under way. */
  isMemberData?: boolean;
  /** The answer belongs to its payload: asking with another payload drops it at once. */
  clearOnNewPayload?: boolean;
  /** A 404 says that the record is gone: the old one must not stay. */
  clearOnNotFound?: boolean;
  /** The payload, which holds a password or a code, does not stay in the slice, nor the answer after a sign-out. */
  isSecret?: boolean;
  list?: ListOptions;
  /** Types of other families that move this slice too. */
  extraTransitions?: Readonly<Record<string, Transition>>;
};

/** What a row says about its slice. Rows that name the same slice share it. */
type SliceDefinition = {
  readonly sliceKey?: string;
  readonly options: RequestOptions;
  readonly transitions: Readonly<Record<string, Transition>>;
};

/** Makes the action that asks for something. The compiler knows with what, and what is answered. */
export type RequestCreator<Args extends unknown[], Payload, Result> = {
  (...args: Args): Action;
  readonly type: string;
  readonly slice?: SliceState<Result, Payload>;
};

/** A request family. Called, it makes the request; the flows make the outcome. */
export type RequestDefinition<Args extends unknown[], Payload, Result> = RequestCreator<Args, Payload, Result> &
  SliceDefinition & {
    readonly successType: string;
    readonly failureType: string;
    success(result: Result, params?: ListParams): Action;
    failure(error: unknown): Action;
    /** Takes the slice back to its beginning. */
    reset(): Action;
    /** Asks for the next page of a list. */
    loadMore: Result extends ListData<unknown> ? RequestCreator<Args, Payload, Result> : never;
    /** The same family, asked with these arguments in place of its payload. */
    withArguments<Others extends unknown[]>(
      getPayload: (...args: Others) => Payload,
    ): RequestDefinition<Others, Payload, Result>;
  };

type PayloadArguments<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** Without a slice key the answer stays in no slice. */
export function defineRequest<Payload, Result>(type: string, sliceKey?: string, options: RequestOptions = {}) {
  return createRequestDefinition<PayloadArguments<Payload>, Payload, Result>(
    type,
    sliceKey,
    options,
    (...args) => args[0] as Payload,
  );
}

/** A request whose slice holds data of the signed-in member or of the cart in hand. */
export function defineMemberRequest<Payload, Result>(type: string, sliceKey?: string, options: RequestOptions = {}) {
  return defineRequest<Payload, Result>(type, sliceKey, { ...options, isMemberData: true });
}

/** State that no request fills: the action's payload becomes the data. */
export function defineLocalState<Args extends unknown[], Data>(
  type: string,
  sliceKey: string,
  getPayload: (...args: Args) => Data,
  { move = "success", ...options }: RequestOptions & { move?: Transition } = {},
) {
  const actionCreator: RequestCreator<Args, void, Data> = createActionCreator(type, getPayload);
  return Object.assign(actionCreator, { sliceKey, options, transitions: { [type]: move } });
}

/** The requests of a feature, its group of slices at `path` in the state, and a selector for each row. */
export function createFeature<const Path extends string, Rows extends Record<string, SliceDefinition>>(
  path: Path,
  rows: Rows,
) {
  const rowsOf: Record<string, SliceDefinition[]> = {};
  const select: Record<string, (state: unknown) => unknown> = {};
  for (const [name, row] of Object.entries(rows)) {
    if (!row.sliceKey) continue;
    rowsOf[row.sliceKey] = [...(rowsOf[row.sliceKey] ?? []), row];
    const keys = [...path.split("."), row.sliceKey];
    select[name] = (state) => keys.reduce((at, key) => (at as Record<string, unknown>)[key], state);
  }
  const slices = Object.fromEntries(Object.entries(rowsOf).map(([key, ofSlice]) => [key, createSliceReducer(ofSlice)]));
  return { creators: rows, select: select as Selectors<Path, Rows>, reducer: combineReducers(slices) };
}

type StateAt<Path extends string> = Path extends `${infer Top}.${infer Rest}`
  ? { [Key in Top]: StateAt<Rest> }
  : { [Key in Path]: Record<string, SliceState> };

type Selectors<Path extends string, Rows> = {
  [Name in keyof Rows]: (
    state: StateAt<Path>,
  ) => Rows[Name] extends { readonly slice?: infer Slice } ? NonNullable<Slice> : never;
};

function createActionCreator<Args extends unknown[]>(type: string, getPayload: (...args: Args) => unknown) {
  const create = (...args: Args): Action => {
    const payload = getPayload(...args);
    return payload === undefined ? { type } : { type, payload };
  };
  return Object.assign(create, { type });
}

function createRequestDefinition<Args extends unknown[], Payload, Result>(
  type: string,
  sliceKey: string | undefined,
  options: RequestOptions,
  getPayload: (...args: Args) => Payload,
): RequestDefinition<Args, Payload, Result> {
  const { list, failureType: failure = `${type}_FAILURE`, resetType: reset = `CLEAR_${type}` } = options;
  const success = `${type}_SUCCESS`;
  const transitions: Record<string, Transition> = {
    [type]: "request",
    ...(list && { [list.loadMoreType]: "request" }),
    [success]: list ? "page" : "success",
    [failure]: "failure",
    [reset]: "reset",
    ...options.extraTransitions,
  };
  return Object.assign(createActionCreator(type, getPayload), {
    successType: success,
    failureType: failure,
    success: (payload: Result, params?: ListParams) => ({ type: success, payload, ...(params && { params }) }),
    failure: (error: unknown) => ({ type: failure, error }),
    reset: () => ({ type: reset }),
    // Only the creators of a list have a type for the next page, and only they are typed to offer it.
    loadMore: (list && createActionCreator(list.loadMoreType, getPayload)) as RequestDefinition<
      Args,
      Payload,
      Result
    >["loadMore"],
    withArguments: <Others extends unknown[]>(other: (...args: Others) => Payload) =>
      createRequestDefinition<Others, Payload, Result>(type, sliceKey, options, other),
    sliceKey,
    options,
    transitions,
  });
}

function createSliceReducer(rows: readonly SliceDefinition[]): Reducer<SliceState, Action> {
  const handlers: Record<string, TransitionHandler> = {};
  for (const { options, transitions } of rows) {
    const rowHandlers = createTransitionHandlers(options);
    for (const [type, move] of Object.entries(transitions)) handlers[type] = rowHandlers[move];
    if (options.isMemberData || options.isSecret) handlers[SIGNED_OUT] = rowHandlers.reset;
  }
  const initial = createInitialState(rows[0]?.options);
  return (state = initial, action) => handlers[action.type]?.(state, action) ?? state;
}

const createInitialState = (options?: RequestOptions) =>
  options?.list?.startsEmpty ? ReducerHelper.baseListReducer() : ReducerHelper.baseReducer();

function createTransitionHandlers(options: RequestOptions): Record<Transition, TransitionHandler> {
  return {
    request: (state, action) => {
      const asked = ReducerHelper.baseProcessRequest(state, action);
      if (options.isSecret) return { ...asked, params: undefined };
      return options.clearOnNewPayload && action.payload !== state.params ? { ...asked, data: undefined } : asked;
    },
    success: ReducerHelper.baseProcessSuccess,
    page: (state, action) => {
      const next = ReducerHelper.baseProcessForListSuccess(state, action, action.params?.isAppend === true);
      const page = action.payload as Record<string, unknown> | undefined;
      const fields = Object.fromEntries(
        (options.list?.pageFields ?? PAGE_FIELDS).map((field) => [field, page?.[field]]),
      );
      return { ...next, data: { ...(next.data as object), ...fields } };
    },
    failure: (state, action) => {
      const failed = ReducerHelper.baseProcessFailed(state, action);
      return options.clearOnNotFound && failed.error?.status === 404 ? { ...failed, data: undefined } : failed;
    },
    reset: () => createInitialState(options),
  };
}
