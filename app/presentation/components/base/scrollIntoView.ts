import { type HostInstance, Keyboard, type ScrollViewInstance } from "react-native";

type ScrollTarget = HostInstance | null | undefined;

/** Room for the label above a field. */
const LABEL_HEIGHT = 32;

function findParentScrollView(part: ScrollTarget): ScrollViewInstance | undefined {
  let above = part?.parentElement;
  while (above && !("getInnerViewRef" in above)) above = above.parentElement;
  return (above ?? undefined) as ScrollViewInstance | undefined;
}

/** Measures the element on each call, because browsers don't call `onLayout` when an element only moves. */
export function scrollIntoView(part: ScrollTarget): void {
  const page = findParentScrollView(part);
  const content = page?.getInnerViewRef();
  if (content)
    part?.measureLayout(content, (_left, top) =>
      page?.scrollTo({ y: Math.max(0, top - LABEL_HEIGHT), animated: true }),
    );
}

/** Scrolls only as far as needed to show the lower edge of an element, also above the phone's keyboard. */
export function scrollBottomIntoView(part: ScrollTarget): void {
  const page = findParentScrollView(part);
  if (!part || !page) return;
  // Browsers don't report the position of the keyboard, but reduce the height of the page instead.
  const keyboard = Keyboard.metrics?.()?.screenY ?? Number.POSITIVE_INFINITY;
  const hidden = part.getBoundingClientRect().bottom - Math.min(keyboard, page.getBoundingClientRect().bottom);
  if (hidden > 0) page.scrollTo({ y: page.scrollTop + hidden, animated: true });
}

/** When a control gets the focus, the browser scrolls to the control, but not to its error message. */
export function scrollErrorMessageIntoView(control: HostInstance): void {
  const id = (control as unknown as Element).getAttribute("aria-describedby");
  if (id) document.getElementById(id)?.scrollIntoView({ block: "nearest", behavior: "smooth" });
}
