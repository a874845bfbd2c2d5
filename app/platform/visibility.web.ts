import type { Visibility } from "./visibility";

const reports = new WeakMap<Element, (isVisible: boolean) => void>();
let observer: IntersectionObserver | undefined;

function openObserver(): IntersectionObserver {
  observer ??= new IntersectionObserver(
    (entries) => {
      for (const { target, intersectionRatio } of entries) reports.get(target)?.(intersectionRatio >= 0.5);
    },
    { threshold: 0.5 },
  );
  return observer;
}

export const visibility: Visibility = {
  watch(view, report) {
    // In the browser a view is an element.
    if (!(view instanceof Element)) return () => {};
    let wasVisible = false;
    reports.set(view, (isVisible) => {
      if (isVisible !== wasVisible) report(isVisible);
      wasVisible = isVisible;
    });
    openObserver().observe(view);
    return () => openObserver().unobserve(view);
  },
};
