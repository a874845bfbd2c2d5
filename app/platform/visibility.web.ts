import type { Visibility } from "./visibility";

const listeners = new WeakMap<Element, (isVisible: boolean) => void>();
let observer: IntersectionObserver | undefined;

function getVisibilityObserver(): IntersectionObserver {
  observer ??= new IntersectionObserver(
    (entries) => {
      for (const { target, intersectionRatio } of entries) listeners.get(target)?.(intersectionRatio >= 0.5);
    },
    { threshold: 0.5 },
  );
  return observer;
}

export const visibility: Visibility = {
  watch(view, listener) {
    if (!(view instanceof Element)) return () => {};
    let wasVisible = false;
    listeners.set(view, (isVisible) => {
      if (isVisible !== wasVisible) listener(isVisible);
      wasVisible = isVisible;
    });
    getVisibilityObserver().observe(view);
    return () => getVisibilityObserver().unobserve(view);
  },
};
