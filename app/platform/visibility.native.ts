import { Dimensions, type HostInstance } from "react-native";
import type { Visibility } from "./visibility";

const MEASURE_INTERVAL_MS = 500;

type WatchedView = { view: HostInstance; isVisible: boolean; listener: (isVisible: boolean) => void };

/** Phones send no event when a view becomes visible, so a timer measures all watched views. */
const watchedViews = new Set<WatchedView>();
let ticker: ReturnType<typeof setInterval> | undefined;

function updateVisibility(entry: WatchedView) {
  entry.view.measureInWindow((left, top, width, height) => {
    if (!watchedViews.has(entry)) return;
    const window = Dimensions.get("window");
    const visibleWidth = Math.max(0, Math.min(left + width, window.width) - Math.max(left, 0));
    const visibleHeight = Math.max(0, Math.min(top + height, window.height) - Math.max(top, 0));
    const area = width * height;
    const isVisible = area > 0 && visibleWidth * visibleHeight >= area / 2;
    if (isVisible === entry.isVisible) return;
    entry.isVisible = isVisible;
    entry.listener(isVisible);
  });
}

export const visibility: Visibility = {
  watch(view, listener) {
    const entry = { view, isVisible: false, listener };
    watchedViews.add(entry);
    ticker ??= setInterval(() => watchedViews.forEach(updateVisibility), MEASURE_INTERVAL_MS);
    return () => {
      watchedViews.delete(entry);
      if (watchedViews.size > 0) return;
      clearInterval(ticker);
      ticker = undefined;
    };
  },
};
