import { appEvents } from "../platform/appEvents";
import { getAttributeSet, getColorAttributeSet, selectGetAttributeSet } from "../state/general";
import { sendRequest } from "./sendRequest";
import type { AppStore } from "./store";
import { retryUntilAvailable } from "./unknownOutcome";

/**
 * If a screen shows a colour, size or brand that the company has created since the app launch, loads all names again.
 * Each option causes only one request, because the back end may not know its name, either.
 */
export function loadNamesOfNewOptions({ getState }: Pick<AppStore, "getState">): () => void {
  const requestedIds = new Set<string>();
  let isLoading = false;
  const loadNames = async () => {
    await Promise.allSettled([
      retryUntilAvailable(() => sendRequest(getAttributeSet)),
      retryUntilAvailable(() => sendRequest(getColorAttributeSet)),
    ]);
    isLoading = false;
  };
  return appEvents.on("unknownOption", (id = "") => {
    const { data: attributes, isFetching } = selectGetAttributeSet(getState());
    if (!attributes || isFetching || requestedIds.has(id)) return;
    requestedIds.add(id);
    // For some orders, the id of a colour is also looked up among the sizes.
    const isKnown = attributes.some(({ options }) => options.some(({ value }) => value === id));
    if (isKnown || isLoading) return;
    isLoading = true;
    // Screens look up names while they are being rendered, when they can't send a request.
    setTimeout(loadNames);
  });
}
