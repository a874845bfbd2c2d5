import type { Action } from "redux";

type Dispatch = (action: Action) => unknown;

let send: Dispatch = ({ type }) => {
  throw new Error(`"${type}" was dispatched before there was a store.`);
};

/** Dispatches to the store from modules that the store itself imports. */
export const dispatch: Dispatch = (action) => send(action);

export function bindDispatch(storeDispatch: Dispatch): void {
  send = storeDispatch;
}
