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
  return useCallback(() => {
    const initialState = selectCMSReducer(getState());
    // If a page was requested meanwhile, its response replaces this one. The application usually also requests the page
    // when the shopper returns from the background.
    const isNeeded = () =>
      !initialState.isFetching && selectCMSReducer(getState()) === initialState && appState.current !== "background";
    const reload = async () => {
      if (!isNeeded()) return;
      const page = await sendReadOnlyRequest(getCMS, latestShownId.current);
      if (isNeeded()) dispatch(getCMS.success(page));
    };
    // If several sales end at the same time, one request is enough.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void reload().catch(() => {}), Math.random() * MAX_DELAY_MS);
  }, [dispatch, getState, latestShownId]);
}
