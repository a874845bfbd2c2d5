import { CustomerHelper } from "../domain/member/CustomerHelper";
import { getProfile, selectCustomer } from "../state/customer";
import { general, getAttributeSet, getColorAttributeSet, getStoreConfig } from "../state/general";
import type { Action, SliceState } from "../state/ReducerHelper";
import type { AppStore } from "./store";

/**
 * Asks again for what the start could not load and the whole shop stands on: without the catalogue's attributes no
 * colour can be chosen, and without the profile a member has no addresses.
 */
export function loadMissing({ getState, dispatch }: Pick<AppStore, "getState" | "dispatch">): void {
  const state = getState();
  const { select } = general;
  const needed: [SliceState, () => Action][] = [
    [select.getAttributeSet(state), getAttributeSet],
    [select.getColorAttributeSet(state), getColorAttributeSet],
    [select.getStoreConfig(state), getStoreConfig],
  ];
  if (CustomerHelper.isSignedIn()) needed.push([selectCustomer(state), getProfile]);
  for (const [{ data, isFetching }, load] of needed) if (!data && !isFetching) dispatch(load());
}
