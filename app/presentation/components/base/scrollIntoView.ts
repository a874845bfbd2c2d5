import { type HostInstance, Keyboard, type ScrollViewInstance } from "react-native";

type ScrollTarget = HostInstance | null | undefined;

const LABEL_HEIGHT = 32;

function findParentScrollView(element: ScrollTarget): ScrollViewInstance | undefined {
  let parent = element?.parentElement;
  while (parent && !("getInnerViewRef" in parent)) parent = parent.parentElement;
  return (parent ?? undefined) as ScrollViewInstance | undefined;
}

/** Measures the element on each call, because browsers don't call `onLayout` when an element only moves. */
export function scrollIntoView(element: ScrollTarget): void {
  const scrollView = findParentScrollView(element);
  const content = scrollView?.getInnerViewRef();
  if (!content) return;
  element?.measureLayout(content, (_left, top) => {
    scrollView?.scrollTo({ y: Math.max(0, top - LABEL_HEIGHT), animated: true });
  });
}

/** Scrolls only as far as needed to show the lower edge of an element above the keyboard. */
export function scrollBottomIntoView(element: ScrollTarget): void {
  const scrollView = findParentScrollView(element);
  if (!element || !scrollView) return;
  // Browsers don't report the position of the keyboard. On Android, this isn't needed: the keyboard shrinks the page.
  const keyboardTop = Keyboard.metrics?.()?.screenY ?? Number.POSITIVE_INFINITY;
  const visibleBottom = Math.min(keyboardTop, scrollView.getBoundingClientRect().bottom);
  const hiddenHeight = element.getBoundingClientRect().bottom - visibleBottom;
  if (hiddenHeight > 0) scrollView.scrollTo({ y: scrollView.scrollTop + hiddenHeight, animated: true });
}

/** Call this after focusing a control. The browser scrolls to the focused control, but not to its error message. */
export function scrollErrorMessageIntoView(control: HostInstance): void {
  const id = (control as unknown as Element).getAttribute("aria-describedby");
  if (id) document.getElementById(id)?.scrollIntoView({ block: "nearest", behavior: "smooth" });
}
