import type { Action } from "redux";

type Dispatch = (action: Action) => unknown;

let dispatchToStore: Dispatch = ({ type }) => {
  throw new Error(`"${type}" was dispatched before the store was created.`);
};

/** Dispatches to the store from modules that the store itself imports. */
export const dispatch: Dispatch = (action) => dispatchToStore(action);

export function bindDispatch(storeDispatch: Dispatch): void {
  dispatchToStore = storeDispatch;
}
