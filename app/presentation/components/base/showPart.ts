import type { HostInstance, ScrollViewInstance } from "react-native";

/** A field's label stands above it. */
const ROOM = 32;

/**
 * Scrolls the page to one of its parts. Where that stands is measured now: a part that only moves, because others above
 * it grow, doesn't tell in the browser.
 */
export function showPart(part: HostInstance | null | undefined): void {
  let above = part?.parentElement;
  while (above && !("getInnerViewRef" in above)) above = above.parentElement;
  const page = above as ScrollViewInstance | null | undefined;
  const content = page?.getInnerViewRef();
  if (content)
    part?.measureLayout(content, (_left, top) => page?.scrollTo({ y: Math.max(0, top - ROOM), animated: true }));
}
