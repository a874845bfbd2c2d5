import { Fragment, type ReactNode, useId, useLayoutEffect, useState } from "react";
import { useScreenReaderAnnouncement } from "../base/useScreenReaderAnnouncement";
import { createSharedValue } from "./createSharedValue";

type RenderInLayer = (id: string, content: ReactNode) => void;

/** The last entry is the top layer. */
const openLayers = createSharedValue<readonly RenderInLayer[]>([]);

/**
 * Renders a message in the top layer. Otherwise the layer would cover the message. If no layer is open, the message is
 * rendered in place.
 */
export function TopLayerPortal({ announcement, children }: { announcement: string; children: ReactNode }) {
  useScreenReaderAnnouncement(announcement);
  const id = useId();
  const renderInLayer = openLayers.useValue().at(-1);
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
    openLayers.set([...openLayers.get(), renderInLayer]);
    return () => openLayers.set(openLayers.get().filter((layer) => layer !== renderInLayer));
  }, []);
  return Object.entries(contents).map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}
