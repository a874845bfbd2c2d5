import { appEvents } from "../platform/appEvents";
import { getAttributeSet, getColorAttributeSet, selectGetAttributeSet } from "../state/general";
import { sendRequest } from "./sendRequest";
import type { AppStore } from "./store";
import { retryUntilAvailable } from "./unknownOutcome";

/** The back end may not know the name, either, because products can keep the ids of deleted options. */
const MIN_INTERVAL_MS = 5 * 60_000;

/**
 * If a screen shows a colour, size or brand that the company has created since the app launch, loads all names again.
 */
export function loadNamesOfNewOptions({ getState }: Pick<AppStore, "getState">): () => void {
  let requestedAt = 0;
  const loadNames = () => {
    retryUntilAvailable(() => sendRequest(getAttributeSet)).catch(() => {});
    retryUntilAvailable(() => sendRequest(getColorAttributeSet)).catch(() => {});
  };
  return appEvents.on("unknownOption", (id) => {
    if (Date.now() - requestedAt < MIN_INTERVAL_MS) return;
    const { data: attributes, isFetching } = selectGetAttributeSet(getState());
    // For some orders, the id of a colour is also looked up among the sizes.
    const isKnown = attributes?.some(({ options }) => options.some(({ value }) => value === id));
    if (!attributes || isFetching || isKnown) return;
    requestedAt = Date.now();
    // Screens look up names while they are being rendered, when they can't send a request.
    setTimeout(loadNames);
  });
}
