import { type HostInstance, Keyboard, type ScrollViewInstance } from "react-native";

type ScrollTarget = HostInstance | null | undefined;

/** A field's label stands above it. */
const LABEL_HEIGHT = 32;

function findParentScrollView(part: ScrollTarget): ScrollViewInstance | undefined {
  let above = part?.parentElement;
  while (above && !("getInnerViewRef" in above)) above = above.parentElement;
  return (above ?? undefined) as ScrollViewInstance | undefined;
}

/**
 * Scrolls the page to one of its parts. Where that stands is measured now: a part that only moves, because others above
 * it grow, doesn't tell in the browser.
 */
export function scrollIntoView(part: ScrollTarget): void {
  const page = findParentScrollView(part);
  const content = page?.getInnerViewRef();
  if (content)
    part?.measureLayout(content, (_left, top) =>
      page?.scrollTo({ y: Math.max(0, top - LABEL_HEIGHT), animated: true }),
    );
}

/** Scrolls just so far that a part which has grown ends in sight, above the phone's keyboard too. */
export function scrollBottomIntoView(part: ScrollTarget): void {
  const page = findParentScrollView(part);
  if (!part || !page) return;
  // Browsers don't know where theirs begins: they make the page lower.
  const keyboard = Keyboard.metrics?.()?.screenY ?? Number.POSITIVE_INFINITY;
  const hidden = part.getBoundingClientRect().bottom - Math.min(keyboard, page.getBoundingClientRect().bottom);
  if (hidden > 0) page.scrollTo({ y: page.scrollTop + hidden, animated: true });
}

/** Scrolls to the error message of a control in the browser, which by itself scrolls only to the control with the focus. */
export function scrollErrorMessageIntoView(control: HostInstance): void {
  const id = (control as unknown as Element).getAttribute("aria-describedby");
  if (id) document.getElementById(id)?.scrollIntoView({ block: "nearest", behavior: "smooth" });
}
