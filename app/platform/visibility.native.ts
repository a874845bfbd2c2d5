import { Dimensions, type HostInstance } from "react-native";
import type { Visibility } from "./visibility";

const MEASURE_INTERVAL_MS = 500;

type WatchedView = { view: HostInstance; isVisible: boolean; listener: (isVisible: boolean) => void };

/** Phones send no event when a view becomes visible, so a timer measures all of these views. */
const watchedViews = new Set<WatchedView>();
let ticker: ReturnType<typeof setInterval> | undefined;

function measureVisibility(entry: WatchedView) {
  entry.view.measureInWindow((left, top, width, height) => {
    if (!watchedViews.has(entry)) return;
    const window = Dimensions.get("window");
    const seenWidth = Math.min(left + width, window.width) - Math.max(left, 0);
    const seenHeight = Math.min(top + height, window.height) - Math.max(top, 0);
    const isVisible =
      width * height > 0 && seenWidth > 0 && seenHeight > 0 && seenWidth * seenHeight >= (width * height) / 2;
    if (isVisible === entry.isVisible) return;
    entry.isVisible = isVisible;
    entry.listener(isVisible);
  });
}

export const visibility: Visibility = {
  watch(view, listener) {
    const entry = { view, isVisible: false, listener };
    watchedViews.add(entry);
    ticker ??= setInterval(() => watchedViews.forEach(measureVisibility), MEASURE_INTERVAL_MS);
    return () => {
      watchedViews.delete(entry);
      if (watchedViews.size > 0) return;
      clearInterval(ticker);
      ticker = undefined;
    };
  },
};
