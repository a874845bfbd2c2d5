import type { Reducer } from "redux";
import { persistReducer, type Storage } from "redux-persist";
import autoMergeLevel2 from "redux-persist/lib/stateReconciler/autoMergeLevel2";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { Action } from "../state/ReducerHelper.ts";

// The persistence layer expects promises. Of an entry that can't be read it takes nothing, as if there were none.
const storage: Storage = {
  getItem: async (key: string) => keyValueStorage.getString(key),
  setItem: async (key: string, text: string) => keyValueStorage.set(key, text),
  removeItem: async (key: string) => keyValueStorage.remove(key),
};

/** Keeps the named parts of a state on the device, where the next start finds them. */
export function persisted<State>(key: string, whitelist: (keyof State & string)[], reducer: Reducer<State, Action>) {
  return persistReducer<State, Action>(
    {
      key,
      whitelist,
      storage,
      // A slice that the last version did not know yet keeps its beginning.
      stateReconciler: autoMergeLevel2,
      // A changed part is written out once a second at most: some hold the whole catalogue.
      throttle: 1000,
      // The storage answers at once, so there is nothing to time out.
      timeout: 0,
    },
    reducer,
  );
}
