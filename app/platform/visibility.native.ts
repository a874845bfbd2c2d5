import { Dimensions, type HostInstance } from "react-native";
import type { Visibility } from "./visibility";

const INTERVAL = 500;

type Watched = { view: HostInstance; isVisible: boolean; report: (isVisible: boolean) => void };

/** One ticker measures all watched views: a phone has no event for a view that scrolls into the window. */
const watched = new Set<Watched>();
let ticker: ReturnType<typeof setInterval> | undefined;

function measure(entry: Watched) {
  entry.view.measureInWindow((left, top, width, height) => {
    if (!watched.has(entry)) return;
    const window = Dimensions.get("window");
    const seenWidth = Math.min(left + width, window.width) - Math.max(left, 0);
    const seenHeight = Math.min(top + height, window.height) - Math.max(top, 0);
    const isVisible =
      width * height > 0 && seenWidth > 0 && seenHeight > 0 && seenWidth * seenHeight >= (width * height) / 2;
    if (isVisible === entry.isVisible) return;
    entry.isVisible = isVisible;
    entry.report(isVisible);
  });
}

export const visibility: Visibility = {
  watch(view, report) {
    const entry = { view, isVisible: false, report };
    watched.add(entry);
    ticker ??= setInterval(() => watched.forEach(measure), INTERVAL);
    return () => {
      watched.delete(entry);
      if (watched.size > 0) return;
      clearInterval(ticker);
      ticker = undefined;
    };
  },
};
