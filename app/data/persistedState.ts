// Parts of the state that the device keeps, so that the next start shows them before any request has ended.

import { parseJson } from "../gateway/parseJson";
import { appState } from "../platform/appState";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { AppStore, RootState } from "./store";

type Slices = Record<string, object>;

/** The entries on the device, the parts that each holds, and where in the state these stand. */
const persistedEntries = {
  root: {
    sliceNames: ["homeReducers", "brandReducers", "promoReducers", "blogReducers"],
    getSlices: (state: RootState): Slices => state,
  },
  generalReducers: {
    sliceNames: ["storeConfigReducer", "getAttributeSetReducer", "getColorAttributeSetReducer"],
    getSlices: (state: RootState): Slices => state.generalReducers,
  },
  // It changes often, and must not have all the rest written with it.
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

/** What the store begins with. An entry that can't be read counts as absent, and so does a part that it lacks. */
export const getPersistedState = () =>
  ({
    ...readEntry("root"),
    generalReducers: { ...readEntry("generalReducers"), ...readEntry("tab") },
    catalogReducers: { categoryReducers: readEntry("categoryReducers") },
  }) as Partial<RootState>;

function readEntry(entry: keyof typeof persistedEntries): Slices {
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

/** Selectors read what stands in a part without a look: with a null there the shop would never start again. */
const isValidSlice = (slice: unknown): slice is object =>
  typeof slice === "object" && slice !== null && !Object.values(slice).includes(null);

const WRITE_DELAY_MS = 1000;

/** Writes the parts down soon after they have changed. */
export function persistState({ getState, subscribe }: AppStore): void {
  const serializedSlices = new WeakMap<object, string>();
  let writtenState = getState();
  let writeTimer: ReturnType<typeof setTimeout> | undefined;

  function write() {
    clearTimeout(writeTimer);
    writeTimer = undefined;
    const state = getState();
    for (const [entry, { sliceNames, getSlices }] of Object.entries(persistedEntries)) {
      const [now, before] = [getSlices(state), getSlices(writtenState)];
      if (sliceNames.every((name) => now[name] === before[name])) continue;
      try {
        keyValueStorage.set(entry, serializeSlices(pickValidSlices(now, sliceNames), serializedSlices));
      } catch (error) {
        // On a full device the next start shows what was written before.
        console.warn(error);
      }
    }
    writtenState = state;
  }

  subscribe(() => {
    writeTimer ??= setTimeout(write, WRITE_DELAY_MS);
  });
  // The system may end an application that is out of sight without another word.
  appState.onChange((state) => {
    if (state !== "active") write();
  });
}

/** As JSON. The parts hold whole menus and pages, so the text of one that has not changed is taken again. */
function serializeSlices(slices: Slices, serializedSlices: WeakMap<object, string>): string {
  const members = Object.entries(slices).map(([name, slice]) => {
    const text = serializedSlices.get(slice) ?? JSON.stringify(slice);
    serializedSlices.set(slice, text);
    return `${JSON.stringify(name)}:${text}`;
  });
  return `{${members}}`;
}
