/*
 * Builds the next state of a slice as a request starts, succeeds or fails. `baseReducer` gives the
 * idle state, `baseProcessRequest` marks the slice as busy but keeps its `data`, and the success
 * or failure step sets `isFetching` back to `false`. Each step returns a new object and leaves the
 * old state unchanged. Lists go through `baseProcessForListSuccess`, which can append a page.
 */
import type { ListPage } from "../domain/catalog/contentRecords";
import type { ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";

export const ActionStatus = { NONE: "none", FETCHING: "fetching", REFRESHING: "refreshing", DONE: "done" } as const;

export type ListParams = { isAppend?: boolean; canLoadMore?: boolean };

export type Action = { type: string; payload?: unknown; error?: unknown; params?: ListParams & { refresh?: boolean } };

export type SliceState<Data = unknown, Payload = unknown> = {
  isFetching: boolean;
  /** The payload of the last request. */
  params?: Payload;
  /** The last successful response. It stays until another request succeeds. */
  data?: Data;
  error?: APIError;
  success: boolean;
  actionType: string;
  status: (typeof ActionStatus)[keyof typeof ActionStatus];
  canLoadMore?: boolean;
};

/** The items of all loaded pages. Fields of the whole list, such as `total_count`, come from the newest page. */
export type ListPages<Item> = ListData<Item> & Omit<ListPage<Item>, "items">;

const createEmptyList = (): ListData<unknown> => ({ byId: {}, ids: [] });

export const ReducerHelper = {
  baseReducer: (data?: unknown): SliceState => ({
    isFetching: false,
    params: undefined,
    data,
    error: undefined,
    success: false,
    actionType: "",
    status: ActionStatus.NONE,
  }),

  baseListReducer: (data: ListData<unknown> = createEmptyList()): SliceState => ReducerHelper.baseReducer(data),

  baseProcessRequest: (state: SliceState, action: Action): SliceState => ({
    ...state,
    status: action.params?.refresh ? ActionStatus.REFRESHING : ActionStatus.FETCHING,
    isFetching: true,
    params: action.payload,
    error: undefined,
    success: false,
    actionType: action.type,
  }),

  baseProcessSuccess: (state: SliceState, action: Action): SliceState => ({
    ...state,
    status: ActionStatus.DONE,
    isFetching: false,
    data: action.payload,
    error: undefined,
    success: true,
    actionType: action.type,
  }),

  // Keeps `data` and `params`, so the last good response stays readable after a failure. `DONE`
  // also follows a success, so read `success` to tell the two apart.
  baseProcessFailed: (state: SliceState, action: Action): SliceState => ({
    ...state,
    status: ActionStatus.DONE,
    isFetching: false,
    error: action.error as APIError | undefined,
    success: false,
    actionType: action.type,
  }),

  baseProcessForListSuccess: (state: SliceState, action: Action, isAppend: boolean): SliceState => {
    const previous = (state.data ?? createEmptyList()) as ListData<unknown>;
    const page = (action.payload ?? createEmptyList()) as ListData<unknown>;
    const byId = isAppend ? { ...previous.byId, ...page.byId } : page.byId;
    // With the ids `[1, 2]` loaded, a page with `[3, 4]` gives `[1, 2, 3, 4]` if it is appended,
    // and `[3, 4]` otherwise.
    const ids = isAppend ? [...previous.ids, ...page.ids] : page.ids;
    // `data` must follow the spread, which would otherwise leave the bare payload there.
    // `canLoadMore` is `true` for an action without `params`, but `false` if `params` lacks the
    // flag.
    return {
      ...ReducerHelper.baseProcessSuccess(state, action),
      data: { ...previous, byId, ids },
      canLoadMore: action.params ? Boolean(action.params.canLoadMore) : true,
    };
  },
};
