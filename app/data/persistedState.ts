// Saves parts of the state on the device, so that the next app launch can show them before any request has finished.

import { parseJson } from "../gateway/parseJson";
import { appState } from "../platform/appState";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { AppStore, RootState } from "./store";

type Slices = Record<string, object>;

const persistedEntries = {
  root: {
    sliceNames: ["homeReducers", "brandReducers", "promoReducers", "blogReducers"],
    getSlices: (state: RootState): Slices => state,
  },
  generalReducers: {
    sliceNames: ["storeConfigReducer", "getAttributeSetReducer", "getColorAttributeSetReducer"],
    getSlices: (state: RootState): Slices => state.generalReducers,
  },
  // The selected tab has its own entry, because it changes often. Otherwise the larger slices would be written again
  // each time.
  tab: { sliceNames: ["selectTabBarReducer"], getSlices: (state: RootState): Slices => state.generalReducers },
  categoryReducers: {
    sliceNames: [
      "getCategoryReducer",
      "getCategoryListingReducer",
      "getAllCategoriesReducer",
      "getKlevuSearchBannerDataReducer",
    ],
    getSlices: (state: RootState): Slices => state.catalogReducers.categoryReducers,
  },
};

/** Leaves out unreadable entries and invalid slices, which then start with their initial state. */
export const getPersistedState = () =>
  ({
    ...readPersistedEntry("root"),
    generalReducers: { ...readPersistedEntry("generalReducers"), ...readPersistedEntry("tab") },
    catalogReducers: { categoryReducers: readPersistedEntry("categoryReducers") },
  }) as Partial<RootState>;

function readPersistedEntry(entry: keyof typeof persistedEntries): Slices {
  const savedSlices = parseJson<Slices>(keyValueStorage.getString(entry));
  return pickValidSlices(savedSlices ?? {}, persistedEntries[entry].sliceNames);
}

const pickValidSlices = (slices: Partial<Slices>, sliceNames: readonly string[]): Slices =>
  Object.fromEntries(
    sliceNames.flatMap((name) => {
      const slice = slices[name];
      return isValidSlice(slice) ? [[name, slice]] : [];
    }),
  );

/** Selectors don't expect null, so a saved null would crash every app launch. */
const isValidSlice = (slice: unknown): slice is object =>
  typeof slice === "object" && slice !== null && !Object.values(slice).includes(null);

const SAVE_DELAY_MS = 1000;

/** Saves the slices of `persistedEntries` a second after they have changed. */
export function persistState({ getState, subscribe }: AppStore): void {
  let savedState = getState();
  let saveTimer: ReturnType<typeof setTimeout> | undefined;

  function saveChanges() {
    clearTimeout(saveTimer);
    saveTimer = undefined;
    const state = getState();
    for (const [entry, { sliceNames, getSlices }] of Object.entries(persistedEntries)) {
      const slices = getSlices(state);
      const savedSlices = getSlices(savedState);
      const hasChanged = sliceNames.some((name) => slices[name] !== savedSlices[name]);
      if (hasChanged) saveEntry(entry, pickValidSlices(slices, sliceNames));
    }
    savedState = state;
  }

  subscribe(() => {
    saveTimer ??= setTimeout(saveChanges, SAVE_DELAY_MS);
  });
  // Save at once when the application goes to the background, because the system may close it there without notice.
  appState.onChange((state) => {
    if (state !== "active") saveChanges();
  });
}

const jsonBySlice = new WeakMap<object, string>();

/** Only serializes slices that have changed, because some slices contain whole menus and pages. */
function saveEntry(entry: string, slices: Slices): void {
  const fields = Object.entries(slices).map(([name, slice]) => {
    const json = jsonBySlice.get(slice) ?? JSON.stringify(slice);
    jsonBySlice.set(slice, json);
    return `${JSON.stringify(name)}:${json}`;
  });
  try {
    keyValueStorage.set(entry, `{${fields.join(",")}}`);
  } catch (error) {
    // If the storage is full, the next app launch shows what was saved before.
    console.warn(error);
  }
}
