import { Fragment, type ReactNode, useId, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";

type RenderInLayer = (id: string, content: ReactNode) => void;

/** The last entry is the top layer. */
let openLayers: readonly RenderInLayer[] = [];
const listeners = new Set<() => void>();

function setOpenLayers(layers: readonly RenderInLayer[]) {
  openLayers = layers;
  for (const listener of listeners) listener();
}

function subscribeToOpenLayers(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Renders a message in the top layer. Below that layer, the message would be invisible, or out of reach for the
 * keyboard and screen readers. If no layer is open, the message is rendered in place.
 */
export function TopLayerPortal({ announcement, children }: { announcement: string; children: ReactNode }) {
  useScreenReaderAnnouncement(announcement);
  const id = useId();
  const renderInLayer = useSyncExternalStore(subscribeToOpenLayers, () => openLayers.at(-1));
  useLayoutEffect(() => {
    renderInLayer?.(id, children);
    return () => renderInLayer?.(id, null);
  }, [renderInLayer, id, children]);
  return !renderInLayer && children;
}

/** Each open layer renders this component, so that messages can appear in the layer. */
export function TopLayerPortalHost() {
  const [contents, setContents] = useState<Record<string, ReactNode>>({});
  useLayoutEffect(() => {
    const renderInLayer: RenderInLayer = (id, content) => setContents((others) => ({ ...others, [id]: content }));
    setOpenLayers([...openLayers, renderInLayer]);
    return () => setOpenLayers(openLayers.filter((layer) => layer !== renderInLayer));
  }, []);
  return Object.entries(contents).map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}
