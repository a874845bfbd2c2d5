import type { Action } from "redux";

type Dispatch = (action: Action) => unknown;

let send: Dispatch = ({ type }) => {
  throw new Error(`"${type}" was dispatched before there was a store.`);
};

/** The store's dispatch, for code that the store itself stands on. */
export const dispatch: Dispatch = (action) => send(action);

/** Called once, with the store's own. */
export function bindDispatch(storeDispatch: Dispatch): void {
  send = storeDispatch;
}
