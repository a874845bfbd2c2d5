import { useCallback, useRef } from "react";
import { sendReadOnlyRequest } from "../../../data/sendRequest";
import { useAppStore } from "../../../data/store";
import { useLatestRef } from "../../../data/useLatestRef";
import { appState } from "../../../platform/appState";
import { getCMS, selectCMSReducer } from "../../../state/home";

const MAX_DELAY_MS = 20_000;

/**
 * Returns a function that reloads the visible content page after a flash sale, without a loading indicator or an alert.
 * The countdown ends on all phones at the same time, so each phone waits for a random time before its request.
 */
export function useReloadAfterSale(shownId: string) {
  const { dispatch, getState } = useAppStore();
  const latestShownId = useLatestRef(shownId);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return useCallback(
    function reloadLater() {
      const reload = async () => {
        const state = selectCMSReducer(getState());
        // The application usually also requests the page when the shopper returns from the background.
        if (appState.current === "background") return;
        // The expected response may be older than the end of the sale.
        if (state.isFetching) return reloadLater();
        const page = await sendReadOnlyRequest(getCMS, latestShownId.current);
        // If a page was requested meanwhile, its response replaces this one.
        if (selectCMSReducer(getState()) === state) dispatch(getCMS.success(page));
      };
      // If several sales end at the same time, one request is enough.
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void reload().catch(() => {}), Math.random() * MAX_DELAY_MS);
    },
    [dispatch, getState, latestShownId],
  );
}
