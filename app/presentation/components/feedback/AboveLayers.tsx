import { Fragment, type ReactNode, useId, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { useSpoken } from "../base/useSpoken";

type Draw = (id: string, content: ReactNode) => void;

/** Of each open layer. The uppermost is last. */
let layers: readonly Draw[] = [];
const listeners = new Set<() => void>();

function change(next: readonly Draw[]) {
  layers = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Keeps messages in sight: phones, the keyboard and screen readers know nothing but the uppermost layer, which therefore
 * draws them as its own. Without one they stand where they are written.
 */
export function AboveLayers({ words, children }: { words: string; children: ReactNode }) {
  useSpoken(words);
  const id = useId();
  const draw = useSyncExternalStore(subscribe, () => layers.at(-1));
  useLayoutEffect(() => {
    draw?.(id, children);
    return () => draw?.(id, null);
  }, [draw, id, children]);
  return !draw && children;
}

/** Stands in each layer for as long as that is open. */
export function LayerTop() {
  const [contents, setContents] = useState<Record<string, ReactNode>>({});
  useLayoutEffect(() => {
    const draw: Draw = (id, content) => setContents((others) => ({ ...others, [id]: content }));
    change([...layers, draw]);
    return () => change(layers.filter((layer) => layer !== draw));
  }, []);
  return Object.entries(contents).map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}
