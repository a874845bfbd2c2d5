import type { Page } from "../domain/catalog/contentRecords";
import type { ListData } from "../gateway/DataListTransformation";
import type { APIError } from "../gateway/ResourceDescriptor";

export const ActionStatus = { NONE: "none", FETCHING: "fetching", REFRESHING: "refreshing", DONE: "done" } as const;

/** How a page of a list joins the slice. */
export type ListParams = { isAppend?: boolean; canLoadMore?: boolean };

export type Action = { type: string; payload?: unknown; error?: unknown; params?: ListParams & { refresh?: boolean } };

/** What the application knows about the last request of a family. */
export type SliceState<Data = unknown, Params = unknown> = {
  isFetching: boolean;
  /** Payload of the last request. */
  params?: Params;
  /** Answer of the last success; it stays while the next request runs and when that fails. */
  data?: Data;
  error?: APIError;
  success: boolean;
  /** Type of the last action that changed the slice. */
  actionType: string;
  status: (typeof ActionStatus)[keyof typeof ActionStatus];
  /** Lists only: whether another page may exist. */
  canLoadMore?: boolean;
};

/** The pages of a list that were loaded so far, with what the newest one says about the whole. */
export type ListPages<Item> = ListData<Item> & Omit<Page<Item>, "items">;

const createEmptyList = (): ListData<unknown> => ({ byId: {}, ids: [] });

/** The transitions of a slice. Each returns a new record and leaves the old one alone. */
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

  baseProcessFailed: (state: SliceState, action: Action): SliceState => ({
    ...state,
    status: ActionStatus.DONE,
    isFetching: false,
    // What a call is rejected with is the gateway's error record.
    error: action.error as APIError | undefined,
    success: false,
    actionType: action.type,
  }),

  /** A page replaces the list or, appended, follows it; whatever else the list's record holds stays. */
  baseProcessForListSuccess: (state: SliceState, action: Action, isAppend: boolean): SliceState => {
    const held = (state.data ?? createEmptyList()) as ListData<unknown>;
    const page = (action.payload ?? createEmptyList()) as ListData<unknown>;
    const list = isAppend ? { byId: { ...held.byId, ...page.byId }, ids: [...held.ids, ...page.ids] } : page;
    return {
      ...ReducerHelper.baseProcessSuccess(state, action),
      data: { ...held, byId: list.byId, ids: list.ids },
      canLoadMore: action.params ? Boolean(action.params.canLoadMore) : true,
    };
  },
};
