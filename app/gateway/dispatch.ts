import type { Action } from "redux";

type Dispatch = (action: Action) => unknown;

let dispatchToStore: Dispatch = ({ type }) => {
  throw new Error(`"${type}" was dispatched before the store was created.`);
};

/** For modules that can't import the store, because the store imports them. */
export const dispatch: Dispatch = (action) => dispatchToStore(action);

export function setStoreDispatch(storeDispatch: Dispatch): void {
  dispatchToStore = storeDispatch;
}
