// A feature is a table of requests: the action types, creators, slice and selector of each follow from its row.

import { combineReducers, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { type Action, type ListParams, ReducerHelper, type SliceState } from "./ReducerHelper";

/** Type of the action that ends a member's session. */
export const SIGNED_OUT = "REFRESH_PROFILE";

export const PAGE_FIELDS = ["search_criteria", "total_count"] as const;

type Transition = "request" | "success" | "page" | "failure" | "reset";
type Step = (state: SliceState, action: Action) => SliceState;

export type ListOptions = {
  /** Type that asks for the next page. */
  more: string;
  /** Member of a record that tells it from the others. */
  key: string;
  /** Members of the newest page that the list keeps beside its records; `PAGE_FIELDS` unless others are named. */
  fields?: readonly string[];
  /** The slice begins with an empty list instead of none. */
  beginsEmpty?: boolean;
};

type Options = {
  /** Failure type, where it is not X_FAILURE. */
  failure?: string;
  /** Type that empties the slice, where it is not CLEAR_X. */
  reset?: string;
  /** The slice holds a member's data: sign-out empties it, and drops the answers still under way. */
  ofMember?: boolean;
  /** The answer belongs to its payload: asking with another payload drops it at once. */
  ofPayload?: boolean;
  /** A 404 says that the record is gone: the old one must not stay. */
  canBeGone?: boolean;
  /** The payload, which holds a password or a code, does not stay in the slice, nor the answer after a sign-out. */
  secret?: boolean;
  list?: ListOptions;
  /** Types of other families that move this slice too. */
  also?: Readonly<Record<string, Transition>>;
};

/** What a row says about its slice. Rows that name the same slice share it. */
type Row = {
  readonly sliceKey?: string;
  readonly options: Options;
  readonly moves: Readonly<Record<string, Transition>>;
};

/** Makes the action that asks for something. The compiler knows with what, and what is answered. */
export type Ask<Args extends unknown[], Payload, Result> = {
  (...args: Args): Action;
  readonly type: string;
  readonly slice?: SliceState<Result, Payload>;
};

/** A request family. Called, it makes the request; the flows make the outcome. */
export type Request<Args extends unknown[], Payload, Result> = Ask<Args, Payload, Result> &
  Row & {
    readonly successType: string;
    readonly failureType: string;
    success(result: Result, params?: ListParams): Action;
    failure(error: unknown): Action;
    /** Takes the slice back to its beginning. */
    reset(): Action;
    /** Asks for the next page of a list. */
    more: Result extends ListData<unknown> ? Ask<Args, Payload, Result> : never;
    /** The same family, asked with these arguments in place of its payload. */
    takes<Others extends unknown[]>(payloadOf: (...args: Others) => Payload): Request<Others, Payload, Result>;
  };

type PayloadOnly<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** Without a slice key the answer stays in no slice. */
export function request<Payload, Result>(type: string, sliceKey?: string, options: Options = {}) {
  return family<PayloadOnly<Payload>, Payload, Result>(type, sliceKey, options, (...args) => args[0] as Payload);
}

/** A request whose slice holds data of the signed-in member or of the cart in hand. */
export function memberRequest<Payload, Result>(type: string, sliceKey?: string, options: Options = {}) {
  return request<Payload, Result>(type, sliceKey, { ...options, ofMember: true });
}

/** State that no request fills: the action's payload becomes the data. */
export function local<Args extends unknown[], Data>(
  type: string,
  sliceKey: string,
  payloadOf: (...args: Args) => Data,
  { move = "success", ...options }: Options & { move?: Transition } = {},
) {
  const ask: Ask<Args, void, Data> = creator(type, payloadOf);
  return Object.assign(ask, { sliceKey, options, moves: { [type]: move } });
}

/** The requests of a feature, its group of slices at `path` in the state, and a selector for each row. */
export function feature<const Path extends string, Rows extends Record<string, Row>>(path: Path, rows: Rows) {
  const rowsOf: Record<string, Row[]> = {};
  const select: Record<string, (state: unknown) => unknown> = {};
  for (const [name, row] of Object.entries(rows)) {
    if (!row.sliceKey) continue;
    rowsOf[row.sliceKey] = [...(rowsOf[row.sliceKey] ?? []), row];
    const keys = [...path.split("."), row.sliceKey];
    select[name] = (state) => keys.reduce((at, key) => (at as Record<string, unknown>)[key], state);
  }
  const slices = Object.fromEntries(Object.entries(rowsOf).map(([key, ofSlice]) => [key, sliceReducer(ofSlice)]));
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

function creator<Args extends unknown[]>(type: string, payloadOf: (...args: Args) => unknown) {
  const create = (...args: Args): Action => {
    const payload = payloadOf(...args);
    return payload === undefined ? { type } : { type, payload };
  };
  return Object.assign(create, { type });
}

function family<Args extends unknown[], Payload, Result>(
  type: string,
  sliceKey: string | undefined,
  options: Options,
  payloadOf: (...args: Args) => Payload,
): Request<Args, Payload, Result> {
  const { list, failure = `${type}_FAILURE`, reset = `CLEAR_${type}` } = options;
  const success = `${type}_SUCCESS`;
  const moves: Record<string, Transition> = {
    [type]: "request",
    ...(list && { [list.more]: "request" }),
    [success]: list ? "page" : "success",
    [failure]: "failure",
    [reset]: "reset",
    ...options.also,
  };
  return Object.assign(creator(type, payloadOf), {
    successType: success,
    failureType: failure,
    success: (payload: Result, params?: ListParams) => ({ type: success, payload, ...(params && { params }) }),
    failure: (error: unknown) => ({ type: failure, error }),
    reset: () => ({ type: reset }),
    // Only the creators of a list have a type for the next page, and only they are typed to offer it.
    more: (list && creator(list.more, payloadOf)) as Request<Args, Payload, Result>["more"],
    takes: <Others extends unknown[]>(other: (...args: Others) => Payload) =>
      family<Others, Payload, Result>(type, sliceKey, options, other),
    sliceKey,
    options,
    moves,
  });
}

function sliceReducer(rows: readonly Row[]): Reducer<SliceState, Action> {
  const steps: Record<string, Step> = {};
  for (const { options, moves } of rows) {
    const stepsOfRow = transitions(options);
    for (const [type, move] of Object.entries(moves)) steps[type] = stepsOfRow[move];
    if (options.ofMember || options.secret) steps[SIGNED_OUT] = stepsOfRow.reset;
  }
  const initial = beginning(rows[0]?.options);
  return (state = initial, action) => steps[action.type]?.(state, action) ?? state;
}

const beginning = (options?: Options) =>
  options?.list?.beginsEmpty ? ReducerHelper.baseListReducer() : ReducerHelper.baseReducer();

function transitions(options: Options): Record<Transition, Step> {
  return {
    request: (state, action) => {
      const asked = ReducerHelper.baseProcessRequest(state, action);
      if (options.secret) return { ...asked, params: undefined };
      return options.ofPayload && action.payload !== state.params ? { ...asked, data: undefined } : asked;
    },
    success: ReducerHelper.baseProcessSuccess,
    page: (state, action) => {
      const next = ReducerHelper.baseProcessForListSuccess(state, action, action.params?.isAppend === true);
      const page = action.payload as Record<string, unknown> | undefined;
      const fields = Object.fromEntries((options.list?.fields ?? PAGE_FIELDS).map((field) => [field, page?.[field]]));
      return { ...next, data: { ...(next.data as object), ...fields } };
    },
    failure: (state, action) => {
      const failed = ReducerHelper.baseProcessFailed(state, action);
      return options.canBeGone && failed.error?.status === 404 ? { ...failed, data: undefined } : failed;
    },
    reset: () => beginning(options),
  };
}
