// Parts of the state that the device keeps, so that the next start shows them before any request has ended.

import type { Reducer } from "redux";
import { type PersistedState, persistReducer } from "redux-persist";
import autoMergeLevel2 from "redux-persist/lib/stateReconciler/autoMergeLevel2";
import { readJson } from "../gateway/readJson";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { Action } from "../state/ReducerHelper";

type Entry = Record<string, object>;

/** Keeps the named parts of a state under one entry. An entry that can't be read counts as absent. */
export function persisted<State>(entry: string, whitelist: (keyof State & string)[], reducer: Reducer<State, Action>) {
  return persistReducer<State, Action>(
    {
      key: entry,
      keyPrefix: "",
      whitelist,
      storage: entries,
      serialize: false,
      getStoredState: async () => readJson<PersistedState>(keyValueStorage.getString(entry)),
      // A slice that an earlier version did not have keeps its beginning.
      stateReconciler: autoMergeLevel2,
      // The storage answers at once: there is nothing to time out.
      timeout: 0,
    },
    reducer,
  );
}

const WRITE_EVERY_MS = 1000;

const changed = new Map<string, Entry>();
let nextWriting: ReturnType<typeof setTimeout> | undefined;

const entries = {
  getItem: async (key: string) => keyValueStorage.getString(key),
  removeItem: async (key: string) => keyValueStorage.remove(key),
  async setItem(key: string, entry: Entry) {
    changed.set(key, entry);
    nextWriting ??= setTimeout(writeChanges, WRITE_EVERY_MS);
  },
};

/** Writes at once what would be written within the next second. */
export function writeChanges(): void {
  clearTimeout(nextWriting);
  nextWriting = undefined;
  for (const [key, entry] of changed) {
    try {
      keyValueStorage.set(key, textOf(entry));
    } catch (error) {
      // On a full device the next start shows what was written before.
      console.warn(error);
    }
  }
  changed.clear();
}

const texts = new WeakMap<object, string>();

/** As JSON. The parts hold whole menus and pages, so the text of one that has not changed is taken again. */
function textOf(entry: Entry): string {
  const members = Object.entries(entry).map(([name, part]) => {
    const text = texts.get(part) ?? JSON.stringify(part);
    texts.set(part, text);
    return `${JSON.stringify(name)}:${text}`;
  });
  return `{${members}}`;
}
