// Parts of the state that the device keeps, so that the next start shows them before any request has ended.

import { parseJson } from "../gateway/parseJson";
import { appState } from "../platform/appState";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { AppStore, RootState } from "./store";

type Parts = Record<string, object>;

/** The entries on the device, the parts that each holds, and where in the state these stand. */
const entries = {
  root: {
    names: ["homeReducers", "brandReducers", "promoReducers", "blogReducers"],
    group: (state: RootState): Parts => state,
  },
  generalReducers: {
    names: ["storeConfigReducer", "getAttributeSetReducer", "getColorAttributeSetReducer"],
    group: (state: RootState): Parts => state.generalReducers,
  },
  // It changes often, and must not have all the rest written with it.
  tab: { names: ["selectTabBarReducer"], group: (state: RootState): Parts => state.generalReducers },
  categoryReducers: {
    names: [
      "getCategoryReducer",
      "getCategoryListingReducer",
      "getAllCategoriesReducer",
      "getKlevuSearchBannerDataReducer",
    ],
    group: (state: RootState): Parts => state.catalogReducers.categoryReducers,
  },
};

/** What the store begins with. An entry that can't be read counts as absent, and so does a part that it lacks. */
export const keptState = () =>
  ({
    ...read("root"),
    generalReducers: { ...read("generalReducers"), ...read("tab") },
    catalogReducers: { categoryReducers: read("categoryReducers") },
  }) as Partial<RootState>;

function read(entry: keyof typeof entries): Parts {
  const kept = parseJson<Parts>(keyValueStorage.getString(entry));
  return pick(kept ?? {}, entries[entry].names);
}

const pick = (group: Partial<Parts>, names: readonly string[]): Parts =>
  Object.fromEntries(
    names.flatMap((name) => {
      const part = group[name];
      return isWhole(part) ? [[name, part]] : [];
    }),
  );

/** Selectors read what stands in a part without a look: with a null there the shop would never start again. */
const isWhole = (part: unknown): part is object =>
  typeof part === "object" && part !== null && !Object.values(part).includes(null);

const WRITE_EVERY_MS = 1000;

/** Writes the parts down soon after they have changed. */
export function keepOnDevice({ getState, subscribe }: AppStore): void {
  const texts = new WeakMap<object, string>();
  let written = getState();
  let nextWriting: ReturnType<typeof setTimeout> | undefined;

  function write() {
    clearTimeout(nextWriting);
    nextWriting = undefined;
    const state = getState();
    for (const [entry, { names, group }] of Object.entries(entries)) {
      const [now, before] = [group(state), group(written)];
      if (names.every((name) => now[name] === before[name])) continue;
      try {
        keyValueStorage.set(entry, textOf(pick(now, names), texts));
      } catch (error) {
        // On a full device the next start shows what was written before.
        console.warn(error);
      }
    }
    written = state;
  }

  subscribe(() => {
    nextWriting ??= setTimeout(write, WRITE_EVERY_MS);
  });
  // The system may end an application that is out of sight without another word.
  appState.onChange((state) => {
    if (state !== "active") write();
  });
}

/** As JSON. The parts hold whole menus and pages, so the text of one that has not changed is taken again. */
function textOf(parts: Parts, texts: WeakMap<object, string>): string {
  const members = Object.entries(parts).map(([name, part]) => {
    const text = texts.get(part) ?? JSON.stringify(part);
    texts.set(part, text);
    return `${JSON.stringify(name)}:${text}`;
  });
  return `{${members}}`;
}
