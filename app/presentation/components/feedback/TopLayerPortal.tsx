import { Fragment, type ReactNode, useId, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";

type RenderInLayer = (id: string, content: ReactNode) => void;

/** Of each open layer. The uppermost is last. */
let openLayers: readonly RenderInLayer[] = [];
const listeners = new Set<() => void>();

function setOpenLayers(next: readonly RenderInLayer[]) {
  openLayers = next;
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
export function TopLayerPortal({ announcement, children }: { announcement: string; children: ReactNode }) {
  useScreenReaderAnnouncement(announcement);
  const id = useId();
  const draw = useSyncExternalStore(subscribe, () => openLayers.at(-1));
  useLayoutEffect(() => {
    draw?.(id, children);
    return () => draw?.(id, null);
  }, [draw, id, children]);
  return !draw && children;
}

/** Stands in each layer for as long as that is open. */
export function TopLayerPortalHost() {
  const [contents, setContents] = useState<Record<string, ReactNode>>({});
  useLayoutEffect(() => {
    const draw: RenderInLayer = (id, content) => setContents((others) => ({ ...others, [id]: content }));
    setOpenLayers([...openLayers, draw]);
    return () => setOpenLayers(openLayers.filter((layer) => layer !== draw));
  }, []);
  return Object.entries(contents).map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}
